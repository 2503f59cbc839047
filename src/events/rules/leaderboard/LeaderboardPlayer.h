#pragma once

#include <optional>
#include <string>

namespace Events {

// One row of a table of ranks.
struct LeaderboardPlayer {
  std::optional<int> BotUserId;  // none: the player
  std::string Name;
  int CupCount = 0;

  bool IsCurrentUser() const { return !BotUserId; }
};

}  // namespace Events
