#pragma once

#include <string>

namespace Foundation {

// Settings keys of the launch and login-day counters.
struct QVFConstants {
  static constexpr const char* KeyColdLaunchCount = "SessionKeyColdLaunchCount";
  static constexpr const char* KeyTotalLoginDayCount = "SessionKeyTotalLoginDayCount";
  static std::string KeyAppFocusCountToday();  // a key of its own for each local day
};

}  // namespace Foundation
