/*
 * Collects the nodes of one item and moves them under a common parent. As Move makes its node the
 * last sibling, the order of the calls in OrderToParent is the drawing order from back to front;
 * empty references are skipped.
 */
#include "story/scene/items/ItemOrder.h"

#include "engine/draw/CanvasBox.h"

namespace Story {

using Engine::Node;
using Engine::Ref;

namespace {

void Move(const Ref<Node>& node, Node* parent) {
  if (!node) return;
  node->SetParent(parent);
  if (auto* box = node->Get<Engine::CanvasBox>()) box->NoticeParent();
  node->SetLastSibling();
}

}  // namespace

void ItemOrder::AddItem(const ItemViewMeta& item) {
  (item.IsBottomItem() ? ItemSpineBlow : ItemSpineFloat).push_back(item.TargetObject());
}

void ItemOrder::OrderToParent(Node* parent) const {
  Move(Highlight, parent);
  for (const auto& node : ItemSpineBlow) Move(node, parent);
  Move(ItemBefore, parent);
  Move(ItemAfter, parent);
  for (const auto& node : ItemSpineFloat) Move(node, parent);
}

}  // namespace Story
