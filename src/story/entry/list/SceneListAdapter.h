#pragma once

#include "engine/base/Delegate.h"
#include "uikit/list/RecycleAdapter.h"

namespace Story {

enum class ListItemType { ListItem = 0, ComingSoon = 1 };

// The cards of the list: one for each scene, and one for those to come.
class SceneListAdapter : public UiKit::RecycleAdapter {
 public:
  void Init(Engine::Action enterSceneCallback);
  void UpdatePos();  // scrolls the current scene's card to the middle

  int GetItemCount() override { return _itemCount; }
  int GetItemViewType(int position) override;
  UiKit::ViewHolder* OnCreateView(Engine::Node* parent, int viewType) override;
  void OnBindView(UiKit::ViewHolder* view, int position) override;

 private:
  int _itemCount = 0;
  Engine::Action _enterSceneCallback;  // the player has entered a scene from its card
};

}  // namespace Story
