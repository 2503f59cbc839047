#pragma once

#include "engine/base/Delegate.h"
#include "player/events/ActivityType.h"

namespace Events {

// What the cup and the flower festival show by themselves on the home page.
class LeaderboardFlow {
 public:
  static void Register();

  // The reward for having joined.
  static void ShowIntro(Player::ActivityType type, Engine::Action finished);
  // The final table, when the player has not looked at it for some levels.
  static void ShowResult(Player::ActivityType type, Engine::Action finished);
};

}  // namespace Events
