#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "foundation/data/DateTime.h"

namespace Foundation {

enum class TimeUnit { Second = 0, Minute = 1, Hour = 2, Day = 3 };

// Date-times to and from counts since 1970, day boundaries, intervals in whole units, short texts.
class DateTimeUtils {
 public:
  static constexpr int64_t OneDay = 86'400'000;  // milliseconds
  static constexpr int64_t OneHour = 3'600'000;
  static constexpr int64_t OneMinute = 60'000;
  static DateTime UnixEpoch() { return {1970, 1, 1}; }

  static int64_t GetUtcTimestamp();                           // milliseconds since 1970 UTC
  static int64_t DateTimeToUnixMs(const DateTime& dateTime);  // throws before 1970
  static DateTime UnixMsToDateTime(int64_t milliseconds);

  static std::string YmdDateTimeToString(const DateTime& dateTime);  // "20240305"
  static DateTime YmdStringToDateTime(std::string_view text);        // throws on any other form

  static DateTime ToStartOfDay(const DateTime& dateTime);
  static DateTime ToJustBeforeEndOfDay(const DateTime& dateTime);  // 23:59:59

  // Whole seconds to the value in UTC; only a value of kind Utc is not taken as local time.
  static int64_t Since1970(const DateTime& dateTime);
  static DateTime GetCurrentDateTime() { return DateTime::Now(); }

  // Milliseconds from 1970 to the fields as they stand.
  static int64_t ConvertDataTimeToLong(const DateTime& dateTime);
  static int64_t GetUtcNowTimeStamp();
  static int64_t GetCurrentTimestamp();                            // of the local wall clock, not of UTC
  static DateTime ConvertLongToDateTime(int64_t milliseconds);     // UTC
  static DateTime ConvertUtcLongToDateTime(int64_t milliseconds);  // local

  static int GetWeekOfYear(const DateTime& dateTime);  // week 1 has January 1; weeks begin on Sunday

  static int64_t GetUnit(TimeUnit unit);  // milliseconds
  // Whole units from min to max, cut toward zero.
  static int32_t TimeInterval(int64_t min, int64_t max, TimeUnit unit);
  static int32_t TimeInterval(const DateTime& min, const DateTime& max, TimeUnit unit);
  static int32_t TimeInterval(int64_t min, TimeUnit unit);  // until now

  static std::string SecToTime(int32_t seconds);            // "01:05", "02:00:00"
  static std::string ToEsString(const DateTime& dateTime);  // "2024-03-05T08:00:00Z", the fields as they stand
};

}  // namespace Foundation
