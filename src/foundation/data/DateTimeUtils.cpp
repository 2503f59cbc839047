/*
 * Converts dates between their fields, counts of time and short texts, without any state. The
 * conversions measure from UnixEpoch() and differ in whether they shift to UTC first and in
 * whether they cut or round a remainder, so two of them can give different numbers for one value.
 * The interval functions bring their arguments down to milliseconds and divide by the unit.
 */
#include "foundation/data/DateTimeUtils.h"

#include <cmath>
#include <stdexcept>

#include "engine/base/Clock.h"

namespace Foundation {

namespace {

// Pads but never cuts: 5 gives "05", 100 gives "100". SecToTime passes no negative number, as it
// answers those early.
std::string TwoDigits(int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

}  // namespace

int64_t DateTimeUtils::GetUtcTimestamp() { return Engine::Clock::Current().UtcMilliseconds(); }

int64_t DateTimeUtils::DateTimeToUnixMs(const DateTime& dateTime) {
  if (dateTime < UnixEpoch()) throw std::invalid_argument("dateTime: DateTime value may not be before the epoch");
  // Integer division drops what is below a millisecond: 1.9 ms gives 1, where
  // ConvertDataTimeToLong rounds to 2.
  return (dateTime - UnixEpoch()).Ticks / TimeSpan::PerMillisecond;
}

DateTime DateTimeUtils::UnixMsToDateTime(int64_t milliseconds) {
  return UnixEpoch() + TimeSpan::FromMilliseconds(milliseconds);
}

std::string DateTimeUtils::YmdDateTimeToString(const DateTime& dateTime) { return dateTime.ToText("yyyyMMdd"); }

DateTime DateTimeUtils::YmdStringToDateTime(std::string_view text) {
  DateTime value;
  if (!DateTime::TryParse(text, "yyyyMMdd", value)) {
    throw std::invalid_argument("'" + std::string(text) + "' is no date of the form yyyyMMdd");
  }
  return value;
}

DateTime DateTimeUtils::ToStartOfDay(const DateTime& dateTime) {
  return {dateTime.Year(), dateTime.Month(), dateTime.Day()};
}

DateTime DateTimeUtils::ToJustBeforeEndOfDay(const DateTime& dateTime) {
  return {dateTime.Year(), dateTime.Month(), dateTime.Day(), 23, 59, 59};
}

int64_t DateTimeUtils::Since1970(const DateTime& dateTime) {
  // Cut toward zero, so 1.5 seconds before 1970 gives -1.
  return (dateTime.ToUniversalTime() - UnixEpoch()).Ticks / TimeSpan::PerSecond;
}

int64_t DateTimeUtils::ConvertDataTimeToLong(const DateTime& dateTime) {
  return std::llrint((dateTime - UnixEpoch()).TotalMilliseconds());
}

int64_t DateTimeUtils::GetUtcNowTimeStamp() { return ConvertDataTimeToLong(DateTime::UtcNow()); }
int64_t DateTimeUtils::GetCurrentTimestamp() { return ConvertDataTimeToLong(DateTime::Now()); }

DateTime DateTimeUtils::ConvertLongToDateTime(int64_t milliseconds) {
  // The ticks stay the same. Marking them Utc makes Since1970 take the value without a shift.
  return DateTime::FromTicks(UnixMsToDateTime(milliseconds).Ticks(), DateTimeKind::Utc);
}

DateTime DateTimeUtils::ConvertUtcLongToDateTime(int64_t milliseconds) {
  return ConvertLongToDateTime(milliseconds).ToLocalTime();
}

int DateTimeUtils::GetWeekOfYear(const DateTime& dateTime) {
  const int firstWeekday = DateTime(dateTime.Year(), 1, 1).DayOfWeek();
  // The weekday of January 1 fills up the first week. In 2024 it is a Monday, 1: January 6 gives
  // (5 + 1) / 7 + 1 = 1, and Sunday, January 7, gives (6 + 1) / 7 + 1 = 2.
  return (dateTime.DayOfYear() - 1 + firstWeekday) / 7 + 1;
}

int64_t DateTimeUtils::GetUnit(TimeUnit unit) {
  switch (unit) {
    case TimeUnit::Second: return 1'000;
    case TimeUnit::Minute: return OneMinute;
    case TimeUnit::Hour: return OneHour;
    case TimeUnit::Day: return OneDay;
  }
  // Reached only by a value outside the enumeration; 1 keeps the division in TimeInterval defined.
  return 1;
}

int32_t DateTimeUtils::TimeInterval(int64_t min, int64_t max, TimeUnit unit) {
  // The quotient has to fit 32 bits, which in seconds is about 68 years.
  return static_cast<int32_t>((max - min) / GetUnit(unit));
}

int32_t DateTimeUtils::TimeInterval(const DateTime& min, const DateTime& max, TimeUnit unit) {
  return TimeInterval(ConvertDataTimeToLong(min), ConvertDataTimeToLong(max), unit);
}

int32_t DateTimeUtils::TimeInterval(int64_t min, TimeUnit unit) { return TimeInterval(min, GetUtcTimestamp(), unit); }

std::string DateTimeUtils::SecToTime(int32_t seconds) {
  if (seconds <= 0) return "00:00";
  const int hours = seconds / 3'600;
  // 3725 seconds are 62 minutes, 62 % 60 = 2, and 5 seconds: "01:02:05".
  const std::string rest = TwoDigits(seconds / 60 % 60) + ":" + TwoDigits(seconds % 60);
  return hours == 0 ? rest : TwoDigits(hours) + ":" + rest;
}

// The Z is literal text and converts nothing, so the caller has to pass a value in UTC.
std::string DateTimeUtils::ToEsString(const DateTime& dateTime) { return dateTime.ToText("yyyy-MM-dd'T'HH:mm:ss'Z'"); }

}  // namespace Foundation
