#pragma once

#include <vector>

#include "engine/base/Vec2.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Component.h"

namespace Engine {

// A rectangle that clips everything drawn below its node, and whatever else names it as its mask.
class Mask : public Component {
 public:
  // Local units, around the node. Zero: the size of the node's CanvasBox or sprite.
  Vec2 Size() const { return _size; }
  void SetSize(Vec2 size) { _size = size; }

  Rect LocalRect() const;
  ClipArea Corners() const;  // in the world
  Rect Bounds() const;       // in the world
  bool Contains(Vec2 worldPoint) const { return Bounds().Contains(worldPoint); }

  // All that are at work now.
  static const std::vector<Mask*>& Running();

  void OnEnabled() override;
  void OnDisabled() override;
  static void Describe(TypeBuilder<Mask>& type);

 private:
  Vec2 _size;
};

}  // namespace Engine
