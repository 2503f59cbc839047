/*
 * Ties a stage and its two rewards, which hold only what the table says, to the player's record,
 * which holds their states. A state is read from the record whenever it is asked for, so when
 * PveSystem puts another window's record in place, the same objects show that window.
 */
#include "events/rules/track/PveTask.h"

#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/track/PveSystem.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/TaskTrackRecord.h"

namespace Events {

using Player::PersistHelper;
using Player::TaskRewardState;
using Player::TaskState;
using Player::TaskTrackRecord;

TaskRewardState PveTaskReward::GetTaskRewardState() const {
  return PersistHelper::Read<TaskTrackRecord>(_type).LoadRewardState(_taskId, static_cast<int>(_rewardType));
}

bool PveTaskReward::Claim() const {
  return ActivityClaim::Claim(_type, _taskId, static_cast<int>(_rewardType), _reward);
}

PveTask::PveTask(PveSystem& rules, const Player::ConfigServerActivityPveRewardRawMeta& row)
    : _rules(rules),
      _taskId(row.TaskIndex),
      _requirement(row.Requirement),
      _freeReward(rules.GetInfo().GetType(), row.TaskIndex, PveRewardType::Free, row.GetRewardFree()),
      _iapReward(rules.GetInfo().GetType(), row.TaskIndex, PveRewardType::IAP, row.GetRewardIAP()) {}

TaskState PveTask::GetTaskState() const {
  return PersistHelper::Read<TaskTrackRecord>(_rules.GetInfo().GetType()).LoadTaskState(_taskId);
}

// Only an ongoing stage shows the items left over: with 7 items and a requirement of 20 it gives 7
// of 20, a stage not yet begun 0 of 20.
std::pair<int, int> PveTask::GetTaskProgress() const {
  switch (GetTaskState()) {
    case TaskState::Ongoing: return {_rules.GetLeftItemCount(), _requirement};
    case TaskState::Completed: return {_requirement, _requirement};
    default: return {0, _requirement};
  }
}

int PveTask::GetUnclaimedRewardCount() const {
  const auto isAvailable = [](const PveTaskReward& reward) {
    return reward.GetTaskReward() && reward.GetTaskRewardState() == TaskRewardState::Available;
  };
  // Adds two truth values, so the result is 0, 1 or 2.
  return isAvailable(_freeReward) + (isAvailable(_iapReward) && _rules.CanClaimIapReward());
}

bool PveTask::IsUnclaimedIn(const TaskTrackRecord& window) const {
  const auto isAvailable = [&](const PveTaskReward& reward) {
    const int id = static_cast<int>(reward.GetRewardType());
    return reward.GetTaskReward() && window.LoadRewardState(_taskId, id) == TaskRewardState::Available;
  };
  // Asks the given window itself about the purchase, since CanClaimIapReward knows nothing of
  // which window is meant.
  return isAvailable(_freeReward) || (window.IsPaid() && isAvailable(_iapReward));
}

void PveTask::CloseIfEmpty(const PveTaskReward& reward) const {
  // A stage not yet completed is left alone, and so is a reward with a prize, which can still be
  // claimed.
  if (reward.GetTaskRewardState() != TaskRewardState::Available || reward.GetTaskReward()) return;
  auto& record = PersistHelper::Edit<TaskTrackRecord>(_rules.GetInfo().GetType());
  record.RecordRewardState(_taskId, static_cast<int>(reward.GetRewardType()), TaskRewardState::Claimed);
}

}  // namespace Events
