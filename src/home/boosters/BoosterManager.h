#pragma once

#include "foundation/pattern/Singleton.h"
#include "game/core/record/ITileActionModel.h"
#include "home/boosters/BoosterReporter.h"

namespace Home {

// Brings the chosen boosters and those of the winning streak into the level that begins.
class BoosterManager : public Foundation::Singleton<BoosterManager> {
 public:
  // Uses them up. Answers the records that show their tiles' arrival.
  GameCore::ActionList DoIssueRewards();

  std::optional<Player::Reward2> GetWinningStreakReward() const;
  Player::Reward2 GetPreGameReward() const;

 private:
  BoosterReporter _reporter;
};

}  // namespace Home
