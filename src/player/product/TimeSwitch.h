#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/data/DateTime.h"

namespace Player {

enum class TimerStateEnum { None = 0, CountDownToEnd = 1, CountDownToStart = 2 };

// The purchase windows of a product group, in the device's local time: one from a start day on, or one again and
// again. Windows and counts stay as they were at the last refresh.
class TimeSwitch {
 public:
  using DateTime = Foundation::DateTime;

  struct Rules {
    std::string StartTime;  // yyyyMMdd, or an integer up to 0 for long ago
    int Duration = 0;       // hours that a window stays open; 0 or less: until the next one, or without end
    int DurationCount = 0;  // purchases within one window; 0 or less: no limit
    int ResetCd = 0;        // days from one window to the next; 0 or less: a single window
  };

  // readBuyTimes: the moments at which products of the group were bought.
  TimeSwitch(Rules rules, std::function<std::vector<DateTime>()> readBuyTimes);

  // Finds the present or next window and counts its purchases. Call it after a purchase and when a window
  // begins or ends.
  void TryRefreshSwitch();

  // Another window until the next refresh, with its own count of purchases.
  void UpdateCurrentCanBuyDurationInfo(const DateTime& start, const DateTime& end);

  bool CanBuy() const { return TimeRestrictOk() && BuyTimesRestrictOk(); }
  bool TimeRestrictOk() const;
  bool BuyTimesRestrictOk() const { return _rules.DurationCount <= 0 || _durationBuyTimes < _rules.DurationCount; }

  TimerStateEnum TimerState() const { return _timerState; }
  const DateTime& CanBuyDurationStartDateTime() const { return _windowStart; }
  const DateTime& CanBuyDurationEndDateTime() const { return _windowEnd; }

  int GetBuyTimesInDuration(const DateTime& start, const DateTime& end) const;

  // A text that is no day is the end of time, so that its group never opens.
  static DateTime GetDateTime(std::string_view text);
  // The start itself lies outside, the end inside.
  static bool InDuration(const DateTime& start, const DateTime& end, const DateTime& time);

 private:
  void UpdateCurrentCanBuyDurationInfo();
  Foundation::TimeSpan Length() const;
  void SetWindow(TimerStateEnum state, const DateTime& start);

  Rules _rules;
  std::function<std::vector<DateTime>()> _readBuyTimes;
  std::vector<DateTime> _buyTimes;
  TimerStateEnum _timerState = TimerStateEnum::None;
  DateTime _windowStart, _windowEnd;
  int _durationBuyTimes = 0;
};

}  // namespace Player
