/*
 * Keeps a table indexed by the driver's texture numbers, and tells the driver of another shrinking
 * filter only when it differs from the one last set.
 */
#include "engine/draw/TextureTraits.h"

#include <GLES2/gl2.h>

#include <vector>

namespace Engine {

TextureTraits& TextureTraits::Of(unsigned texture) {
  static auto& all = *new std::vector<TextureTraits>;
  // Number 7 needs eight entries; growing may move them all.
  if (texture >= all.size()) all.resize(texture + 1);
  return all[texture];
}

void TextureTraits::UseCopies(unsigned texture, bool isUsing) {
  TextureTraits& traits = Of(texture);
  if (!traits.HasCopies || traits.IsUsingCopies == isUsing) return;
  traits.IsUsingCopies = isUsing;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, isUsing ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
}

}  // namespace Engine
