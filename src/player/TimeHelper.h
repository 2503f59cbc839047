#pragma once

#include <string>
#include <string_view>

#include "foundation/data/DateTime.h"

namespace Player {

// Moments as the player's data keeps them, and texts of times that are left.
class TimeHelper {
 public:
  static constexpr std::string_view DateTimePattern = "yyyy/MM/dd-HH-mm-ss";

  static std::string DateTimeToString(const Foundation::DateTime& dateTime);
  static Foundation::DateTime DateTimeFromString(std::string_view text);  // throws on any other form

  // Moments that are reckoned with are seconds since 1970 UTC.
  static int64_t Now();
  static int SecondsUntil(int64_t moment);  // negative once it has passed

  static std::string GetHourAndMinBySeconds(int seconds);  // "02:05"
  static std::string GetAssetTimeByMin(int minutes);       // "45m", "2h", "2h5m"
  static std::string GetTimerStrForActivity(int seconds);  // "1d 1h", "23:59:59"
};

}  // namespace Player
