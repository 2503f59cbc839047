#include "engine/draw/TextureRoom.h"

#include "engine/draw/Graphics.h"

namespace Engine {

TextureRoom::TextureRoom(const std::vector<Pixels>& levels) {
  if (!Graphics::Instance().IsSoftware()) return;
  // The driver keeps a little beside the pixels, and rounds rows up to 64 bytes and their number to 4. Any less than it
  // asks for would be of no use.
  size_t size = 64 << 10;
  for (const Pixels& level : levels) size += (level.Width + size_t{16}) * (level.Height + size_t{4}) * 4;
  _bytes = std::make_unique<std::byte[]>(size);
}

}  // namespace Engine
