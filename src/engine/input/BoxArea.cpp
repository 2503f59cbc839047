/*
 * Gives a node a rectangle for touches, from its own size or the node's CanvasBox, and tests
 * points of the world against it in the node's units.
 */
#include "engine/input/BoxArea.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"

namespace Engine {

void BoxArea::Describe(TypeBuilder<BoxArea>& type) {
  type.Base<Drawn>();
  type.Members<&BoxArea::_size, &BoxArea::_offset>();
}

Rect BoxArea::LocalRect() const {
  const auto* box = _size == Vec2{} ? Owner()->Get<CanvasBox>() : nullptr;
  Rect rect = box ? box->LocalRect() : Rect::Around({}, _size);
  // The offset moves the rectangle of a CanvasBox as well.
  rect.X += _offset.X;
  rect.Y += _offset.Y;
  return rect;
}

bool BoxArea::IsHit(Vec2 worldPoint) const {
  const Matrix2D toLocal = Owner()->World().Inverse();
  if (toLocal.X == Vec2{} && toLocal.Y == Vec2{}) return false;  // scaled to nothing
  return LocalRect().Contains(toLocal.Apply(worldPoint));
}

}  // namespace Engine
