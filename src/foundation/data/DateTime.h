#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

namespace Foundation {

// A length of time in steps of 100 nanoseconds.
struct TimeSpan {
  static constexpr int64_t PerMillisecond = 10'000;
  static constexpr int64_t PerSecond = 1'000 * PerMillisecond;
  static constexpr int64_t PerMinute = 60 * PerSecond;
  static constexpr int64_t PerHour = 60 * PerMinute;
  static constexpr int64_t PerDay = 24 * PerHour;

  int64_t Ticks = 0;

  static TimeSpan FromMilliseconds(int64_t count) { return {count * PerMillisecond}; }
  static TimeSpan FromSeconds(int64_t count) { return {count * PerSecond}; }
  static TimeSpan FromMinutes(int64_t count) { return {count * PerMinute}; }
  static TimeSpan FromHours(int64_t count) { return {count * PerHour}; }
  static TimeSpan FromDays(int64_t count) { return {count * PerDay}; }

  // Whole days, and what is left of them in whole hours, minutes and seconds.
  int Days() const { return static_cast<int>(Ticks / PerDay); }
  int Hours() const { return static_cast<int>(Ticks / PerHour % 24); }
  int Minutes() const { return static_cast<int>(Ticks / PerMinute % 60); }
  int Seconds() const { return static_cast<int>(Ticks / PerSecond % 60); }

  double TotalDays() const { return static_cast<double>(Ticks) / PerDay; }
  double TotalMinutes() const { return static_cast<double>(Ticks) / PerMinute; }
  double TotalSeconds() const { return static_cast<double>(Ticks) / PerSecond; }
  double TotalMilliseconds() const { return static_cast<double>(Ticks) / PerMillisecond; }

  TimeSpan operator+(TimeSpan other) const { return {Ticks + other.Ticks}; }
  TimeSpan operator-(TimeSpan other) const { return {Ticks - other.Ticks}; }
  TimeSpan operator-() const { return {-Ticks}; }
  auto operator<=>(const TimeSpan&) const = default;
};

enum class DateTimeKind { Unspecified, Utc, Local };

// A calendar date with its time of day, from the year 1 to 9999. Reckoning and comparing take the fields as they
// stand; only the conversions between local time and UTC look at the kind.
class DateTime {
 public:
  DateTime() = default;
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0,
           DateTimeKind kind = DateTimeKind::Unspecified);
  static DateTime FromTicks(int64_t ticks, DateTimeKind kind = DateTimeKind::Unspecified);

  static DateTime Now();  // local, from the device's clock
  static DateTime UtcNow();
  static DateTime Today() { return Now().Date(); }

  int64_t Ticks() const { return _ticks; }  // since the first day of the year 1
  DateTimeKind Kind() const { return _kind; }
  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const { return TimeOfDay().Hours(); }
  int Minute() const { return TimeOfDay().Minutes(); }
  int Second() const { return TimeOfDay().Seconds(); }
  int DayOfWeek() const;  // 0 is Sunday
  int DayOfYear() const;  // from 1
  DateTime Date() const { return FromTicks(_ticks - _ticks % TimeSpan::PerDay, _kind); }
  TimeSpan TimeOfDay() const { return {_ticks % TimeSpan::PerDay}; }

  DateTime AddDays(double days) const { return Add(days, TimeSpan::PerDay); }
  DateTime AddHours(double hours) const { return Add(hours, TimeSpan::PerHour); }
  DateTime AddMinutes(double minutes) const { return Add(minutes, TimeSpan::PerMinute); }
  DateTime AddSeconds(double seconds) const { return Add(seconds, TimeSpan::PerSecond); }
  DateTime AddMilliseconds(double milliseconds) const { return Add(milliseconds, TimeSpan::PerMillisecond); }
  DateTime operator+(TimeSpan span) const { return FromTicks(_ticks + span.Ticks, _kind); }
  DateTime operator-(TimeSpan span) const { return FromTicks(_ticks - span.Ticks, _kind); }
  TimeSpan operator-(const DateTime& other) const { return {_ticks - other._ticks}; }
  friend auto operator<=>(const DateTime& a, const DateTime& b) { return a._ticks <=> b._ticks; }
  friend bool operator==(const DateTime& a, const DateTime& b) { return a._ticks == b._ticks; }

  // An unspecified value is taken as local by ToUniversalTime and as UTC by ToLocalTime.
  DateTime ToUniversalTime() const;
  DateTime ToLocalTime() const;
  // Local time minus UTC at this moment; nothing for a UTC value.
  TimeSpan UtcOffset() const;

  // Patterns: yyyy MM dd HH mm ss fff and their short forms, h tt dddd ddd MMMM MMM z zz zzz, 'text', \c;
  // %x is the single letter x alone. English names, the same in every locale.
  std::string ToText(std::string_view pattern) const;
  // Reads a text that follows the pattern exactly.
  static bool TryParse(std::string_view text, std::string_view pattern, DateTime& value);

 private:
  // Rounded to whole milliseconds.
  DateTime Add(double count, int64_t unit) const;

  int64_t _ticks = 0;
  DateTimeKind _kind = DateTimeKind::Unspecified;
};

}  // namespace Foundation
