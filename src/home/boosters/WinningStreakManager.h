#pragma once

#include <optional>
#include <string>
#include <utility>

#include "foundation/pattern/Singleton.h"
#include "player/reward/Reward2.h"

namespace Home {

// Levels won in a row. While the streak lasts, each level begins with the boosters of its step.
class WinningStreakManager : public Foundation::Singleton<WinningStreakManager> {
 public:
  static constexpr int MaxWinningStreak = 3;

  bool Switch() const;                      // whether the player is far enough for it
  std::pair<int, int> GetProgress() const;  // the step and the last one; 0 and 0 before it begins
  std::string GetPrizeString() const;       // the reward text of the step; empty when it has none
  std::optional<Player::Reward2> GetReward() const;
};

}  // namespace Home
