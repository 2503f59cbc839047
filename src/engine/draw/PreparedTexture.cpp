#include "engine/draw/PreparedTexture.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <algorithm>
#include <utility>

#include "engine/draw/Graphics.h"
#include "engine/draw/TextureTraits.h"

namespace Engine {
namespace {

bool IsOpaque(const Pixels& pixels) {
  uint8_t least = 255;
  for (size_t i = 3; i < pixels.Bytes.size(); i += 4) least &= pixels.Bytes[i];
  return least == 255;
}

// The driver keeps a little beside the pixels, and rounds rows up to 64 bytes and their number to 4. Any less than it
// asks for would be of no use.
size_t RoomFor(const std::vector<Pixels>& levels) {
  size_t size = 64 << 10;
  for (const Pixels& level : levels) size += (level.Width + size_t{16}) * (level.Height + size_t{4}) * 4;
  return size;
}

}  // namespace

PreparedTexture::PreparedTexture(std::vector<Pixels> levels)
    : _levels(std::move(levels)), _isOpaque(IsOpaque(_levels.front())) {
  if (Graphics::Instance().IsSoftware()) _room = std::make_unique<std::byte[]>(RoomFor(_levels));
}

void PreparedTexture::MakeTexture() {
  _handle = Graphics::NewTexture();
  // Small windows shrink the pictures; without smaller copies they would flicker. Told first: a driver that learns of
  // them later moves everything once more.
  TextureTraits::Of(_handle).HasCopies = true;
  TextureTraits::UseCopies(_handle, true);
  TextureTraits::Of(_handle).IsOpaque = _isOpaque;
  _room = nullptr;
  for (size_t i = 0; i < _levels.size(); ++i) {
    glTexImage2D(GL_TEXTURE_2D, static_cast<GLint>(i), GL_BGRA_EXT, _levels[i].Width, _levels[i].Height, 0, GL_BGRA_EXT,
                 GL_UNSIGNED_BYTE, nullptr);
  }
}

size_t PreparedTexture::HandOver(size_t bytes) {
  if (_level == _levels.size()) return 0;
  if (_handle == 0) MakeTexture();
  glBindTexture(GL_TEXTURE_2D, _handle);
  size_t done = 0;
  while (_level < _levels.size() && done < bytes) {
    Pixels& level = _levels[_level];
    const size_t width = static_cast<size_t>(level.Width) * 4;
    const int rows = static_cast<int>(std::min<size_t>((bytes - done) / width + 1, level.Height - _row));
    glTexSubImage2D(GL_TEXTURE_2D, static_cast<GLint>(_level), 0, _row, level.Width, rows, GL_BGRA_EXT,
                    GL_UNSIGNED_BYTE, level.At(0, _row));
    done += rows * width;
    _row += rows;
    if (_row < level.Height) continue;
    level = {};
    ++_level;
    _row = 0;
  }
  return done;
}

}  // namespace Engine
