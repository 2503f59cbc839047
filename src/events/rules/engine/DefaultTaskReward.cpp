/*
 * Derives the state of a task's reward from the event's record at each call, so nothing here needs
 * updating after a claim.
 */
#include "events/rules/engine/DefaultTaskReward.h"

#include "player/events/records/DefaultActivityRecord.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Player::TaskRewardState;

TaskRewardState DefaultTaskReward::GetTaskRewardState() const {
  const auto& record = Player::PersistHelper::Read<Player::DefaultActivityRecord>(_type);
  // Asked first, since a claimed task may still be stored as completed and would otherwise look
  // available again.
  if (record.LoadRewardClaimed(_taskId, 0)) return TaskRewardState::Claimed;
  const bool isCompleted = record.LoadTaskState(_taskId) == Player::TaskState::Completed;
  return isCompleted ? TaskRewardState::Available : TaskRewardState::Unavailable;
}

}  // namespace Events
