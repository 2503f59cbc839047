/*
 * Fills a bubble with the contents of a reward and places it at the tapped point. The base class
 * takes in the param and prepares the reward data that Show then reads, so Begin and
 * TryGetShowData have to run first. Release empties the bubble before each new filling and on
 * closing.
 */
#include "home/reward/AssetsBubblePopup.h"

#include "remote/config/LanguageManager.h"

namespace Home {

using Player::BoxBubbleShowType;

void AssetsBubblePopup::Show(const AssetPopupParam& param) {
  Begin(param);
  // Without data to show, the bubble is left untouched.
  if (!TryGetShowData()) return;
  _bubble->SetClickPointPosition(Param.InputPosition);
  _bubble->Release();
  // A plain reward has no setting for the bubble and is shown without text.
  if (!RewardData.IsBoxReward()) return _bubble->SetReward(RewardData, *_rewardItem);
  switch (RewardData.BubbleShowType) {
    case BoxBubbleShowType::BubbleNoText: return _bubble->SetReward(RewardData, *_rewardItem);
    case BoxBubbleShowType::BubbleWithText:
      return _bubble->SetRewardAndText(
          RewardData, *_rewardItem,
          Remote::LanguageManager::Instance().GetTextWithId(RewardData.BubbleDescLanguageId, ""));
    // A box with another show type gets no bubble.
    default: Hide();
  }
}

void AssetsBubblePopup::SetTargetPos(Engine::Vec2 position) {
  _bubble->SetClickPointPosition(position);
  // The layout has to follow the new point, as the contents stay the same.
  _bubble->UpdateAll();
}

void AssetsBubblePopup::OnClickClose() {
  _bubble->Release();
  Hide();
}

void AssetsBubblePopup::Describe(Engine::TypeBuilder<AssetsBubblePopup>& type) {
  type.Base<AssetsPopupBase>();
  type.Members<&AssetsBubblePopup::_bubble, &AssetsBubblePopup::OnClickClose>();
}

}  // namespace Home
