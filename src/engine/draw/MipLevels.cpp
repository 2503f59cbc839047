/*
 * Weights and reorders the full picture once, then halves it repeatedly until both sides are 1.
 * The copies inherit weighted colours, which is why plain averaging is right for them.
 */
#include "engine/draw/MipLevels.h"

#include <algorithm>

namespace Engine {
namespace {

// Divides by 255 with rounding, using shifts alone: 200 at alpha 128 gives 25728, then (25728 +
// 100) >> 8 = 100.
uint8_t Weighted(unsigned colour, unsigned alpha) {
  const unsigned product = colour * alpha + 128;
  return static_cast<uint8_t>((product + (product >> 8)) >> 8);
}

void TurnRound(Pixels& pixels) {
  uint8_t* bytes = pixels.Bytes.data();
  for (size_t i = 0; i < pixels.Bytes.size(); i += 4) {
    const uint8_t alpha = bytes[i + 3];
    // Kept aside because blue overwrites its byte first.
    const uint8_t red = Weighted(bytes[i], alpha);
    bytes[i] = Weighted(bytes[i + 2], alpha);
    bytes[i + 1] = Weighted(bytes[i + 1], alpha);
    bytes[i + 2] = red;
  }
}

Pixels Halved(const Pixels& pixels) {
  Pixels half;
  half.Width = std::max(pixels.Width / 2, 1);
  half.Height = std::max(pixels.Height / 2, 1);
  half.Bytes.resize(static_cast<size_t>(half.Width) * half.Height * 4);
  // In a picture one pixel wide the right neighbour is the pixel itself. An odd width such as 5
  // gives 2, leaving out the last column.
  const size_t right = pixels.Width > 1 ? 4 : 0;
  for (int y = 0; y < half.Height; ++y) {
    const uint8_t* upper = pixels.At(0, y * 2);
    const uint8_t* lower = pixels.At(0, std::min(y * 2 + 1, pixels.Height - 1));
    uint8_t* to = half.At(0, y);
    for (int x = 0; x < half.Width; ++x, upper += 8, lower += 8) {
      for (size_t part = 0; part < 4; ++part) {
        *to++ = static_cast<uint8_t>((upper[part] + upper[part + right] + lower[part] + lower[part + right] + 2) / 4);
      }
    }
  }
  return half;
}

}  // namespace

std::vector<Pixels> MipLevels(Pixels pixels) {
  TurnRound(pixels);
  std::vector<Pixels> levels;
  levels.push_back(std::move(pixels));
  while (levels.back().Width > 1 || levels.back().Height > 1) levels.push_back(Halved(levels.back()));
  return levels;
}

}  // namespace Engine
