/*
 * Gives sorted components their layer and order and reports changes to DrawOrder. An equal value
 * returns early, since each reported change makes the next use of the order walk the tree again.
 */
#include "engine/scene/Drawn.h"

#include "engine/scene/DrawOrder.h"

namespace Engine {

const EnumNames<DrawLayer>& NamesOf(DrawLayer) {
  static const EnumNames<DrawLayer> names{{"Default", DrawLayer::Default},
                                          {"Particle", DrawLayer::Particle},
                                          {"Ui", DrawLayer::Ui},
                                          {"Top", DrawLayer::Top}};
  return names;
}

void Sorted::Describe(TypeBuilder<Sorted>& type) {
  // Registered with the setter, not the bare field, so a value set through the description is
  // reported too.
  type.Property("Layer", &Sorted::Layer, &Sorted::SetLayer);
  type.Property("Order", &Sorted::Order, &Sorted::SetOrder);
}

void Sorted::SetLayer(DrawLayer layer) {
  if (_layer == layer) return;
  _layer = layer;
  DrawOrder::Change();
}

void Sorted::SetOrder(int order) {
  if (_order == order) return;
  _order = order;
  DrawOrder::Change();
}

}  // namespace Engine
