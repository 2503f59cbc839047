#include "engine/draw/TextureTraits.h"

#include <GLES2/gl2.h>

#include <vector>

namespace Engine {

TextureTraits& TextureTraits::Of(unsigned texture) {
  static auto& all = *new std::vector<TextureTraits>;
  if (texture >= all.size()) all.resize(texture + 1);
  return all[texture];
}

void TextureTraits::UseCopies(unsigned texture, bool isUsing) {
  TextureTraits& traits = Of(texture);
  if (!traits.HasCopies || traits.IsUsingCopies == isUsing) return;
  traits.IsUsingCopies = isUsing;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, isUsing ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
}

bool TextureTraits::AreOpaque(const Pixels& pixels, int firstRow, int rows) {
  for (int y = firstRow; y < firstRow + rows; ++y) {
    const uint8_t* row = pixels.At(0, y);
    uint8_t least = 255;
    for (int x = 0; x < pixels.Width; ++x) least &= row[x * 4 + 3];
    if (least != 255) return false;
  }
  return true;
}

}  // namespace Engine
