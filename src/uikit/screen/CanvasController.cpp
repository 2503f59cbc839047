/*
 * Fits views into the drawing order of the page around them. A page is found by walking up to a
 * sorting group whose order is a multiple of Interval; Lift then adds that order to what SortedOf
 * finds on each node of the view. Orders are added, not set, so a tree must be lifted only once.
 * Apart from this, _page remembers the page opened last.
 */
#include "uikit/screen/CanvasController.h"

#include "engine/input/BoxArea.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "uikit/helpers/LogModules.h"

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
    // Under a page at 300, an own order of 5 becomes 305.
    sorted->SetOrder(page.Order + sorted->Order());
    sorted->SetLayer(page.Layer);
  }
  for (const Node* child : object->Children()) Lift(child, page);
}

void ReportEmpty(const char* what) {
  Foundation::LogManager::LogFatal(what, nullptr, LogModules::CanvasController, Foundation::FatalLevel::P2);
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
  // Without this, a view already at 305 would go to 605 under the same page.
  if (own && own->Order() >= Interval) return;  // lifted before
  const Canvas page = FindCanvasLayer(parent);
  if (page.Order >= 0) Lift(object, page);
}

CanvasController::Canvas CanvasController::FindCanvasLayer(const Node* panel) {
  for (; panel; panel = panel->Parent()) {
    const auto* group = panel->Get<Engine::SortingGroup>();
    // 300 marks a page; 305 is a group lifted into one, as 305 % 100 is 5, and the walk goes on.
    if (group && group->Order() % Interval == 0) return {group->Layer(), group->Order()};
  }
  return {};
}

void CanvasController::SetPageCanvas(Node* panel) {
  if (panel->Get<Engine::SortingGroup>()) return;
  panel->AddComponent<Engine::SortingGroup>();
  panel->GetOrAdd<Engine::BoxArea>();
}

void CanvasController::UpdatePageCanvas(const Engine::SortingGroup* page) {
  if (!page) return ReportEmpty("Canvas is empty");
  _page = {page->Layer(), page->Order()};
}

void CanvasController::UpdatePageCanvasAndSubCanvas(const Node* page) {
  if (!page) return ReportEmpty("The page is empty");
  UpdatePageCanvas(page->Get<Engine::SortingGroup>());
  // Starts at the children, because the page's own order is the base and must not be added to
  // itself.
  for (const Node* child : page->Children()) Lift(child, _page);
}

}  // namespace UiKit
