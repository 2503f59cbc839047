#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// The drawing layers, back to front. Within a layer the order counts, then the place in the tree.
enum class DrawLayer { Default, Particle, Ui, Top };
const EnumNames<DrawLayer>& NamesOf(DrawLayer);

// A component with a place in the drawing order.
class Sorted : public Component {
 public:
  DrawLayer Layer() const { return _layer; }
  void SetLayer(DrawLayer layer);
  int Order() const { return _order; }
  void SetOrder(int order);

  static void Describe(TypeBuilder<Sorted>& type);

 private:
  DrawLayer _layer = DrawLayer::Default;
  int _order = 0;
};

// Something that is drawn or takes touches: pictures, texts, particles, hit areas.
class Drawn : public Sorted {
 public:
  // Whether a touch at this point of the world meets it. Plain pictures let touches through.
  virtual bool IsHit(Vec2 /*worldPoint*/) const { return false; }
  // It has no looks of its own and lies where the first picture at or below its node lies.
  virtual bool FollowsPicture() const { return false; }

  static void Describe(TypeBuilder<Drawn>& type) { type.Base<Sorted>(); }
};

// Draws all at and below its node as one unit, which has a layer and an order in the group around it.
class SortingGroup : public Sorted {
 public:
  static void Describe(TypeBuilder<SortingGroup>& type) { type.Base<Sorted>(); }
};

}  // namespace Engine
