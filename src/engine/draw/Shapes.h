#pragma once

#include <algorithm>
#include <array>

#include "engine/base/Vec2.h"
#include "engine/scene/Matrix2D.h"

namespace Engine {

// Left bottom, right bottom, right top, left top: the order of corners everywhere on the drawing side.
using Corners4 = std::array<Vec2, 4>;

inline Corners4 CornersOf(const Rect& rect, const Matrix2D& matrix) {
  return {matrix.Apply({rect.X, rect.Y}), matrix.Apply({rect.Right(), rect.Y}),
          matrix.Apply({rect.Right(), rect.Top()}), matrix.Apply({rect.X, rect.Top()})};
}

inline Rect BoundsOf(const Corners4& corners) {
  const auto [left, right] = std::minmax({corners[0].X, corners[1].X, corners[2].X, corners[3].X});
  const auto [bottom, top] = std::minmax({corners[0].Y, corners[1].Y, corners[2].Y, corners[3].Y});
  return {left, bottom, right - left, top - bottom};
}

}  // namespace Engine
