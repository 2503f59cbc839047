#pragma once

#include "Canvas.h"
#include "EmojiFont.h"
#include "PictureList.h"

// Draws pictures: the emoji glyph with its soft shadow first, if there is one, then the drawing over it.
class Painter {
 public:
  Painter(EmojiFont& font, nlohmann::json glyphShadow) : _font(font), _glyphShadow(std::move(glyphShadow)) {}

  Canvas Paint(const Picture& picture) const;

 private:
  std::string GlyphDrawing(const nlohmann::json& notes, int width, int height) const;

  EmojiFont& _font;
  nlohmann::json _glyphShadow;
};
