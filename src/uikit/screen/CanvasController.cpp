#include "uikit/screen/CanvasController.h"

#include "engine/motion/Particles.h"
#include "engine/scene/Node.h"

namespace UiKit {

using Engine::Node;
using Engine::Sorted;

namespace {

// What gives the object an order of its own; pictures and texts lie where the tree puts them.
Sorted* SortedOf(const Node* object) {
  if (auto* group = object->Get<Engine::SortingGroup>()) return group;
  return object->Get<Engine::Particles>();
}

void Lift(const Node* object, const CanvasController::Canvas& page) {
  if (Sorted* sorted = SortedOf(object)) {
    sorted->SetOrder(page.Order + sorted->Order());
    sorted->SetLayer(page.Layer);
  }
  for (const Node* child : object->Children()) Lift(child, page);
}

}  // namespace

Node* CanvasController::InstantiateObject(const Node* original, Node* panel) {
  if (!original) return nullptr;
  Node* copy = original->Copy(panel);
  if (panel) UpdateCanvasWhenReplacingParent(copy, panel);
  return copy;
}

void CanvasController::UpdateCanvasWhenReplacingParent(Node* object, const Node* parent) {
  const Sorted* own = SortedOf(object);
  if (own && own->Order() >= Interval) return;  // lifted before
  const Canvas page = FindCanvasLayer(parent);
  if (page.Order >= 0) Lift(object, page);
}

CanvasController::Canvas CanvasController::FindCanvasLayer(const Node* panel) {
  for (; panel; panel = panel->Parent()) {
    const auto* group = panel->Get<Engine::SortingGroup>();
    if (group && group->Order() % Interval == 0) return {group->Layer(), group->Order()};
  }
  return {};
}

}  // namespace UiKit
