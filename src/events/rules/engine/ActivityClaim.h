#pragma once

#include "player/events/ActivityType.h"
#include "player/reward/Reward2.h"

namespace Events {

// How the screens of all events hand out rewards.
class ActivityClaim {
 public:
  // Grants the reward and marks it claimed, both or neither: where the grant fails the reward stays open.
  static bool Claim(Player::ActivityType type, int taskId, int rewardId, const std::optional<Player::Reward2>& reward);
};

}  // namespace Events
