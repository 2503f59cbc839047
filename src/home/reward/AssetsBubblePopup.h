#pragma once

#include "home/reward/AssetsPopupBase.h"
#include "home/reward/RewardBubbleBodyView.h"

namespace Home {

// Says what is in a reward box, until the next tap. A screen has a template of it and shows a copy: PopupType
// AssetBubble, the box, and the tapped place as InputPosition.
class AssetsBubblePopup : public AssetsPopupBase {
 public:
  void Show(const AssetPopupParam& param) override;
  void SetTargetPos(Engine::Vec2 position);
  void OnClickClose();

  static void Describe(Engine::TypeBuilder<AssetsBubblePopup>& type);

 protected:
  int GetLimitMaxCount() const override { return 10; }

 private:
  Engine::Ref<RewardBubbleBodyView> _bubble;
};

}  // namespace Home
