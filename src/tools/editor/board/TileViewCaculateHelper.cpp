/*
 * Converts between places counted from the top left and points around the board's middle. Both
 * directions need the same counts and the held size from GetMaxWidthHeightCanHold to match each
 * other.
 */
#include "tools/editor/board/TileViewCaculateHelper.h"

#include <cmath>
#include <stdexcept>

using Engine::Vec2;
using GameCore::GridPosition;

namespace Tools {

Vec2 TileViewCaculateHelper::GetMaxWidthHeightCanHold(int maxX, int maxY, Vec2 area) {
  if (maxX == 0) throw std::invalid_argument("区域大小X非法");
  if (maxY == 0) throw std::invalid_argument("区域大小Y非法");
  const auto columns = static_cast<float>(maxX);
  const auto rows = static_cast<float>(maxY);
  // The tighter side sets the step: 17 by 19 places in 800 by 1000 give 800 / 16 = 50, so 800 by
  // 900 is held.
  if (columns / rows > area.X / area.Y) return {area.X, area.X / (columns - 1) * (rows - 1)};
  return {area.Y / (rows - 1) * (columns - 1), area.Y};
}

Vec2 TileViewCaculateHelper::GetTileCenterPointForPosition(GridPosition position, int maxX, int maxY, Vec2 held) {
  const auto along = [](int place, int count, float length) {
    // A single place lies in the middle, which also avoids dividing by zero.
    return count < 2 ? 0 : static_cast<float>(place) / static_cast<float>(count - 1) * length - length / 2;
  };
  // Rows count downwards while y points up, hence the minus.
  return {along(position.X, maxX, held.X), -along(position.Y, maxY, held.Y)};
}

GridPosition TileViewCaculateHelper::GetTilePositionFromHitPoint(Vec2 point, int maxX, int maxY, Vec2 held) {
  const Vec2 step{held.X / static_cast<float>(maxX - 1), held.Y / static_cast<float>(maxY - 1)};
  const Vec2 edge = (held + step) / 2;
  if (std::abs(point.X) > edge.X || std::abs(point.Y) > edge.Y) return {-1, -1};
  // An exact half goes to the lower number: 2.5 gives 2, 2.6 gives 3.
  const auto nearest = [](float way, float length) { return static_cast<int>(std::ceil(way / length - 0.5f)); };
  return {nearest(held.X / 2 + point.X, step.X), maxY - 1 - nearest(held.Y / 2 + point.Y, step.Y)};
}

}  // namespace Tools
