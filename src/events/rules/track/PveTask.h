#pragma once

#include "events/rules/track/PveTaskReward.h"
#include "player/config/ConfigServerActivityPveRewardRawMeta.h"

namespace Player {
class TaskTrackRecord;
}

namespace Events {

class PveSystem;

// One stage of a task track. It is completed with collected items.
class PveTask : public Player::IPveTask {
 public:
  PveTask(PveSystem& rules, const Player::ConfigServerActivityPveRewardRawMeta& row);

  int GetTaskId() const override { return _taskId; }
  int GetRequirement() const { return _requirement; }
  Player::TaskState GetTaskState() const;
  std::pair<int, int> GetTaskProgress() const override;

  const PveTaskReward& GetFreeReward() const override { return _freeReward; }
  const PveTaskReward& GetIAPReward() const { return _iapReward; }  // only for who has bought it
  int GetUnclaimedRewardCount() const;
  bool IsUnclaimedIn(const Player::TaskTrackRecord& window) const;  // a reward of it
  // So that nothing waits in the present window when a later table gives the stage a prize that it lacks now.
  void CloseIfEmpty(const PveTaskReward& reward) const;

 private:
  PveSystem& _rules;
  int _taskId;
  int _requirement;
  PveTaskReward _freeReward;
  PveTaskReward _iapReward;
};

}  // namespace Events
