#pragma once

#include <string>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "player/events/ActivityState.h"
#include "player/events/records/ActivityRecord.h"

namespace Player {

// A window that the player is done with.
struct ActivityFinishedInfo {
  int BiweeklyLoopCycle = 0;  // cycle of the calendar
  int LoopId = 0;
  std::string DateTimeString;  // the window's start

  bool operator==(const ActivityFinishedInfo&) const = default;

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BiweeklyLoopCycle);
    form(2, LoopId);
    form(3, DateTimeString);
  }
};

// A free value of a task.
struct ActivityTaskValue {
  int IntValue = 0;
  float FloatValue = 0;
  std::string StringValue;

  template <class Form>
  void StoredForm(Form& form) {
    form.Optional(1, IntValue);
    form.Optional(2, FloatValue);
    form.Optional(3, StringValue);
  }
};

// What an event with tasks and rewards remembers. Clear makes it ready for the next window; the finished ones stay.
class DefaultActivityRecord : public ActivityRecord {
 public:
  std::vector<ActivityFinishedInfo> FinishedInfos;
  Engine::OrderedMap<int, int> TaskStates;                            // by task id
  Engine::OrderedMap<int, ActivityTaskValue> TaskValues;              // by task id
  Engine::OrderedMap<int, std::vector<int>> RewardClaimed;            // by task id: the rewards' ids
  Engine::OrderedMap<int, Engine::OrderedMap<int, int>> RewardState;  // by task id and reward id

  TaskState LoadTaskState(int taskId) const;
  void RecordTaskState(int taskId, TaskState state) { TaskStates.Set(taskId, static_cast<int>(state)); }

  bool LoadRewardClaimed(int taskId, int rewardId) const;
  void RecordRewardClaimed(int taskId, int rewardId);

  TaskRewardState LoadRewardState(int taskId, int rewardId) const;
  void RecordRewardState(int taskId, int rewardId, TaskRewardState state);

  void Clear() override;

  template <class Form>
  void StoredForm(Form& form) {
    form(1, FinishedInfos);
    form(2, TaskStates);
    form(3, TaskValues);
    form(4, RewardClaimed);
    form(5, RewardState);
  }
};

}  // namespace Player
