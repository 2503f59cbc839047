#include "engine/draw/TextureRoom.h"

#include "engine/draw/Graphics.h"

namespace Engine {

TextureRoom::TextureRoom(const std::vector<Pixels>& levels) {
  if (!Graphics::Instance().IsSoftware()) return;
  size_t size = 64 << 10;  // for what the driver keeps beside the pixels
  for (const Pixels& level : levels) size += level.Bytes.size();
  _bytes = std::make_unique<std::byte[]>(size);
}

}  // namespace Engine
