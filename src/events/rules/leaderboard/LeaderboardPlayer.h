#pragma once

#include <string>

namespace Events {

// One row of a table of ranks.
struct LeaderboardPlayer {
  int BotUserId = 0;  // 0 is the player
  std::string Name;
  int CupCount = 0;

  bool IsCurrentUser() const { return BotUserId == 0; }
};

}  // namespace Events
