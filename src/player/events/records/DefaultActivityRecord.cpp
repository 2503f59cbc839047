/*
 * Reads and writes the progress of an event's tasks and rewards in maps keyed by task id. States
 * are kept as plain ints and read back through EnumHelper, so a missing entry or an unknown number
 * gives the enum's zero value.
 */
#include "player/events/records/DefaultActivityRecord.h"

#include <algorithm>

#include "player/events/EnumHelper.h"

namespace Player {

TaskState DefaultActivityRecord::LoadTaskState(int taskId) const {
  return EnumHelper::GetEnumFromInt<TaskState>(TaskStates.GetOr(taskId, 0));
}

bool DefaultActivityRecord::LoadRewardClaimed(int taskId, int rewardId) const {
  const auto* claimed = RewardClaimed.Find(taskId);
  return claimed && std::ranges::find(*claimed, rewardId) != claimed->end();
}

void DefaultActivityRecord::RecordRewardClaimed(int taskId, int rewardId) {
  // Adds the id only if it is absent, so claiming reward 2 twice leaves one entry. RewardState is
  // not touched.
  if (!LoadRewardClaimed(taskId, rewardId)) RewardClaimed[taskId].push_back(rewardId);
}

TaskRewardState DefaultActivityRecord::LoadRewardState(int taskId, int rewardId) const {
  const auto* states = RewardState.Find(taskId);
  return EnumHelper::GetEnumFromInt<TaskRewardState>(states ? states->GetOr(rewardId, 0) : 0);
}

void DefaultActivityRecord::RecordRewardState(int taskId, int rewardId, TaskRewardState state) {
  RewardState[taskId].Set(rewardId, static_cast<int>(state));
}

void DefaultActivityRecord::Clear() {
  ActivityRecord::Clear();
  TaskStates.Clear();
  TaskValues.Clear();
  RewardClaimed.Clear();
  RewardState.Clear();
}

}  // namespace Player
