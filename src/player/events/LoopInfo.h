#pragma once

#include <string>
#include <string_view>

#include "foundation/data/DateTime.h"

namespace Player {

// A window of the events' calendar, from its start up to, not including, its end.
struct LoopInfo {
  int Id = 0;
  Foundation::DateTime StartTime;
  Foundation::DateTime EndTime;

  // As records keep it: 3|2022/02/02-10-00-00_2022/02/05-10-00-00. Any other text throws.
  static LoopInfo FromPersistentString(std::string_view text);
  std::string GetPersistentString() const;

  bool IsTimeInLoop(const Foundation::DateTime& time) const { return StartTime <= time && time < EndTime; }

  bool operator==(const LoopInfo&) const = default;
};

}  // namespace Player
