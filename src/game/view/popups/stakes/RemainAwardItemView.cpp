/*
 * Turns one record of a reward into a full progress text, a picture and an amount, and then
 * switches the item on. The overload for the pass adds the task's place to what the other one
 * does.
 */
#include "game/view/popups/stakes/RemainAwardItemView.h"

#include "engine/scene/Node.h"
#include "kit/assets/LoadAssetPath.h"
#include "player/TimeHelper.h"
#include "player/reward/CommonRewardData.h"

namespace GameView {

void RemainAwardItemView::SetData(const GameCore::RemainInfoData& info) {
  const std::string number = std::to_string(info.ShowNum);
  // The same number stands on both sides, as the task would be complete: 5 gives 5/5.
  _progressText->SetText(number + "/" + number);
  ShowReward(info.ShowReward.value_or(Player::Reward2()));
  Owner()->SetActive(true);
}

void RemainAwardItemView::SetData(const GameCore::RemainTilePassInfoData& info) {
  // The cast picks the other overload; without it this one would call itself without end.
  SetData(static_cast<const GameCore::RemainInfoData&>(info));
  _indexText->SetText(std::to_string(info.ShowIndex));
}

void RemainAwardItemView::ShowReward(const Player::Reward2& reward) {
  const Player::CommonRewardData data(reward);
  const Player::CommonRewardItemData* item = data.GetFirstRewardData();
  // A box goes before a single item, and with neither the picture is that of none.
  const auto asset = data.IsBoxReward() ? static_cast<Player::AssetEnum>(data.BoxId)
                     : item             ? item->AssetEnum
                                        : Player::AssetEnum::none;
  _rewardPicture->SetSprite("Common/" + App::LoadAssetPath::GetAssetMainSpriteName(asset));
  std::string number;
  // A box and an empty reward leave the number blank. Timed items show their amount as a time,
  // others as a plain count.
  if (item && !data.IsBoxReward()) {
    number = item->NeedShowTime() ? Player::TimeHelper::GetAssetTimeByMin(item->Num) : std::to_string(item->Num);
  }
  _rewardNumber->SetText(number);
}

void RemainAwardItemView::Describe(Engine::TypeBuilder<RemainAwardItemView>& type) {
  using T = RemainAwardItemView;
  type.Members<&T::_progressText, &T::_indexText, &T::_rewardPicture, &T::_rewardNumber>();
}

}  // namespace GameView
