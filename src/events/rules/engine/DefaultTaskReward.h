#pragma once

#include "player/events/ActivityState.h"
#include "player/events/ActivityType.h"
#include "player/events/IPveSystem.h"

namespace Events {

// The reward of a task that has one: to be claimed once the task is completed. Rewards of the same task share their
// state.
class DefaultTaskReward : public Player::ITaskReward {
 public:
  DefaultTaskReward(Player::ActivityType type, int taskId, std::optional<Player::Reward2> reward)
      : _type(type), _taskId(taskId), _reward(std::move(reward)) {}

  Player::TaskRewardState GetTaskRewardState() const;
  std::optional<Player::Reward2> GetTaskReward() const override { return _reward; }

 private:
  Player::ActivityType _type;
  int _taskId;
  std::optional<Player::Reward2> _reward;
};

}  // namespace Events
