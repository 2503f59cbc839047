#pragma once

#include <cstddef>
#include <memory>
#include <vector>

#include "engine/draw/Pixels.h"

namespace Engine {

// A picture made ready for the graphics driver, which gets it at once or piece by piece. Whoever has it made beside the
// main thread keeps the slow part away from the frames.
class PreparedTexture {
 public:
  // Any thread. levels: the picture and its smaller copies, as MipLevels makes them.
  explicit PreparedTexture(std::vector<Pixels> levels);

  // Hands over some rows, about as many as `bytes` hold, and answers how much that was: 0 when the driver has them all.
  // The first call makes the texture. Main thread.
  size_t HandOver(size_t bytes);
  unsigned Handle() const { return _handle; }  // 0 before that

 private:
  void MakeTexture();

  std::vector<Pixels> _levels;  // each is given back once the driver has it
  bool _isOpaque;
  // A driver that lets the processor draw takes the memory of its textures from the shared heap. As much is taken and
  // touched here; given back right before the driver asks, it is what the driver gets.
  std::unique_ptr<std::byte[]> _room;
  size_t _level = 0;  // the next row that goes to the driver
  int _row = 0;
  unsigned _handle = 0;
};

}  // namespace Engine
