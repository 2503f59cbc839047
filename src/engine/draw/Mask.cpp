/*
 * Keeps the list of enabled masks, telling the draw order of each change, and derives the
 * rectangle that a mask clips to, in local units and in the world.
 */
#include "engine/draw/Mask.h"

#include <algorithm>

#include "engine/draw/CanvasBox.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

std::vector<Mask*>& Masks() {
  static auto& list = *new std::vector<Mask*>;
  return list;
}

}  // namespace

const std::vector<Mask*>& Mask::Running() { return Masks(); }

void Mask::OnEnabled() {
  Masks().push_back(this);
  DrawOrder::Change();
}

void Mask::OnDisabled() {
  std::erase(Masks(), this);
  DrawOrder::Change();
}

Rect Mask::LocalRect() const {
  // A size of its own wins, then the CanvasBox, then the sprite; with none of them a default Rect
  // is left.
  if (_size != Vec2{}) return Rect::Around({}, _size);
  if (const auto* box = Owner()->Get<CanvasBox>()) return box->LocalRect();
  const auto* sprite = Owner()->Get<SpriteView>();
  return sprite ? sprite->LocalRect() : Rect{};
}

ClipArea Mask::Corners() const { return CornersOf(LocalRect(), Owner()->World()); }

Rect Mask::Bounds() const { return BoundsOf(Corners()); }

void Mask::Describe(TypeBuilder<Mask>& type) { type.Members<&Mask::_size>(); }

}  // namespace Engine
