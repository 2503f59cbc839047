#pragma once

#include <optional>

#include "framework/list/BaseScrollCell.h"
#include "player/events/ActivityState.h"
#include "player/reward/Reward2.h"

namespace Events {

// A stage of the treasure hunt, as its popup shows it.
struct BountyTreasureCellMeta : Framework::BaseScrollCellMeta {
  BountyTreasureCellMeta() : BaseScrollCellMeta(0) {}

  int ShowIndex = 0;  // in the ladder, from 0
  int TaskId = 0;
  std::optional<Player::Reward2> Reward;
  Player::TaskRewardState RewardState = Player::TaskRewardState::Unavailable;
  bool IsCurrent = false;
  bool IsEnd = false;  // the last one
};

}  // namespace Events
