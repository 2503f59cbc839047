#include "home/reward/AssetsBubblePopup.h"

#include "remote/config/LanguageManager.h"

namespace Home {

using Player::BoxBubbleShowType;

void AssetsBubblePopup::Show(const AssetPopupParam& param) {
  Begin(param);
  if (!TryGetShowData()) return;
  bubble->SetClickPointPosition(Param.InputPosition);
  bubble->Release();
  switch (RewardData.BubbleShowType) {
    case BoxBubbleShowType::BubbleNoText: return bubble->SetReward(RewardData, *rewardItem);
    case BoxBubbleShowType::BubbleWithText:
      return bubble->SetRewardAndText(
          RewardData, *rewardItem,
          Remote::LanguageManager::Instance().GetTextWithId(RewardData.BubbleDescLanguageId, ""));
    default: Hide();
  }
}

void AssetsBubblePopup::SetTargetPos(Engine::Vec2 position) {
  bubble->SetClickPointPosition(position);
  bubble->UpdateAll();
}

void AssetsBubblePopup::OnClickClose() {
  bubble->Release();
  Hide();
}

void AssetsBubblePopup::Describe(Engine::TypeBuilder<AssetsBubblePopup>& type) {
  type.Base<AssetsPopupBase>();
  type.Members<&AssetsBubblePopup::bubble, &AssetsBubblePopup::OnClickClose>();
}

}  // namespace Home
