/*
 * Paints the components of the drawing order with the fading and masks of the nodes around them.
 * Refresh turns the order into a flat list when its version changes, giving each item the number
 * of its nearest group and mask. Paint then works out the alpha of each group anew and walks the
 * list, so alphas may change without a new list.
 */
#include "engine/draw/TreePainter.h"

#include <unordered_map>

#include "engine/draw/GroupAlpha.h"
#include "engine/draw/Mask.h"
#include "engine/draw/Painted.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

// For any node, the number of the nearest T at or above it.
template <class T, class Link>
class Surroundings {
 public:
  // Only running components count; the links of the last order are dropped.
  explicit Surroundings(std::vector<Link>& links) : _links(links) {
    _links.clear();
    for (T* each : T::Running()) _own.emplace(each->Owner(), each);
  }

  int Around(const Node* node) {
    if (!node || _own.empty()) return -1;
    if (const auto known = _known.find(node); known != _known.end()) return known->second;
    // The parent comes first, so an outer link always has a lower number than those inside it.
    // Paint relies on that.
    int number = Around(node->Parent());
    if (const auto own = _own.find(node); own != _own.end()) {
      _links.push_back({own->second, number});
      number = static_cast<int>(_links.size()) - 1;
    }
    // Remembered for nodes without a link of their own too, so that siblings do not climb the tree
    // again.
    _known.emplace(node, number);
    return number;
  }

 private:
  std::vector<Link>& _links;
  std::unordered_map<const Node*, T*> _own;
  std::unordered_map<const Node*, int> _known;
};

}  // namespace

void TreePainter::Refresh() {
  const auto& order = DrawOrder::Now();
  if (_version == DrawOrder::Version()) return;
  _version = DrawOrder::Version();
  Surroundings<GroupAlpha, Link<GroupAlpha>> fades(_fades);
  Surroundings<Mask, Link<Mask>> clips(_clips);
  _items.clear();
  for (Drawn* drawn : order) {
    auto* painted = dynamic_cast<Painted*>(drawn);
    if (painted) _items.push_back({painted, fades.Around(painted->Owner()), clips.Around(painted->Owner())});
  }
}

void TreePainter::SetClips(Canvas& canvas, int clip, const Mask* own) const {
  std::vector<ClipArea> areas;
  if (own) areas.push_back(own->Corners());
  // From the nearest mask outwards until none is left.
  for (; clip != None; clip = _clips[clip].Outer) areas.push_back(_clips[clip].What->Corners());
  canvas.SetClips(std::move(areas));
}

void TreePainter::Paint(Canvas& canvas) {
  Refresh();
  std::vector<float> alphas;
  for (const auto& fade : _fades) {
    // The outer product is already there: a group of 0.5 inside one of 0.5 gives 0.25.
    alphas.push_back(fade.What->Alpha() * (fade.Outer == None ? 1 : alphas[fade.Outer]));
  }
  int clip = None;
  const Mask* own = nullptr;
  for (const Item& item : _items) {
    const float alpha = item.Fade == None ? 1 : alphas[item.Fade];
    // Invisible items are passed over before the masks are compared, so they cause no change of
    // clips.
    if (alpha * item.What->Alpha() <= 0) continue;
    const Mask* mask = item.What->GetMask();
    if (mask && !mask->IsRunning()) mask = nullptr;
    // Neighbours with the same masks share one setting.
    if (clip != item.Clip || own != mask) {
      clip = item.Clip;
      own = mask;
      SetClips(canvas, clip, own);
    }
    item.What->Paint(canvas, alpha);
  }
}

}  // namespace Engine
