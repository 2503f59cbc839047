/*
 * Shows one task as plain texts and claims its reward at the press of a button. SetTask must come
 * first, since both Refresh and the button read the kept task.
 */
#include "events/treasure/BountyTreasureTaskView.h"

namespace Events {

using Player::TaskRewardState;

void BountyTreasureTaskView::SetTask(const PveTask& task) {
  // Only the address is kept, so the task has to outlive its use here.
  _task = &task;
  Refresh();
}

void BountyTreasureTaskView::Refresh() {
  const auto [done, needed] = _task->GetTaskProgress();
  const TaskRewardState state = _task->GetFreeReward().GetTaskRewardState();
  _idText->SetText(std::to_string(_task->GetTaskId()));
  _doneText->SetText(std::to_string(done));
  _neededText->SetText(std::to_string(needed));
  _rewardStateText->SetText(Engine::ValueTraits<TaskRewardState>::ToValue(state).AsText());
}

void BountyTreasureTaskView::ClaimButtonPressed() {
  const PveTaskReward& reward = _task->GetFreeReward();
  // Keeps a second press from claiming again once the state has changed.
  if (reward.GetTaskRewardState() != TaskRewardState::Available) return;
  reward.Claim();
  // The texts do not follow the task by themselves, so the new state has to be drawn.
  Refresh();
}

void BountyTreasureTaskView::Describe(Engine::TypeBuilder<BountyTreasureTaskView>& type) {
  using T = BountyTreasureTaskView;
  type.Members<&T::_idText, &T::_doneText, &T::_neededText, &T::_rewardStateText, &T::ClaimButtonPressed>();
}

}  // namespace Events
