#pragma once

#include "app/debug/DebugPanel.h"
#include "home/reward/AssetPopupParam.h"

namespace Home {

// The developers' panel that shows any reward in each way. Each has a row for the reward's text.
class CommonRewardPopupDebugView : public App::DebugPanel {
 public:
  static void Describe(Engine::TypeBuilder<CommonRewardPopupDebugView>& type);

 private:
  AssetPopupParam Read(const char* row, AssetsPopupType type) const;
  void Push(const char* row, AssetsPopupType type);

  void OnclickPopupAsset() { Push("Asset", AssetsPopupType::OneAsset); }
  void OnclickPopupAssets() { Push("Assets", AssetsPopupType::MultiAssets); }
  void OnClickPopupBox() { Push("Box", AssetsPopupType::RewardBox); }
  void OnClickPopupTip() { Push("Tip", AssetsPopupType::AssetTip); }
  void OnClickPopupBubble();
  void OnClickPopupReward();  // grants it as well
};

}  // namespace Home
