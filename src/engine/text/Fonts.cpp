/*
 * Opens the listed font files, places the letters of a text with HarfBuzz and draws them with
 * FreeType as distance fields. A letter passes through Draw, which works on the face alone, and
 * Take, which gives it room on a sheet and remembers it. Take changes the sheets that all faces
 * share, so its calls must not overlap. The order of the list decides which face serves a
 * character.
 */
#include "engine/text/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ft.h>
#include <hb.h>

#include <algorithm>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/text/DistanceField.h"

namespace Engine {
namespace {

namespace fs = std::filesystem;

// Letters are measured and drawn larger than they are kept.
constexpr int Oversampling = 2;
// FreeType's lengths are 64ths of a pixel.
constexpr float FreeTypeUnit = 1.0f / 64 / LetterSheet::Em / Oversampling;

// Only the newest sheet is tried; when it is full, another is begun. Sheets are never freed and
// each has its own allocation, so the pointers in Letter stay valid while the list grows.
LetterSheet& SheetFor(const DistanceField& field, LetterSheet::Place& place) {
  static auto& sheets = *new std::vector<std::unique_ptr<LetterSheet>>;
  if (sheets.empty()) sheets.push_back(std::make_unique<LetterSheet>());
  auto found = sheets.back()->Add(field.Width, field.Height, field.Texels.data());
  if (!found) {
    sheets.push_back(std::make_unique<LetterSheet>());
    found = sheets.back()->Add(field.Width, field.Height, field.Texels.data());
  }
  place = found.value_or(LetterSheet::Place{});
  return *sheets.back();
}

// A drawn letter whose edges lie on whole texels of the sheet.
struct Coverage {
  explicit Coverage(FT_GlyphSlot slot) {
    const FT_Bitmap& bitmap = slot->bitmap;
    // Rounds down to a multiple of Oversampling, below zero too: -3 gives -4. The inner remainder
    // is -1 there and would alone round up to -2. Negating before and after rounds up instead, so
    // 5 becomes 6.
    const auto down = [](int at) { return at - (at % Oversampling + Oversampling) % Oversampling; };
    const int top = -down(-slot->bitmap_top);
    Left = down(slot->bitmap_left);
    Bottom = down(slot->bitmap_top - static_cast<int>(bitmap.rows));
    // A bitmap at 3 that is 4 wide ends at 7: Left is 2, the right edge 8 and Width 6.
    Width = -down(-slot->bitmap_left - static_cast<int>(bitmap.width)) - Left;
    Height = top - Bottom;
    // The new pixels are zero, so the margin added by rounding counts as empty.
    Pixels.resize(static_cast<size_t>(Width) * Height);
    for (unsigned row = 0; row < bitmap.rows; ++row) {
      const int y = top - slot->bitmap_top + static_cast<int>(row);
      std::copy_n(bitmap.buffer + static_cast<ptrdiff_t>(row) * bitmap.pitch, bitmap.width,
                  Pixels.begin() + static_cast<ptrdiff_t>(y) * Width + slot->bitmap_left - Left);
    }
  }

  int Left;
  int Bottom;
  int Width;
  int Height;
  std::vector<uint8_t> Pixels;
};

// The package comes before the system's folders. If none has the file, the bare name is returned
// and left for FreeType to try.
fs::path FindFont(const std::string& name) {
  for (const fs::path& folder : {Folders::Package() / "fonts", fs::path("/usr/share/fonts/truetype"),
                                 fs::path("/usr/share/fonts"), fs::path("/usr/local/share/fonts")}) {
    if (fs::exists(folder / name)) return folder / name;
  }
  return name;
}

Value ReadList() {
  const fs::path list = Folders::Package() / "fonts/faces.json";
  try {
    if (const auto text = Files::ReadText(list)) return Json::Parse(*text);
    Log::Error("The list of fonts " + list.string() + " cannot be read");
  } catch (const Json::Error& error) {
    Log::Error("The list of fonts " + list.string() + " is damaged: " + error.what());
  }
  return {};
}

}  // namespace

FontFace::FontFace(FT_Face face, float stroke) : _face(face), _stroke(stroke) {
  // The size must be set before the HarfBuzz font is made, which takes its scale from the face.
  // One em is 64 * 2 = 128 pixels here.
  FT_Set_Pixel_Sizes(face, 0, LetterSheet::Em * Oversampling);
  _font = hb_ft_font_create_referenced(face);
  // The same flags as in Draw, so that the advances belong to the unhinted forms that are drawn.
  hb_ft_font_set_load_flags(_font, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP);
}

FontFace::~FontFace() {
  // The HarfBuzz font holds a reference of its own to the face; the second call gives up the one
  // that the constructor took over.
  hb_font_destroy(_font);
  FT_Done_Face(_face);
}

unsigned FontFace::GlyphOf(char32_t code) const { return FT_Get_Char_Index(_face, code); }

const Letter* FontFace::Find(unsigned glyph) const {
  const auto known = _letters.find(glyph);
  return known == _letters.end() ? nullptr : &known->second;
}

// The reference stays valid when more letters come, since an unordered_map does not move its
// elements.
const Letter& FontFace::LetterOf(unsigned glyph) {
  const Letter* known = Find(glyph);
  return known ? *known : Take(glyph, Draw(glyph));
}

DrawnLetter FontFace::Draw(unsigned glyph) {
  // A face has a single slot, which each load overwrites, so one face must not draw on two threads
  // at once.
  const FT_GlyphSlot slot = _face->glyph;
  if (FT_Load_Glyph(_face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0 ||
      FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0 || slot->bitmap.width == 0) {
    return {};
  }
  const Coverage drawn(slot);
  constexpr float em = LetterSheet::Em * Oversampling;
  // Pixels become em by dividing by 128: a letter 64 pixels wide is 0.5 em.
  return {
      DistanceField::Of(drawn.Pixels.data(), drawn.Width, drawn.Height, drawn.Width, Oversampling, LetterSheet::Spread),
      {drawn.Left / em, drawn.Bottom / em, drawn.Width / em, drawn.Height / em}};
}

const Letter& FontFace::Take(unsigned glyph, const DrawnLetter& drawn) {
  const auto [at, isNew] = _letters.try_emplace(glyph);
  Letter& letter = at->second;
  const DistanceField& field = drawn.Field;
  // A glyph that is known already keeps its place, so drawing it twice takes no second room. One
  // without ink is remembered too, with a null Sheet, and is not drawn again.
  if (!isNew || field.Texels.empty()) return letter;
  LetterSheet::Place place{};
  letter.Sheet = &SheetFor(field, place);
  letter.OnSheet = {static_cast<float>(place.X), static_cast<float>(place.Y), static_cast<float>(field.Width),
                    static_cast<float>(field.Height)};
  // Half of the stroke goes to each side: 0.04 em moves every edge out by 0.02 and makes Ink 0.04
  // wider and higher.
  letter.Grow = _stroke / 2;
  letter.Ink = {drawn.Ink.X - letter.Grow, drawn.Ink.Y - letter.Grow, drawn.Ink.Width + 2 * letter.Grow,
                drawn.Ink.Height + 2 * letter.Grow};
  return letter;
}

std::vector<FontFace::Shaped> FontFace::Shape(const char32_t* text, int count) {
  hb_buffer_t* buffer = hb_buffer_create();
  hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(text), count, 0, count);
  hb_buffer_guess_segment_properties(buffer);
  hb_shape(_font, buffer, nullptr, 0);
  unsigned length = 0;
  const hb_glyph_info_t* letters = hb_buffer_get_glyph_infos(buffer, &length);
  const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &length);
  std::vector<Shaped> shaped;
  shaped.reserve(length);
  for (unsigned i = 0; i < length; ++i) {
    // After shaping, `codepoint` holds the glyph's number in the font, and `cluster` the index of
    // its first character. An advance of 4096 units is 4096 / 8192 = 0.5 em.
    shaped.push_back(
        {letters[i].codepoint, static_cast<int>(letters[i].cluster),
         Vec2{static_cast<float>(places[i].x_offset), static_cast<float>(places[i].y_offset)} * FreeTypeUnit,
         places[i].x_advance * FreeTypeUnit});
  }
  // The two arrays belong to the buffer, so it may go only after they have been copied.
  hb_buffer_destroy(buffer);
  return shaped;
}

Fonts::Faces Fonts::Open(FT_Library library) {
  Faces faces;
  const Value list = ReadList();
  for (const Value& entry : list.AsList()) {
    const fs::path file = FindFont(entry["file"].AsText());
    FT_Face face = nullptr;
    if (FT_New_Face(library, file.c_str(), 0, &face) != 0) {
      Log::Error("The font " + file.string() + " is missing or damaged; other fonts stand in for it");
      // A font that cannot be opened takes no place in the result, so later ones move up.
      continue;
    }
    faces.push_back(std::make_unique<FontFace>(face, entry["stroke"].AsFloat()));
  }
  return faces;
}

const Fonts::Faces& Fonts::All() {
  // Library and faces are never freed, so pointers to faces hold until the program ends.
  static const auto& faces = *[] {
    FT_Library library = nullptr;
    FT_Init_FreeType(&library);
    return new Faces(Open(library));
  }();
  return faces;
}

FontFace* Fonts::FaceOf(char32_t code, FontFace* before) {
  if (before && (code <= ' ' || code == 0xA0)) return before;
  for (const auto& face : All()) {
    if (face->Has(code)) return face.get();
  }
  // When no face has the character, the run stays with `before`; the first face serves only where
  // there is none.
  return before || All().empty() ? before : All().front().get();
}

}  // namespace Engine
