/*
 * Works out which purchase window of a group is current or next, and how many purchases fall into
 * it. A refresh reads the purchase times, sets the window from the rules and then counts, in that
 * order, since the count needs both. CanBuy compares the clock with the window and count kept from
 * then.
 */
#include "player/product/TimeSwitch.h"

#include <algorithm>
#include <limits>

#include "engine/base/Invariant.h"

namespace Player {

using Foundation::TimeSpan;

namespace {

const Foundation::DateTime EndOfTime(9999, 12, 31, 23, 59, 59, 999);

// Compares the room left before adding, so the sum cannot run past EndOfTime.
Foundation::DateTime Later(const Foundation::DateTime& time, TimeSpan span) {
  return EndOfTime - time < span ? EndOfTime : time + span;
}

}  // namespace

TimeSwitch::TimeSwitch(Rules rules, std::function<std::vector<DateTime>()> readBuyTimes)
    : _rules(std::move(rules)), _readBuyTimes(std::move(readBuyTimes)) {
  TryRefreshSwitch();
}

void TimeSwitch::TryRefreshSwitch() {
  _buyTimes = _readBuyTimes();
  UpdateCurrentCanBuyDurationInfo();
  _durationBuyTimes = GetBuyTimesInDuration(_windowStart, _windowEnd);
}

// Counts from the times read at the last refresh and leaves the timer state as it was.
void TimeSwitch::UpdateCurrentCanBuyDurationInfo(const DateTime& start, const DateTime& end) {
  _windowStart = start;
  _windowEnd = end;
  _durationBuyTimes = GetBuyTimesInDuration(start, end);
}

TimeSpan TimeSwitch::Length() const {
  if (_rules.Duration > 0) return TimeSpan::FromHours(_rules.Duration);
  if (_rules.ResetCd > 0) return TimeSpan::FromDays(_rules.ResetCd);
  return TimeSpan::FromSeconds(std::numeric_limits<int32_t>::max());
}

void TimeSwitch::SetWindow(TimerStateEnum state, const DateTime& start) {
  // An endless window that began in the past gets its end measured from now, so each refresh
  // pushes it further away.
  const bool isEndless = _rules.Duration <= 0 && _rules.ResetCd <= 0;  // the end stays as far away as can be shown
  _timerState = state;
  _windowStart = start;
  _windowEnd = Later(isEndless ? std::max(start, DateTime::Now()) : start, Length());
}

void TimeSwitch::UpdateCurrentCanBuyDurationInfo() {
  const DateTime start = GetDateTime(_rules.StartTime);
  const DateTime now = DateTime::Now();
  if (now < start) {
    SetWindow(TimerStateEnum::CountDownToStart, start);
    return;
  }
  if (_rules.ResetCd <= 0) {
    SetWindow(TimerStateEnum::CountDownToEnd, start);
    // None stands both for a single window that is over and for one without a set Duration, as
    // neither has an end to count down to.
    if (now >= _windowEnd || _rules.Duration <= 0) _timerState = TimerStateEnum::None;
    return;
  }

  // The first window that is not over yet. A long one may still be open when the next ones begin.
  const double sinceFirstEnd = (now - start - Length()).TotalDays();
  // Counts the windows that are over. With ResetCd 7 and Duration 48, the first ends on day 2. On
  // day 8, 6 / 7 gives 0, plus 1 is 1: the window from day 7 is open. On day 10, 8 / 7 gives 1,
  // plus 1 is 2: the next starts on day 14.
  const int64_t over = sinceFirstEnd < 0 ? 0 : static_cast<int64_t>(sinceFirstEnd / _rules.ResetCd) + 1;
  const DateTime windowStart = Later(start, TimeSpan::FromDays(over * _rules.ResetCd));
  SetWindow(now < windowStart ? TimerStateEnum::CountDownToStart : TimerStateEnum::CountDownToEnd, windowStart);
}

bool TimeSwitch::TimeRestrictOk() const { return InDuration(_windowStart, _windowEnd, DateTime::Now()); }

int TimeSwitch::GetBuyTimesInDuration(const DateTime& start, const DateTime& end) const {
  return static_cast<int>(std::count_if(_buyTimes.begin(), _buyTimes.end(),
                                        [&](const DateTime& time) { return InDuration(start, end, time); }));
}

TimeSwitch::DateTime TimeSwitch::GetDateTime(std::string_view text) {
  // A day such as 20240101 is an integer too, but a positive one, so it goes on to the parser.
  if (const auto number = Engine::Invariant::ToInt(text); number && *number <= 0) return DateTime(2000, 1, 1);
  DateTime day;
  return DateTime::TryParse(text, "yyyyMMdd", day) ? day : EndOfTime;
}

bool TimeSwitch::InDuration(const DateTime& start, const DateTime& end, const DateTime& time) {
  return start < time && time <= end;
}

}  // namespace Player
