/*
 * Turns the text of one row into a reward and shows it in the way that belongs to the pressed
 * button. The buttons for popups go through ShowOnStack, which pushes an AssetsPopup on the popup
 * stack. The bubble takes the same parameters from Read but hands them to the tip view, and
 * nothing happens where there is none.
 */
#include "home/reward/CommonRewardPopupDebugView.h"

#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsTipView.h"
#include "player/Ferrule.h"
#include "player/reward/RewardHelper.h"

namespace Home {

AssetPopupParam CommonRewardPopupDebugView::Read(const char* row, AssetsPopupType type) const {
  AssetPopupParam param;
  param.PopupType = type;
  param.Reward = Player::RewardHelper::ParseReward(Text(row));
  return param;
}

void CommonRewardPopupDebugView::ShowOnStack(const char* row, AssetsPopupType type) {
  auto param = std::make_shared<AssetPopupParam>(Read(row, type));
  // Only the box is given a place to start its flight from; the other kinds get a default one.
  param->InputPosition = type == AssetsPopupType::RewardBox ? Engine::Vec2{2, 5} : Engine::Vec2();
  Framework::PopupManager::Instance().Push<AssetsPopup>(param);
}

void CommonRewardPopupDebugView::OnClickPopupBubble() {
  if (auto* tip = AssetsTipView::TryGetAssetsTip()) tip->TryShowAssets(Read("Bubble", AssetsPopupType::AssetBubble));
}

void CommonRewardPopupDebugView::OnClickPopupReward() {
  ShowOnStack("Reward", AssetsPopupType::AutoMatch);
  // The action gets the same text that was shown, so what is granted matches the popup above.
  Player::Ferrule::DoAction("gain_reward", Text("Reward"));
}

void CommonRewardPopupDebugView::Describe(Engine::TypeBuilder<CommonRewardPopupDebugView>& type) {
  using T = CommonRewardPopupDebugView;
  type.Base<DebugPanel>();
  type.Members<&T::OnclickPopupAsset, &T::OnclickPopupAssets, &T::OnClickPopupBox, &T::OnClickPopupTip,
               &T::OnClickPopupBubble, &T::OnClickPopupReward>();
}

}  // namespace Home
