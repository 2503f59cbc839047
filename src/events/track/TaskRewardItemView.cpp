#include "events/track/TaskRewardItemView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"

namespace Events {

using Player::CommonRewardItemData;

void TaskRewardItemView::SetReward(const std::optional<Player::Reward2>& reward) {
  boxView->Owner()->SetActive(false);
  itemView->Owner()->SetActive(false);
  if (!reward) return;
  const Player::CommonRewardData data(*reward);
  if (data.IsBoxReward()) return boxView->UpdateSmallSprite(data.BoxId);
  const CommonRewardItemData* item = data.GetFirstRewardData();
  if (item && CanShow(*item)) return SetItem(*item);
  Foundation::LogManager::LogFatal(Class().Name + " no this asset show", nullptr, Foundation::LogModules::Activity,
                                   Foundation::FatalLevel::P2);
}

bool TaskRewardItemView::CanShow(const CommonRewardItemData& item) const {
  return item.Type == Player::ClientAssetType::Coin || item.IsProp();
}

void TaskRewardItemView::SetItem(const CommonRewardItemData& item) {
  itemView->Owner()->SetActive(true);
  itemView->SetData(item);
  constexpr int CoinsOfPile = 200;
  if (item.Type == Player::ClientAssetType::Coin && item.Num < CoinsOfPile) picture->SetSprite("Common/coin");
  picture->SetSize({});
  const Engine::Vec2 own = picture->Size();
  picture->SetSize(own * (pictureSize / std::max({own.X, own.Y, 0.01f})));
  if (numText) PlaceInMiddle(item.NeedShowTime() ? *timeText : *numText);
}

void TaskRewardItemView::PlaceInMiddle(const Engine::TextView& text) {
  constexpr float Gap = 0.14f;
  text.Owner()->SetLocalPosition({picture->Size().X / 2 + Gap, 0});
  itemView->Owner()->SetLocalPosition({-(Gap + text.PreferredSize().X) / 2, 0});
}

void TaskRewardItemView::Describe(Engine::TypeBuilder<TaskRewardItemView>& type) {
  using T = TaskRewardItemView;
  type.Members<&T::boxView, &T::itemView, &T::picture, &T::pictureSize, &T::numText, &T::timeText>();
}

}  // namespace Events
