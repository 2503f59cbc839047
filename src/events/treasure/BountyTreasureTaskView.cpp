#include "events/treasure/BountyTreasureTaskView.h"

#include "events/rules/engine/ActivityClaim.h"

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
  ActivityClaim::Claim(Player::ActivityType::BountyTreasure, _task->GetTaskId(),
                       static_cast<int>(reward.GetRewardType()), reward.GetTaskReward());
  Refresh();
}

void BountyTreasureTaskView::Describe(Engine::TypeBuilder<BountyTreasureTaskView>& type) {
  type.Member("idText", &BountyTreasureTaskView::idText);
  type.Member("doneText", &BountyTreasureTaskView::doneText);
  type.Member("neededText", &BountyTreasureTaskView::neededText);
  type.Member("rewardStateText", &BountyTreasureTaskView::rewardStateText);
  type.Method("ClaimButtonPressed", &BountyTreasureTaskView::ClaimButtonPressed);
}

}  // namespace Events
