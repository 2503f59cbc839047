#pragma once

#include <cstdint>
#include <vector>

namespace Engine {

// A letter as distances from its edge: 0 lies `spread` texels outside, 255 as far inside.
struct DistanceField {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Texels;

  // coverage: the letter drawn `detail` times as large, 0 to 255 for each pixel. Its size and place must be
  // multiples of detail. The field is larger by `spread` on every side. FreeType can do the same, but takes several
  // milliseconds for each letter.
  static DistanceField Of(const uint8_t* coverage, int width, int height, int pitch, int detail, int spread);
};

}  // namespace Engine
