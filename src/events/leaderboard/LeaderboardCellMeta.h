#pragma once

#include <optional>
#include <string>

#include "framework/list/BaseScrollCell.h"
#include "player/AssetEnum.h"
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

  // Prizes without a box of their own lie in the usual one.
  static int BoxOf(const Player::Reward2& reward) {
    return reward.Head ? reward.Head->AssetId : static_cast<int>(Player::AssetEnum::treasure_box);
  }
};

}  // namespace Events
