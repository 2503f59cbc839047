#pragma once

#include "foundation/data/DateTime.h"

namespace Player {

// A window of the events' calendar.
struct LoopInfo {
  int Id = 0;
  Foundation::DateTime StartTime;
  Foundation::DateTime EndTime;

  bool operator==(const LoopInfo&) const = default;
};

}  // namespace Player
