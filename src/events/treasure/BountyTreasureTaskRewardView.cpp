/*
 * Shows a stage's reward as open, locked or claimed, and answers taps on it. UpdateUi draws the
 * state, keeps the stage and binds the button; OnClickTip later decides from the kept stage
 * between the box bubble, a hint and no answer.
 */
#include "events/treasure/BountyTreasureTaskRewardView.h"

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/list/UiScrollView.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Player::TaskRewardState;

void BountyTreasureTaskRewardView::UpdateUi(const BountyTreasureCellMeta& stage) {
  // A copy, because the tap comes after this call and the reference may not last until then.
  _stage = stage;
  const bool isClaimed = stage.RewardState == TaskRewardState::Claimed;
  _taskRewardItemView->SetReward(stage.Reward);
  _taskRewardItemView->Owner()->SetActive(!isClaimed);
  _claimed->SetActive(isClaimed);
  _currentPlate->SetActive(stage.IsCurrent && !isClaimed);
  // The current stage is unavailable too while it is being filled, but it gets the plate instead
  // of the lock.
  _lock->SetActive(stage.RewardState == TaskRewardState::Unavailable && !stage.IsCurrent);
  _boxButton->Init(Bind(this, &BountyTreasureTaskRewardView::OnClickTip));
}

void BountyTreasureTaskRewardView::OnClickTip() {
  // A finger that scrolls the list over the button is not a tap.
  if (Framework::UiScrollView::IsDrag) return;
  if (_stage.RewardState == TaskRewardState::Available) {
    return Foundation::LogManager::LogFatal(
        "BountyTreasureTaskRewardView reward is Available: " + std::to_string(_stage.TaskId), nullptr,
        Foundation::LogModules::Activity, Foundation::FatalLevel::P2);
  }
  if (_stage.RewardState == TaskRewardState::Claimed) return;
  // Here the state is neither Available nor Claimed. A reward with a Head opens its bubble even in
  // the current stage; one without gives the hint, but only in other stages, so a tap on the
  // current stage then does nothing.
  if (_stage.Reward && _stage.Reward->Head) {
    ShowBox();
  } else if (!_stage.IsCurrent) {
    _textBubblePopup->Show(Remote::LanguageManager::Instance().GetTextWithId(
                               151118, "Collect more tiles to unlock the stage and get this reward!"),
                           Owner()->WorldPosition(), {});
  }
  // Runs after the bubble as well as after the hint, wherever the stage is not the current one.
  if (!_stage.IsCurrent) _lockAni->Play();
}

void BountyTreasureTaskRewardView::ShowBox() {
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetBubble;
  param.Reward = _stage.Reward;
  param.InputPosition = _taskRewardItemView->Owner()->WorldPosition();
  _boxBubblePopup->Show(param);
}

void BountyTreasureTaskRewardView::Describe(Engine::TypeBuilder<BountyTreasureTaskRewardView>& type) {
  using T = BountyTreasureTaskRewardView;
  type.Members<&T::_taskRewardItemView, &T::_currentPlate, &T::_lock, &T::_claimed, &T::_lockAni, &T::_boxButton,
               &T::_textBubblePopup, &T::_boxBubblePopup>();
}

}  // namespace Events
