/*
 * Walks the trees of active objects to turn a name, the end of a path or a shown text into a node,
 * and works out where a finger would touch it. Kept roots are searched before the loaded scenes,
 * and those from the last loaded to the first, so the earliest match in that order wins. Whether a
 * touch arrives is settled by the input's own hit test at that point.
 */
#include "engine/script/Things.h"

#include <set>

#include "engine/base/Invariant.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxArea.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/text/TextView.h"

namespace Engine {

namespace {

template <class Suits>
Node* FirstActive(const std::vector<Node*>& nodes, const Suits& suits) {
  for (Node* node : nodes) {
    // An inactive object is passed over together with all that is below it.
    if (!node->ActiveInTree()) continue;
    if (suits(*node)) return node;
    if (Node* found = FirstActive(node->Children(), suits)) return found;
  }
  return nullptr;
}

// Popups first: they are kept, and lie above the scenes.
template <class Suits>
Node* FirstActive(const Suits& suits) {
  if (Node* found = FirstActive(SceneLoader::Kept()->Roots(), suits)) return found;
  const auto scenes = SceneLoader::Loaded();
  for (auto scene = scenes.rbegin(); scene != scenes.rend(); ++scene) {
    if (Node* found = FirstActive((*scene)->Roots(), suits)) return found;
  }
  return nullptr;
}

// Compares from the last part upwards: for "Window/Close" the node must be named Close and its
// parent Window. Without a slash, npos + 1 wraps to 0, so the whole rest is compared and the walk
// ends.
bool EndsWith(const Node* node, std::string_view path) {
  for (;;) {
    const size_t slash = path.rfind('/');
    if (!node || node->Name() != path.substr(slash + 1)) return false;
    if (slash == std::string_view::npos) return true;
    path = path.substr(0, slash);
    node = node->Parent();
  }
}

}  // namespace

Node* Things::Find(std::string_view name) {
  return FirstActive([&](const Node& node) { return EndsWith(&node, name); });
}

Node* Things::FindText(std::string_view text) {
  return FirstActive([&](const Node& node) {
    const auto* view = node.Get<TextView>();
    return view && view->IsRunning() && view->Text() == text;
  });
}

Node* Things::FindFree(std::string_view name) {
  return FirstActive([&](const Node& node) { return EndsWith(&node, name) && Obstacle(node, Middle(node)).empty(); });
}

std::string Things::Touchable() {
  std::set<std::string> names;
  FirstActive([&](const Node& node) {
    const bool isThere = node.Get<BoxArea>() && Obstacle(node, Middle(node)).empty();
    if (isThere) names.insert(node.Name());
    // Never matching makes the search visit every active object; the set sorts the names and drops
    // repeated ones.
    return false;
  });
  return Invariant::Join({names.begin(), names.end()}, ", ");
}

std::string Things::TextOf(const Node& node) {
  std::string all;
  for (const TextView* view : node.GetAllInChildren<TextView>()) all += (all.empty() ? "" : "\n") + view->Text();
  return all;
}

Vec2 Things::Middle(const Node& node) {
  if (const auto* area = node.GetInChildren<BoxArea>()) return area->Owner()->ToWorld(area->LocalRect().Centre());
  if (const auto* box = node.GetInChildren<CanvasBox>()) return box->Owner()->ToWorld(box->LocalRect().Centre());
  return node.WorldPosition();
}

std::string Things::Obstacle(const Node& node, Vec2 point) {
  const Node* hit = Input::HitTest(Screen::Instance().ToPixels(point));
  if (!hit) return "nothing takes touches there";
  // A hit on a child counts, and so does one on a parent, as with a label inside a button.
  return hit->IsBelow(&node) || node.IsBelow(hit) ? "" : hit->Path() + " lies over it";
}

}  // namespace Engine
