/*
 * Supplies the recycled list with its cards and scrolls it to the current scene. Init fixes the
 * number of items, from which the view type of each position follows; the type decides which
 * prefab is created, and binding then hands a scene to its card. UpdatePos measures a laid out
 * card, so the list has to be initialised first.
 */
#include "story/entry/list/SceneListAdapter.h"

#include <algorithm>
#include <cmath>

#include "engine/asset/Catalogue.h"
#include "story/core/DataManager.h"
#include "story/entry/list/SceneListItem.h"
#include "uikit/list/LayoutManager.h"
#include "uikit/list/RecycleView.h"

namespace Story {

void SceneListAdapter::Init(Engine::Action enterSceneCallback) {
  const DataManager& data = DataManager::Instance();
  _enterSceneCallback = std::move(enterSceneCallback);
  // Four scenes give five items: positions 0 to 3 are scenes and 4 is the closing card. With the
  // switch off the list is empty.
  _itemCount = data.ConfigSwitch() ? static_cast<int>(data.SceneMetas().size()) + 1 : 0;
}

int SceneListAdapter::GetItemViewType(int position) {
  return static_cast<int>(position < _itemCount - 1 ? ListItemType::ListItem : ListItemType::ComingSoon);
}

UiKit::ViewHolder* SceneListAdapter::OnCreateView(Engine::Node* parent, int viewType) {
  const bool isScene = viewType == static_cast<int>(ListItemType::ListItem);
  const char* path =
      isScene ? "MainStory/Prefab/SceneList/SceneListItem" : "MainStory/Prefab/SceneList/SceneListComingSoonItem";
  return Engine::Catalogue::Create(path, parent)->Get<SceneListBaseItem>();
}

void SceneListAdapter::OnBindView(UiKit::ViewHolder* view, int position) {
  // The closing card is of another class, so the cast gives null and its position is never used to
  // look up a scene.
  auto* item = dynamic_cast<SceneListItem*>(view);
  if (item) item->SetMeta(DataManager::Instance().GetMainStory(position), _enterSceneCallback);
}

void SceneListAdapter::UpdatePos() {
  if (_itemCount == 0) return;
  const DataManager& data = DataManager::Instance();
  UiKit::LayoutManager& layout = *GetRecycleView()->GetLayoutManager();
  const float length = layout.FindViewByPosition(0)->GetSize({});
  const float card = layout.OffsetStart() + length * static_cast<float>(data.IndexOf(data.GetCurrentScene()));
  const float end = layout.OffsetStart() + length * static_cast<float>(_itemCount) - layout.ViewSize();
  // By whole cards, so that the foot cuts them where it does at the list's beginning.
  const float place = std::round((card + length / 2 - layout.ViewSize() / 2) / length) * length;
  // The zero is applied last, so a list shorter than its view, whose end is negative, stays at the
  // top.
  layout.ScrollToAnchoredPosition({0, std::max(std::min(place, end), 0.0f)}, false);
}

}  // namespace Story
