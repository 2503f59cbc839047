#pragma once

#include <vector>

#include "story/scene/items/ItemViewMeta.h"

namespace Story {

// What is drawn together for one item, back to front.
class ItemOrder {
 public:
  explicit ItemOrder(int itemId) : _itemId(itemId) {}

  int ItemId() const { return _itemId; }

  Engine::Ref<Engine::Node> Highlight;
  std::vector<Engine::Ref<Engine::Node>> ItemSpineBlow;  // below the pictures
  Engine::Ref<Engine::Node> ItemBefore;
  Engine::Ref<Engine::Node> ItemAfter;
  std::vector<Engine::Ref<Engine::Node>> ItemSpineFloat;  // above them

  void AddItem(const ItemViewMeta& item);
  void OrderToParent(Engine::Node* parent) const;

 private:
  int _itemId;
};

}  // namespace Story
