#include "engine/input/BoxArea.h"

#include <cmath>

#include "engine/scene/Node.h"

namespace Engine {

void BoxArea::Describe(TypeBuilder<BoxArea>& type) {
  type.Base<Drawn>();
  type.Member("Size", &BoxArea::_size);
  type.Member("Offset", &BoxArea::_offset);
}

bool BoxArea::IsHit(Vec2 worldPoint) const {
  const Matrix2D toLocal = Owner()->World().Inverse();
  if (toLocal.X == Vec2{} && toLocal.Y == Vec2{}) return false;  // scaled to nothing
  const Vec2 point = toLocal.Apply(worldPoint) - _offset;
  return std::abs(point.X) <= _size.X / 2 && std::abs(point.Y) <= _size.Y / 2;
}

}  // namespace Engine
