/*
 * Loads colour glyphs through FreeType and copies the part that has ink into a Canvas of its own.
 * The library and its face are shared by all calls to Draw, which therefore take turns.
 */
#include "EmojiFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <cstring>
#include <stdexcept>

EmojiFont::EmojiFont(const std::filesystem::path& file) {
  if (FT_Init_FreeType(&_library) != 0 || FT_New_Face(_library, file.c_str(), 0, &_face) != 0 ||
      FT_Select_Size(_face, 0) != 0) {
    throw std::runtime_error("cannot read the emoji font " + file.string());
  }
}

// Releasing the library releases its faces too.
EmojiFont::~EmojiFont() { FT_Done_FreeType(_library); }

Canvas EmojiFont::Draw(uint32_t codePoint) {
  // A face has a single glyph slot that the next load overwrites, so the lock is held until the
  // pixels are copied.
  std::lock_guard guard(_lock);
  if (FT_Load_Char(_face, codePoint, FT_LOAD_COLOR) != 0 || _face->glyph->glyph_index == 0 ||
      _face->glyph->bitmap.pixel_mode != FT_PIXEL_MODE_BGRA) {
    throw std::runtime_error("the emoji font has no colour glyph " + std::to_string(codePoint));
  }
  const FT_Bitmap& glyph = _face->glyph->bitmap;
  auto line = [&](int y) { return reinterpret_cast<const uint32_t*>(glyph.buffer + y * glyph.pitch); };

  // The bounds start inside out, and right and bottom are exclusive: ink in columns 3 to 5 gives
  // left 3, right 6 and a width of 3.
  int left = static_cast<int>(glyph.width), top = static_cast<int>(glyph.rows), right = 0, bottom = 0;
  for (int y = 0; y < static_cast<int>(glyph.rows); ++y) {
    for (int x = 0; x < static_cast<int>(glyph.width); ++x) {
      if (line(y)[x] >> 24 != 0) {
        left = std::min(left, x);
        right = std::max(right, x + 1);
        top = std::min(top, y);
        bottom = std::max(bottom, y + 1);
      }
    }
  }
  Canvas ink(right - left, bottom - top);
  for (int y = top; y < bottom; ++y) {
    std::memcpy(ink.Line(y - top), line(y) + left, sizeof(uint32_t) * (right - left));
  }
  cairo_surface_mark_dirty(ink.Surface());
  return ink;
}
