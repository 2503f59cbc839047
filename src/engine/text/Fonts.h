#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/base/Vec2.h"
#include "engine/text/DistanceField.h"
#include "engine/text/LetterSheet.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

namespace Engine {

// A letter's form, ready to be drawn at any size.
struct Letter {
  LetterSheet* Sheet = nullptr;  // null for letters without ink
  Rect OnSheet;                  // texels, with the edge of LetterSheet::Spread around the ink; y downwards
  Rect Ink;                      // in em, seen from the letter's origin; with the face's wider lines
  float Grow = 0;                // how far the edge moves outwards for the wider lines, in em
};

// A letter's form before it has its place on a sheet.
struct DrawnLetter {
  DistanceField Field;  // empty for letters without ink
  Rect Ink;             // as the font has it
};

// One font file.
class FontFace {
 public:
  FontFace(FT_FaceRec_* face, float stroke);
  ~FontFace();
  FontFace(const FontFace&) = delete;
  FontFace& operator=(const FontFace&) = delete;

  unsigned GlyphOf(char32_t code) const;  // 0: it has none for it
  bool Has(char32_t code) const { return GlyphOf(code) != 0; }
  const Letter& LetterOf(unsigned glyph);
  const Letter* Find(unsigned glyph) const;  // null until it was drawn

  // The two halves of LetterOf. Drawing takes long and needs nothing but the face.
  DrawnLetter Draw(unsigned glyph);
  const Letter& Take(unsigned glyph, const DrawnLetter& drawn);

  // Letters of one run with their places, in em.
  struct Shaped {
    unsigned Glyph;
    int Character;  // number in the run of the character that it belongs to
    Vec2 Offset;
    float Advance;
  };
  std::vector<Shaped> Shape(const char32_t* text, int count);

 private:
  FT_FaceRec_* _face;
  hb_font_t* _font;
  float _stroke;
  std::unordered_map<unsigned, Letter> _letters;
};

// The game's faces, from fonts/faces.json of the package.
class Fonts {
 public:
  // The first face that has the letter, or else the first of all. `before`: that of the letter before, which keeps
  // marks and spaces in one run. Null when no font can be had at all.
  static FontFace* FaceOf(char32_t code, FontFace* before);

  using Faces = std::vector<std::unique_ptr<FontFace>>;
  static const Faces& All();
  // The same ones for another thread, which needs a library of its own.
  static Faces Open(FT_LibraryRec_* library);
};

}  // namespace Engine
