#include "events/treasure/BountyTreasureTaskView.h"

namespace Events {

using Player::TaskRewardState;

void BountyTreasureTaskView::SetTask(const PveTask& task) {
  _task = &task;
  Refresh();
}

void BountyTreasureTaskView::Refresh() {
  const auto [done, needed] = _task->GetTaskProgress();
  const TaskRewardState state = _task->GetFreeReward().GetTaskRewardState();
  idText->SetText(std::to_string(_task->GetTaskId()));
  doneText->SetText(std::to_string(done));
  neededText->SetText(std::to_string(needed));
  rewardStateText->SetText(Engine::ValueTraits<TaskRewardState>::ToValue(state).AsText());
}

void BountyTreasureTaskView::ClaimButtonPressed() {
  const PveTaskReward& reward = _task->GetFreeReward();
  if (reward.GetTaskRewardState() != TaskRewardState::Available) return;
  reward.Claim();
  Refresh();
}

void BountyTreasureTaskView::Describe(Engine::TypeBuilder<BountyTreasureTaskView>& type) {
  using T = BountyTreasureTaskView;
  type.Members<&T::idText, &T::doneText, &T::neededText, &T::rewardStateText, &T::ClaimButtonPressed>();
}

}  // namespace Events
