#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "player/reward/Reward2.h"

namespace Player {

// A reward of a live event's task.
class ITaskReward {
 public:
  virtual ~ITaskReward() = default;
  virtual std::optional<Reward2> GetTaskReward() const = 0;  // none where the table names none
};

// One stage of a live event that is a ladder of tasks.
class IPveTask {
 public:
  virtual ~IPveTask() = default;
  virtual int GetTaskId() const = 0;
  virtual std::pair<int, int> GetTaskProgress() const = 0;  // done, required
  virtual const ITaskReward& GetFreeReward() const = 0;
};

class IPveSystem {
 public:
  virtual ~IPveSystem() = default;
  virtual std::vector<const IPveTask*> GetAllTasks() const = 0;
  virtual const IPveTask* GetCurrentTask() const = 0;  // null when there are none
};

}  // namespace Player
