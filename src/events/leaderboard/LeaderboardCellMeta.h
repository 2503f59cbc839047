#pragma once

#include <optional>
#include <string>

#include "framework/list/BaseScrollCell.h"
#include "player/reward/Reward2.h"

namespace Events {

// A row of a table of ranks, as it is shown.
struct LeaderboardCellMeta : Framework::BaseScrollCellMeta {
  static constexpr int TopType = -1;  // spaces before and after the rows
  static constexpr int OtherPlayerType = 0;
  static constexpr int OwnType = 1;
  static constexpr int BottomType = -2;

  using BaseScrollCellMeta::BaseScrollCellMeta;

  int Place = 0;  // from 1
  std::string Name;
  int Count = 0;
  std::optional<Player::Reward2> Reward;  // of the place
};

}  // namespace Events
