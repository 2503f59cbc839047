#pragma once

#include <cstddef>
#include <memory>
#include <vector>

#include "engine/draw/Pixels.h"

namespace Engine {

// A driver that lets the processor draw takes the memory of its textures from the shared heap. This takes as much and
// touches it beside the main thread; given back right before the driver asks, it is what the driver gets.
class TextureRoom {
 public:
  // Any thread. levels: the picture and its smaller copies.
  explicit TextureRoom(const std::vector<Pixels>& levels);
  void GiveBack() { _bytes = nullptr; }

 private:
  std::unique_ptr<std::byte[]> _bytes;  // none for a driver with memory of its own
};

}  // namespace Engine
