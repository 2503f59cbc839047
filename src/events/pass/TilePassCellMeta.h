#pragma once

#include <optional>

#include "events/rules/track/PveTaskReward.h"
#include "framework/list/BaseScrollCell.h"

namespace Events {

// What one reward of a stage shows.
enum class TilePassTaskRewardState {
  None = 0,
  Lock = 1,   // for buyers of the pass only
  Unmet = 2,  // the stage is not completed
  CanClaim = 3,
  Claimed = 4
};

// A reward of a stage, free or for buyers of the pass.
struct TilePassTaskRewardData {
  int TaskId = 0;
  PveRewardType TaskRewardId = PveRewardType::Free;
  std::optional<Player::Reward2> Reward2Data;
  TilePassTaskRewardState RewardState = TilePassTaskRewardState::None;
};

// A stage of the pass, as its popup shows it.
struct TilePassCellMeta : Framework::BaseScrollCellMeta {
  // Before the stages lie the two spaces, after them the third.
  static constexpr int TopType = -1;
  static constexpr int StartType = 0;
  static constexpr int StageType = 1;
  static constexpr int BottomType = -2;

  TilePassCellMeta() : BaseScrollCellMeta(StageType) {}

  int ShowIndex = 0;  // in the ladder, from 0
  TilePassTaskRewardData FreeTaskDate;
  TilePassTaskRewardData IapTaskDate;
  bool IsCurrent = false;
  int NowProcess = 0;  // keys
  int MaxProcess = 1;
};

}  // namespace Events
