#include "engine/text/DistanceField.h"

#include <algorithm>
#include <cmath>
#include <cstddef>

namespace Engine {
namespace {

constexpr float Far = 1e9f;

// Squared distances to the nearest texel of the set, for a whole picture; before, the texels of the set hold their
// own small distance and all others Far. After Felzenszwalb and Huttenlocher: along each line, the lowest of the
// parabolas that stand on its texels.
class Transform {
 public:
  Transform(int width, int height) : _width(width), _height(height) {
    const size_t longest = static_cast<size_t>(std::max(width, height));
    _line.resize(longest);
    _tops.resize(longest);
    _bounds.resize(longest + 1);
  }

  void Run(std::vector<float>& grid) {
    for (int x = 0; x < _width; ++x) RunLine(grid.data() + x, _height, _width);
    for (int y = 0; y < _height; ++y) RunLine(grid.data() + static_cast<ptrdiff_t>(y) * _width, _width, 1);
  }

 private:
  void RunLine(float* cells, int count, ptrdiff_t step) {
    for (int i = 0; i < count; ++i) _line[i] = cells[i * step];
    const auto isInSet = [&](int i) { return i < 0 || i >= count || _line[i] == 0; };
    int last = -1;
    for (int i = 0; i < count; ++i) {
      // Most texels are far, or amid others of the set: nearest to nobody else.
      if (_line[i] >= Far || (isInSet(i) && isInSet(i - 1) && isInSet(i + 1))) continue;
      float meeting = -Far;
      for (; last >= 0; --last) {
        const int top = _tops[last];
        meeting = (_line[i] - _line[top] + static_cast<float>(i * i - top * top)) / static_cast<float>(2 * (i - top));
        if (meeting > _bounds[last]) break;
        meeting = -Far;
      }
      _tops[++last] = i;
      _bounds[last] = meeting;
    }
    if (last < 0) return;
    _bounds[last + 1] = Far;
    for (int i = 0, at = 0; i < count; ++i) {
      if (isInSet(i)) continue;
      while (_bounds[at + 1] < static_cast<float>(i)) ++at;
      const auto away = static_cast<float>(i - _tops[at]);
      cells[i * step] = _line[_tops[at]] + away * away;
    }
  }

  int _width;
  int _height;
  std::vector<float> _line;
  std::vector<int> _tops;
  std::vector<float> _bounds;
};

}  // namespace

DistanceField DistanceField::Of(const uint8_t* coverage, int width, int height, int pitch, int detail, int spread) {
  const int edge = spread * detail;
  const int fullWidth = width + 2 * edge;
  const int fullHeight = height + 2 * edge;
  const size_t count = static_cast<size_t>(fullWidth) * static_cast<size_t>(fullHeight);
  std::vector<float> outside(count, Far);
  std::vector<float> inside(count, 0);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      const uint8_t covered = coverage[static_cast<ptrdiff_t>(y) * pitch + x];
      if (covered == 0) continue;
      const size_t at = static_cast<size_t>(y + edge) * fullWidth + static_cast<size_t>(x + edge);
      // The edge runs through a pixel that is covered in part: so far from its middle.
      const float away = 0.5f - static_cast<float>(covered) / 255;
      outside[at] = covered == 255 || away < 0 ? 0 : away * away;
      inside[at] = covered == 255 ? Far : away < 0 ? away * away : 0;
    }
  }
  Transform transform(fullWidth, fullHeight);
  transform.Run(outside);
  transform.Run(inside);

  DistanceField field{fullWidth / detail, fullHeight / detail, {}};
  field.Texels.reserve(static_cast<size_t>(field.Width) * field.Height);
  const float scale = 127.5f / static_cast<float>(edge * detail * detail);
  for (int y = 0; y < field.Height; ++y) {
    for (int x = 0; x < field.Width; ++x) {
      float sum = 0;
      for (int i = 0; i < detail * detail; ++i) {
        const size_t at = static_cast<size_t>(y * detail + i / detail) * fullWidth + x * detail + i % detail;
        sum += std::sqrt(inside[at]) - std::sqrt(outside[at]);
      }
      field.Texels.push_back(static_cast<uint8_t>(std::clamp(128 + sum * scale, 0.0f, 255.0f)));
    }
  }
  return field;
}

}  // namespace Engine
