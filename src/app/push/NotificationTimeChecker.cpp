/*
 * Tells whether a time lies in the quiet hours, which are read from the settings once and then
 * kept.
 */
#include "app/push/NotificationTimeChecker.h"

#include "engine/base/Invariant.h"
#include "player/config/ClientConfig.h"

namespace App {

namespace {

// "22:00" -> 22.
std::optional<int> HourOf(const std::string& time) {
  return Engine::Invariant::ToInt(Engine::Invariant::Split(time, ':').front());
}

}  // namespace

NotificationTimeChecker::Hours NotificationTimeChecker::GetLimitedTime() {
  // Settings that cannot be read give the defaults of Hours and are not kept, so the next call
  // tries again.
  if (_startTime < 0) {
    const auto times = Player::ClientConfig::GameStringArrayValue("push_off_time", {"22:00", "8:00"});
    if (times.size() < 2) return {};
    const auto start = HourOf(times[0]);
    const auto end = HourOf(times[1]);
    if (!start || !end) return {};
    _startTime = *start;
    _endTime = *end;
  }
  return {_startTime, _endTime};
}

bool NotificationTimeChecker::IsInValidTime(const Foundation::DateTime& time) {
  const Hours quiet = GetLimitedTime();
  // Whole hours count: with 22 and 8, 21:59 and 9:00 are free while 22:00 and 8:59 are quiet. The
  // "or" fits a span across midnight.
  return time.Hour() <= quiet.End || time.Hour() >= quiet.Start;
}

}  // namespace App
