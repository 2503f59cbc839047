#pragma once

#include <unordered_map>
#include <vector>

#include "uikit/list/RecycleAdapter.h"

namespace UiKit {

// The switched-off views of a list, by type. It makes new ones where none is left.
class RecycleItemPool {
 public:
  // Views of another adapter are destroyed.
  void Init(RecycleAdapter* adapter, Engine::Node* content);
  ViewHolder* GetItemByUIType(int viewType);
  ViewHolder* Sample(int viewType);  // stays in the pool: to measure with
  void DisableItem(ViewHolder* item);
  void DeActivateAll();

 private:
  ViewHolder* Make(int viewType) const;

  RecycleAdapter* _adapter = nullptr;
  Engine::Node* _content = nullptr;
  std::unordered_map<int, std::vector<ViewHolder*>> _idle;
};

}  // namespace UiKit
