/*
 * Packs letters onto the page in shelves, from left to right and top to bottom, and brings changed
 * rows to the driver when the handle is next asked for.
 */
#include "engine/text/LetterSheet.h"

#include <GLES2/gl2.h>

#include <algorithm>

#include "engine/draw/Graphics.h"

namespace Engine {

std::optional<LetterSheet::Place> LetterSheet::Add(int width, int height, const uint8_t* texels) {
  if (_x + width > Side) {
    _x = 0;
    // The next shelf starts below the tallest letter of this one.
    _y += _shelf;
    _shelf = 0;
  }
  if (width > Side || _y + height > Side) return {};
  const Place place{_x, _y};
  for (int row = 0; row < height; ++row) {
    std::copy_n(texels + static_cast<ptrdiff_t>(row) * width, width,
                _texels.begin() + static_cast<ptrdiff_t>(_y + row) * Side + _x);
  }
  // Equal bounds mean that nothing is waiting; otherwise the range widens to take in the new rows.
  _changedFrom = _changedFrom == _changedTo ? _y : std::min(_changedFrom, _y);
  _changedTo = std::max(_changedTo, _y + height);
  // One free texel keeps neighbours from mixing when the texture is filtered.
  _x += width + 1;
  _shelf = std::max(_shelf, height + 1);
  return place;
}

unsigned LetterSheet::Handle() {
  // The changed rows stay noted until there are graphics to take them.
  if (!Graphics::Instance().IsOpen()) return 0;
  if (_handle == 0) {
    _handle = Graphics::NewTexture();
    glTexImage2D(GL_TEXTURE_2D, 0, GL_ALPHA, Side, Side, 0, GL_ALPHA, GL_UNSIGNED_BYTE, _texels.data());
  } else if (_changedFrom != _changedTo) {
    glBindTexture(GL_TEXTURE_2D, _handle);
    // Whole rows are sent, because OpenGL ES 2 cannot skip texels between the rows of its source.
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, _changedFrom, Side, _changedTo - _changedFrom, GL_ALPHA, GL_UNSIGNED_BYTE,
                    _texels.data() + static_cast<size_t>(_changedFrom) * Side);
  }
  _changedFrom = _changedTo = 0;
  return _handle;
}

}  // namespace Engine
