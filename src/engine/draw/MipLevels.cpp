#include "engine/draw/MipLevels.h"

#include <algorithm>

namespace Engine {
namespace {

void Premultiply(Pixels& pixels) {
  uint8_t* bytes = pixels.Bytes.data();
  for (size_t i = 0; i < pixels.Bytes.size(); i += 4) {
    const unsigned alpha = bytes[i + 3];
    for (size_t part = i; part < i + 3; ++part) {
      const unsigned weighted = bytes[part] * alpha + 128;
      bytes[part] = static_cast<uint8_t>((weighted + (weighted >> 8)) >> 8);
    }
  }
}

Pixels Halved(const Pixels& pixels) {
  Pixels half;
  half.Width = std::max(pixels.Width / 2, 1);
  half.Height = std::max(pixels.Height / 2, 1);
  half.Bytes.resize(static_cast<size_t>(half.Width) * half.Height * 4);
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
  Premultiply(pixels);
  std::vector<Pixels> levels;
  levels.push_back(std::move(pixels));
  while (levels.back().Width > 1 || levels.back().Height > 1) levels.push_back(Halved(levels.back()));
  return levels;
}

}  // namespace Engine
