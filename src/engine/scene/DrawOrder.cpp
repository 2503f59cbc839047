/*
 * Works out the drawing order from the active tree and keeps it until a change is counted. Walk
 * records the running drawn components as units that point into a flat list, gives followers the
 * place of a picture and folds a sorting group into one unit. Sorting the remaining units yields
 * the list from back to front. Change only raises a counter, so many changes cost one walk at the
 * next call of Now.
 */
#include "engine/scene/DrawOrder.h"

#include <algorithm>
#include <tuple>

#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"

namespace Engine {

namespace {

// One drawn component, or all of a group.
struct Unit {
  DrawLayer Layer;
  int Order;
  size_t First;  // in the flat list; grows along the tree
  size_t Count;
  bool FollowsPicture;

  bool operator<(const Unit& other) const {
    // No two units share a First, so the result is fixed although std::sort is not stable.
    return std::tie(Layer, Order, First) < std::tie(other.Layer, other.Order, other.First);
  }
};

class Walk {
 public:
  void Visit(const Node& node) {
    if (!node.ActiveInTree()) return;
    // From here on the units belong to this node, and after the recursion to its children as well.
    const size_t first = _units.size();
    const SortingGroup* group = nullptr;
    bool hasFollowers = false;
    for (Component* component : node.Components()) {
      if (!component->IsRunning()) continue;
      if (component->Class().IsSortingGroup) group = static_cast<SortingGroup*>(component);
      if (!component->Class().IsDrawn) continue;
      auto* drawn = static_cast<Drawn*>(component);
      const bool follows = drawn->FollowsPicture();
      hasFollowers |= follows;
      _units.push_back({drawn->Layer(), drawn->Order(), _flat.size(), 1, follows});
      _flat.push_back(drawn);
    }
    const size_t own = _units.size();
    for (const Node* child : node.Children()) Visit(*child);
    // Comes before Close, which replaces the single units with one for the group.
    if (hasFollowers) Follow(first, own);
    if (group) Close(first, *group);
  }

  std::vector<Drawn*> Result() {
    std::vector<Drawn*> result;
    Append(0, result);
    return result;
  }

 private:
  void Follow(size_t first, size_t own) {
    const auto picture =
        std::find_if(_units.begin() + first, _units.end(), [](const Unit& unit) { return !unit.FollowsPicture; });
    // With no picture at or below the node, followers keep their own layer and order.
    if (picture == _units.end()) return;
    for (size_t i = first; i < own; ++i) {
      if (!_units[i].FollowsPicture) continue;
      _units[i].Layer = picture->Layer;
      _units[i].Order = picture->Order;
    }
  }

  void Close(size_t first, const SortingGroup& group) {
    if (first == _units.size()) return;
    std::vector<Drawn*> inner;
    Append(first, inner);
    _units.resize(first, {});
    // The sorted members are appended again as one stretch. If three members end a flat list of 7,
    // the group becomes First 7, Count 3; no unit points to their old places any more.
    _units.push_back({group.Layer(), group.Order(), _flat.size(), inner.size(), false});
    _flat.insert(_flat.end(), inner.begin(), inner.end());
  }

  void Append(size_t first, std::vector<Drawn*>& to) {
    std::sort(_units.begin() + first, _units.end());
    for (size_t i = first; i < _units.size(); ++i) {
      const auto begin = _flat.begin() + _units[i].First;
      to.insert(to.end(), begin, begin + _units[i].Count);
    }
  }

  std::vector<Unit> _units;
  std::vector<Drawn*> _flat;
};

// The two start unequal, so the first call of Now walks the tree.
unsigned LastChange = 1;
unsigned ShownChange = 0;

}  // namespace

void DrawOrder::Change() { ++LastChange; }

unsigned DrawOrder::Version() { return LastChange; }

const std::vector<Drawn*>& DrawOrder::Now() {
  static auto& order = *new std::vector<Drawn*>;
  if (ShownChange == LastChange) return order;
  // Noted before the walk, so a change counted during it leads to another walk next time.
  ShownChange = LastChange;
  Walk walk;
  for (const Scene* scene : SceneLoader::Loaded()) {
    for (const Node* root : scene->Roots()) walk.Visit(*root);
  }
  for (const Node* root : SceneLoader::Kept()->Roots()) walk.Visit(*root);
  order = walk.Result();
  return order;
}

}  // namespace Engine
