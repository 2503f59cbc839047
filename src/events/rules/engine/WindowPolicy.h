#pragma once

#include "player/events/ActivityState.h"

namespace Events {

// What happens to a joined window when it is over.
enum class WindowEnd {
  WaitsForClaims,  // it stays, expired, until no reward is left to claim
  WaitsForPlayer,  // it stays until the rules finish it
  AtOnce
};

// In what the events differ that run in the windows of the calendar.
struct WindowPolicy {
  Player::ActivityState OpensAs = Player::ActivityState::CanJoin;
  WindowEnd End = WindowEnd::WaitsForClaims;
  bool JoinsByWonLevel = true;
  bool IsRepeatable = false;    // a finished window may be joined again
  bool IsResumable = false;     // one that a wrong clock has ended goes on when the clock is right again
  bool TickNeedsLoopId = true;  // windows with an id of 0 or less end only when the player does something
};

}  // namespace Events
