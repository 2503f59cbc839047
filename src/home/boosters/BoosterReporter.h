#pragma once

#include <optional>

#include "player/reward/Reward2.h"

namespace Home {

// Uses boosters up and reports them. What the winning streak brings is granted right before.
class BoosterReporter {
 public:
  void UseAndReport(const Player::Reward2& preGame, const std::optional<Player::Reward2>& winning) const;

 private:
  void ReportPreGameInfo(const Player::Reward2& reward) const;
  void ReportWinningStreakInfo(const Player::Reward2& reward) const;
};

}  // namespace Home
