#pragma once

namespace GameView {

// When a passed level offers a gift for a watched advert.
class LevelPassBonus {
 public:
  // Whether it is the turn of the level just won: from a first level on, then every few levels.
  static bool AwardRewardIntervalMatch();
};

}  // namespace GameView
