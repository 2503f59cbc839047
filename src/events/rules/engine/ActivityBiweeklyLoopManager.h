#pragma once

#include "player/events/LoopInfo.h"

namespace Events {

// The calendar of the live events: cycles of 28 days in the device's local time, into which each event's windows are
// laid. Their numbers are the ids of their LoopInfo.
class ActivityBiweeklyLoopManager {
 public:
  static constexpr int LoopCycle = 28;  // days

  static Player::LoopInfo CurrentLoopInfo() { return GetLoopInfo(Foundation::DateTime::Now()); }
  static Player::LoopInfo GetLoopInfo(const Foundation::DateTime& time);
};

}  // namespace Events
