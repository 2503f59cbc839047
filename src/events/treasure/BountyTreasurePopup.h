#pragma once

#include "events/entrance/ActivityTimerView.h"
#include "events/treasure/BountyTreasureCellView.h"
#include "events/treasure/BountyTreasureProgressView.h"
#include "framework/list/IAPScrollView.h"
#include "framework/popup/PopupBaseV2.h"

namespace Events {

// The stages of a treasure hunt as a ladder: the first one at its foot, the current one in the middle of the window.
class BountyTreasurePopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<BountyTreasurePopup>& type);

 protected:
  void WillAppear() override;
  void WillDisappear() override;
  Engine::Vec2 GetContentScale() const override;  // short screens have it smaller

 private:
  void ShowStages();
  void CloseButtonPressed();

  Player::ActivityType _activityType = Player::ActivityType::Unknown;
  Engine::Ref<Framework::IAPScrollView> _scrollView;
  Engine::Ref<ActivityTimerView> _timerView;
  Engine::Ref<BountyTreasureProgressView> _progressView;
  Engine::Ref<Home::TextBubblePopup> _textBubblePopup;
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;
  float _height = 0;  // of the screen that it was drawn for
};

}  // namespace Events
