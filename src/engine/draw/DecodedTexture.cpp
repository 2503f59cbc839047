#include "engine/draw/DecodedTexture.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/draw/Graphics.h"
#include "engine/draw/MipLevels.h"
#include "engine/draw/TextureTraits.h"

namespace Engine {
namespace {

struct Made : DecodedTexture {
  Made(std::string name, std::vector<Pixels> levels) : DecodedTexture(std::move(name), std::move(levels)) {}
};

}  // namespace

DecodedTexture::DecodedTexture(std::string name, std::vector<Pixels> levels)
    : Texture(std::move(name), levels.front().Width, levels.front().Height),
      _levels(std::move(levels)),
      _room(_levels) {}

DecodedTexture::Ptr DecodedTexture::FromBytes(std::string_view bytes, std::string name) {
  auto pixels = PictureFile::Read(bytes);
  return pixels ? std::make_shared<Made>(std::move(name), MipLevels(std::move(*pixels))) : nullptr;
}

void DecodedTexture::MakeRoom() {
  _handle = Graphics::NewTexture();
  // Told first: a driver that learns of the smaller copies later moves everything once more.
  TextureTraits::Of(_handle).HasCopies = true;
  TextureTraits::UseCopies(_handle, true);
  _room.GiveBack();
  for (size_t i = 0; i < _levels.size(); ++i) {
    glTexImage2D(GL_TEXTURE_2D, static_cast<GLint>(i), GL_BGRA_EXT, _levels[i].Width, _levels[i].Height, 0, GL_BGRA_EXT,
                 GL_UNSIGNED_BYTE, nullptr);
  }
  TextureTraits::Of(_handle).IsOpaque = true;  // until a row says otherwise
}

size_t DecodedTexture::HandOver(size_t bytes) {
  if (_level == _levels.size() || !Graphics::Instance().IsOpen()) return 0;
  if (_handle == 0) MakeRoom();
  glBindTexture(GL_TEXTURE_2D, _handle);
  size_t done = 0;
  while (_level < _levels.size() && done < bytes) {
    Pixels& level = _levels[_level];
    const size_t width = static_cast<size_t>(level.Width) * 4;
    const int rows = static_cast<int>(std::min<size_t>((bytes - done) / width + 1, level.Height - _row));
    glTexSubImage2D(GL_TEXTURE_2D, static_cast<GLint>(_level), 0, _row, level.Width, rows, GL_BGRA_EXT,
                    GL_UNSIGNED_BYTE, level.At(0, _row));
    if (_level == 0) TextureTraits::Of(_handle).IsOpaque &= TextureTraits::AreOpaque(level, _row, rows);
    done += rows * width;
    _row += rows;
    if (_row < level.Height) continue;
    level = {};
    ++_level;
    _row = 0;
  }
  return done;
}

unsigned DecodedTexture::Handle() {
  HandOver(std::numeric_limits<size_t>::max());
  return _handle;
}

}  // namespace Engine
