/*
 * Shows a stage's reward as either a box or one item. SetReward hides both views first, then picks
 * one from the reward's data; an item goes on to SetItem, which scales its picture and, where
 * texts are set, centres picture and text together.
 */
#include "events/track/TaskRewardItemView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"

namespace Events {

using Player::CommonRewardItemData;

namespace {

bool CanShow(const CommonRewardItemData& item) {
  using Type = Player::ClientAssetType;
  return item.Type == Type::Coin || item.Type == Type::LiveTime || item.IsProp();
}

}  // namespace

void TaskRewardItemView::SetReward(const std::optional<Player::Reward2>& reward) {
  _boxView->Owner()->SetActive(false);
  _itemView->Owner()->SetActive(false);
  if (!reward) return;
  const Player::CommonRewardData data(*reward);
  if (data.IsBoxReward()) return _boxView->UpdateSmallSprite(data.BoxId);
  const CommonRewardItemData* item = data.GetFirstRewardData();
  if (item && CanShow(*item)) return SetItem(*item);
  Foundation::LogManager::LogFatal(Class().Name + " no this asset show", nullptr, Foundation::LogModules::Activity,
                                   Foundation::FatalLevel::P2);
}

void TaskRewardItemView::SetItem(const CommonRewardItemData& item) {
  _itemView->Owner()->SetActive(true);
  _itemView->SetData(item);
  constexpr int CoinsOfPile = 200;
  // A pile is drawn from 200 coins on: 199 still get the single coin.
  if (item.Type == Player::ClientAssetType::Coin && item.Num < CoinsOfPile) _picture->SetSprite("Common/coin");
  // Cleared before Size() is read, so that the scale does not build on the size left by an earlier
  // reward.
  _picture->SetSize({});
  const Engine::Vec2 own = _picture->Size();
  // The longer side becomes _pictureSize and the proportions stay: 2.4 by 1.2 turns into 1.2 by
  // 0.6. The 0.01 keeps an empty picture from dividing by zero.
  _picture->SetSize(own * (_pictureSize / std::max({own.X, own.Y, 0.01f})));
  if (_numText) PlaceInMiddle(item.NeedShowTime() ? *_timeText : *_numText);
}

void TaskRewardItemView::PlaceInMiddle(const Engine::TextView& text) {
  constexpr float Gap = 0.14f;
  text.Owner()->SetLocalPosition({_picture->Size().X / 2 + Gap, 0});
  // Moves the item left by half of what the text adds. With a picture 1.2 wide and a text 0.6
  // wide, the text stands at 0.74 and the item at -0.37.
  _itemView->Owner()->SetLocalPosition({-(Gap + text.PreferredSize().X) / 2, 0});
}

void TaskRewardItemView::Describe(Engine::TypeBuilder<TaskRewardItemView>& type) {
  using T = TaskRewardItemView;
  type.Members<&T::_boxView, &T::_itemView, &T::_picture, &T::_pictureSize, &T::_numText, &T::_timeText>();
}

}  // namespace Events
