#pragma once

#include "player/events/ActivityState.h"
#include "player/events/ActivityType.h"
#include "player/events/IPveSystem.h"

namespace Events {

// By these "claim_reward" tells the rewards of a stage apart.
enum class PveRewardType { Free = 1, IAP = 2 };

class PveTaskReward : public Player::ITaskReward {
 public:
  PveTaskReward(Player::ActivityType type, int taskId, PveRewardType rewardType, std::optional<Player::Reward2> reward)
      : _type(type), _taskId(taskId), _rewardType(rewardType), _reward(std::move(reward)) {}

  PveRewardType GetRewardType() const { return _rewardType; }
  Player::TaskRewardState GetTaskRewardState() const;  // of a paid one as if it had been bought
  std::optional<Player::Reward2> GetTaskReward() const override { return _reward; }
  bool Claim() const;  // as ActivityClaim does

 private:
  Player::ActivityType _type;
  int _taskId;
  PveRewardType _rewardType;
  std::optional<Player::Reward2> _reward;
};

}  // namespace Events
