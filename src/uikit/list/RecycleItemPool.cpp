/*
 * Keeps idle views in a stack for each type, so that a returned view is the next one handed out;
 * views in use are not tracked here and have to come back through DisableItem.
 */
#include "uikit/list/RecycleItemPool.h"

#include <stdexcept>
#include <string>

namespace UiKit {

void RecycleItemPool::Init(RecycleAdapter* adapter, Engine::Node* content) {
  if (_adapter != adapter) {
    for (auto& [type, idle] : _idle) {
      for (ViewHolder* item : idle) item->Owner()->Destroy();
    }
    _idle.clear();
  }
  _adapter = adapter;
  _content = content;
}

ViewHolder* RecycleItemPool::Make(int viewType) const {
  ViewHolder* item = _adapter->OnCreateView(_content, viewType);
  if (!item) throw std::runtime_error("The list has no view of type " + std::to_string(viewType));
  item->ViewType = viewType;
  return item;
}

ViewHolder* RecycleItemPool::GetItemByUIType(int viewType) {
  auto& idle = _idle[viewType];
  ViewHolder* item = idle.empty() ? Make(viewType) : idle.back();
  if (!idle.empty()) idle.pop_back();
  item->OnRent();
  return item;
}

ViewHolder* RecycleItemPool::Sample(int viewType) {
  // A new sample goes straight into the pool. The next GetItemByUIType of this type may hand it
  // out, so measure with it at once and don't keep it.
  if (_idle[viewType].empty()) DisableItem(Make(viewType));
  return _idle[viewType].back();
}

void RecycleItemPool::DisableItem(ViewHolder* item) {
  item->DeActivate();
  item->Owner()->SetActive(false);
  // Returning a view twice would later give it to two positions.
  _idle[item->ViewType].push_back(item);
}

void RecycleItemPool::DeActivateAll() {
  for (auto& [type, idle] : _idle) {
    for (ViewHolder* item : idle) item->DeActivate();
  }
}

}  // namespace UiKit
