/*
 * Turns moments into stored text and back, and seconds or minutes that are left into short labels.
 * Stored text uses one pattern in both directions, so changing it would make moments already saved
 * unreadable. The labels use whole-number division, which drops the smaller rest.
 */
#include "player/TimeHelper.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "foundation/data/DateTimeUtils.h"

namespace Player {

using Foundation::DateTime;

namespace {
std::string TwoDigits(int number) { return (number < 10 ? "0" : "") + std::to_string(number); }
}  // namespace

std::string TimeHelper::DateTimeToString(const DateTime& dateTime) { return dateTime.ToText(DateTimePattern); }

DateTime TimeHelper::DateTimeFromString(std::string_view text) {
  DateTime dateTime;
  if (!DateTime::TryParse(text, DateTimePattern, dateTime)) {
    throw std::invalid_argument("not a date and time: " + std::string(text));
  }
  return dateTime;
}

int64_t TimeHelper::Now() { return Foundation::DateTimeUtils::Since1970(DateTime::UtcNow()); }

int TimeHelper::SecondsUntil(int64_t moment) {
  using Limits = std::numeric_limits<int>;
  // Subtracts in 64 bits and clamps before narrowing, so a moment too far off gives the largest
  // int instead of a wrapped number.
  return static_cast<int>(std::clamp<int64_t>(moment - Now(), Limits::min(), Limits::max()));
}

std::string TimeHelper::GetHourAndMinBySeconds(int seconds) {
  const int hours = std::min(seconds / 3600, 99);
  // For 7500 seconds: 2 hours, then 125 - 120 = 5 minutes, "02:05".
  return TwoDigits(hours) + ":" + TwoDigits(seconds / 60 - 60 * hours);
}

std::string TimeHelper::GetAssetTimeByMin(int minutes) {
  if (minutes < 60) return std::to_string(minutes) + "m";
  const std::string hours = std::to_string(minutes / 60) + "h";
  return minutes % 60 == 0 ? hours : hours + std::to_string(minutes % 60) + "m";
}

std::string TimeHelper::GetTimerStrForActivity(int seconds) {
  const int hours = seconds / 3600;
  // From a full day on minutes and seconds are dropped: 90000 seconds are 25 hours, "1d 1h".
  if (hours >= 24) return std::to_string(hours / 24) + "d " + std::to_string(hours % 24) + "h";
  return TwoDigits(hours) + ":" + TwoDigits(seconds / 60 % 60) + ":" + TwoDigits(seconds % 60);
}

}  // namespace Player
