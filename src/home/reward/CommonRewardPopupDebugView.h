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
  void ShowOnStack(const char* row, AssetsPopupType type);

  void OnclickPopupAsset() { ShowOnStack("Asset", AssetsPopupType::OneAsset); }
  void OnclickPopupAssets() { ShowOnStack("Assets", AssetsPopupType::MultiAssets); }
  void OnClickPopupBox() { ShowOnStack("Box", AssetsPopupType::RewardBox); }
  void OnClickPopupTip() { ShowOnStack("Tip", AssetsPopupType::AssetTip); }
  void OnClickPopupBubble();
  void OnClickPopupReward();  // grants it as well
};

}  // namespace Home
