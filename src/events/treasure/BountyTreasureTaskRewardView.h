#pragma once

#include "engine/motion/TweenComponent.h"
#include "events/track/TaskRewardItemView.h"
#include "events/treasure/BountyTreasureCellMeta.h"
#include "framework/list/CellButton.h"
#include "home/reward/AssetsBubblePopup.h"
#include "home/reward/TextBubblePopup.h"

namespace Events {

// The reward of a stage, which comes by itself on the home page. A tap says what is inside, or how to get it.
class BountyTreasureTaskRewardView : public Engine::Component {
 public:
  void UpdateUi(const BountyTreasureCellMeta& stage);

  static void Describe(Engine::TypeBuilder<BountyTreasureTaskRewardView>& type);

 private:
  void OnClickTip();
  void ShowBox();

  Engine::Ref<BountyTreasureTaskRewardItemView> _taskRewardItemView;
  Engine::Ref<Engine::Node> _currentPlate, _lock, _claimed;
  Engine::Ref<Engine::TweenComponent> _lockAni;
  Engine::Ref<Framework::CellButton> _boxButton;
  // The popup's.
  Engine::Ref<Home::TextBubblePopup> _textBubblePopup;
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;

  BountyTreasureCellMeta _stage;
};

}  // namespace Events
