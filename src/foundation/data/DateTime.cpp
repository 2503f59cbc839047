/*
 * Reckons dates as a single count of 100-nanosecond ticks since the start of the year 1, and
 * derives the calendar fields from it through std::chrono when asked. Results of arithmetic and
 * conversions pass through FromTicks, which keeps the count within the years 1 to 9999. The
 * device's clock supplies the present time and the local offsets. Formatting and parsing share one
 * splitter that cuts a pattern into elements; the one appends text for each, the other consumes
 * text and builds a date only at the end.
 */
#include "foundation/data/DateTime.h"

#include <array>
#include <chrono>
#include <cmath>
#include <optional>
#include <stdexcept>

#include "engine/base/Clock.h"

namespace Foundation {

namespace {

constexpr int64_t DaysBefore1970 = 719'162;
constexpr int64_t TicksBefore1970 = DaysBefore1970 * TimeSpan::PerDay;
constexpr int64_t MostTicks = 3'652'059 * TimeSpan::PerDay;  // the end of the year 9999

constexpr std::array Months = {"January", "February", "March",     "April",   "May",      "June",
                               "July",    "August",   "September", "October", "November", "December"};
constexpr std::array Days = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};

std::chrono::sys_days DaysOf(int64_t ticks) {
  // Ticks are never negative in a DateTime, so the division drops the time of day. Tick 0 gives
  // day -719162, the first of January of the year 1.
  return std::chrono::sys_days(std::chrono::days(ticks / TimeSpan::PerDay - DaysBefore1970));
}

std::chrono::year_month_day FieldsOf(int64_t ticks) { return DaysOf(ticks); }

int64_t SecondsSince1970(int64_t ticks) {
  const int64_t since = ticks - TicksBefore1970;
  // Division rounds toward zero, so times before 1970 need one second less: one tick before it
  // gives 0 - 1 = -1.
  return since / TimeSpan::PerSecond - (since % TimeSpan::PerSecond < 0);
}

// The offset of a local time. An hour that occurs twice counts as the later one east of Greenwich, as the earlier one
// west of it.
TimeSpan OffsetOfLocal(int64_t ticks) {
  const Engine::Clock& clock = Engine::Clock::Current();
  const int64_t seconds = SecondsSince1970(ticks);
  // The local time is first looked up as if it were UTC, and that offset leads to a better moment
  // for the second lookup. Say a zone goes from +2 to +1 hours at 01:00 UTC: 02:30 first finds +1,
  // then asks at 01:30 UTC and gets +1 again.
  const int first = clock.LocalOffsetSeconds(seconds);
  return TimeSpan::FromSeconds(clock.LocalOffsetSeconds(seconds - first));
}

// Width is a minimum, nothing is cut: 7 becomes "07" at width 2, and 12 stays "12" at width 1.
std::string Padded(int value, size_t width) {
  std::string text = std::to_string(value);
  return text.size() < width ? std::string(width - text.size(), '0') + text : text;
}

// Three letters in a pattern stand for as many of a name, more for all of it.
std::string NameWith(size_t letters, const std::string& name) { return letters > 3 ? name : name.substr(0, 3); }

// One element of a pattern: a run of one letter, or a literal.
struct Token {
  char Letter = 0;  // 0: a literal
  size_t Count = 0;
  std::string Literal;
};

// Removes the element it returns from the front of the pattern, which must not be empty. A single
// % or backslash at the very end is a literal, as no character follows it.
Token NextToken(std::string_view& pattern) {
  const char first = pattern[0];
  if (first == '\'' || first == '"') {
    const size_t end = pattern.find(first, 1);
    if (end == std::string_view::npos) throw std::invalid_argument("A quote is left open in a date pattern");
    Token token{0, 0, std::string(pattern.substr(1, end - 1))};
    pattern.remove_prefix(end + 1);
    return token;
  }
  if (first == '%' && pattern.size() > 1) {
    pattern.remove_prefix(1);
    Token token{pattern[0], 1, {}};
    pattern.remove_prefix(1);
    return token;
  }
  if (first == '\\' && pattern.size() > 1) {
    Token token{0, 0, std::string(1, pattern[1])};
    pattern.remove_prefix(2);
    return token;
  }
  if (std::string_view("yMdHhmsftz").find(first) == std::string_view::npos) {
    pattern.remove_prefix(1);
    return {0, 0, std::string(1, first)};
  }
  // A run that reaches the end of the pattern yields npos, which is brought down to the length.
  const size_t end = std::min(pattern.find_first_not_of(first), pattern.size());
  pattern.remove_prefix(end);
  return {first, end, {}};
}

std::string OffsetText(TimeSpan offset, size_t count) {
  // The sign is split off first, or both parts would be negative: -210 minutes become "-03:30"
  // with three letters, "-03" with two and "-3" with one.
  const int minutes = static_cast<int>(std::abs(offset.Ticks) / TimeSpan::PerMinute);
  std::string text = (offset.Ticks < 0 ? "-" : "+") + Padded(minutes / 60, count > 1 ? 2 : 1);
  if (count > 2) text += ":" + Padded(minutes % 60, 2);
  return text;
}

// Leaves the text untouched on a mismatch, so that callers can try one alternative after another.
bool TakeText(std::string_view& text, std::string_view expected) {
  if (!text.starts_with(expected)) return false;
  text.remove_prefix(expected.size());
  return true;
}

// Takes as many digits as it can up to most. With fewer than the fewest, nothing is consumed.
std::optional<int> TakeNumber(std::string_view& text, size_t fewest, size_t most) {
  int value = 0;
  size_t count = 0;
  for (; count < most && count < text.size() && text[count] >= '0' && text[count] <= '9'; ++count) {
    value = value * 10 + (text[count] - '0');
  }
  if (count < fewest) return std::nullopt;
  text.remove_prefix(count);
  return value;
}

// The place of the name that the text begins with, whole or its first three letters.
template <size_t Size>
std::optional<int> TakeName(std::string_view& text, const std::array<const char*, Size>& names, bool isWhole) {
  for (size_t i = 0; i < Size; ++i) {
    const std::string_view name = names[i];
    // The case must match. Three letters are enough to tell the names within each list apart.
    if (TakeText(text, isWhole ? name : name.substr(0, 3))) return static_cast<int>(i);
  }
  return std::nullopt;
}

// What a text tells of a date, field by field.
struct ReadFields {
  // Fields that the pattern does not mention keep these values, so a time alone falls on the first
  // of January of the year 1.
  int Year = 1, Month = 1, Day = 1, Hour = 0, Minute = 0, Second = 0;
  int Fraction = 0;            // ticks
  std::optional<int> Weekday;  // 0 is Sunday
  std::optional<int> HalfDay;  // the hour with which it begins

  // Takes one element of the pattern from the front of the text. False when something else stands there.
  bool Take(const Token& token, std::string_view& text) {
    const size_t count = token.Count;
    const auto number = [&](int& field, size_t most = 2) {
      // One letter accepts one or two digits, more letters exactly their own number. That is how
      // "yyyyMMdd" splits "20240305" without separators.
      const auto read = TakeNumber(text, count, std::max(count, most));
      field = read.value_or(field);
      return read.has_value();
    };
    switch (token.Letter) {
      case 'y':
        if (!number(Year)) return false;
        // 49 becomes 2049 and 50 becomes 1950.
        if (count <= 2) Year += Year < 50 ? 2000 : 1900;
        return true;
      case 'M':
        if (count <= 2) return number(Month);
        // An unknown name gives -1 + 1 = 0, which is no month.
        Month = TakeName(text, Months, count > 3).value_or(-1) + 1;
        return Month > 0;
      case 'd':
        if (count <= 2) return number(Day);
        Weekday = TakeName(text, Days, count > 3);
        return Weekday.has_value();
      case 'H':
      case 'h': return number(Hour);
      case 'm': return number(Minute);
      case 's': return number(Second);
      case 'f':
        if (!number(Fraction, count)) return false;
        // Scales the digits to ticks: "250" for fff is multiplied by ten four times and gives
        // 2,500,000, a quarter of a second.
        for (size_t i = count; i < 7; ++i) Fraction *= 10;
        return true;
      case 't':
        // A single t compares only "A" or "P".
        HalfDay = TakeText(text, std::string_view("AM").substr(0, count))   ? std::optional(0)
                  : TakeText(text, std::string_view("PM").substr(0, count)) ? std::optional(12)
                                                                            : std::nullopt;
        return HalfDay.has_value();
      case 'z': return false;  // no text with an offset is read
      default: return TakeText(text, token.Literal);
    }
  }
};

}  // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond, DateTimeKind kind)
    : _kind(kind) {
  const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(static_cast<unsigned>(month)),
                                         std::chrono::day(static_cast<unsigned>(day))};
  const bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
  // The calendar check knows the length of each month, so 30 February throws instead of running
  // over into March.
  if (!date.ok() || year < 1 || year > 9999 || !isTime || millisecond < 0 || millisecond > 999) {
    throw std::out_of_range("There is no such date and time");
  }
  const int64_t days = std::chrono::sys_days(date).time_since_epoch().count() + DaysBefore1970;
  _ticks = days * TimeSpan::PerDay + hour * TimeSpan::PerHour + minute * TimeSpan::PerMinute +
           second * TimeSpan::PerSecond + millisecond * TimeSpan::PerMillisecond;
}

DateTime DateTime::FromTicks(int64_t ticks, DateTimeKind kind) {
  // The upper bound is itself excluded, being the first tick of the year 10000.
  if (ticks < 0 || ticks >= MostTicks) throw std::out_of_range("The date lies outside the years 1 to 9999");
  DateTime made;
  made._ticks = ticks;
  made._kind = kind;
  return made;
}

DateTime DateTime::UtcNow() {
  return FromTicks(TicksBefore1970 + Engine::Clock::Current().UtcMilliseconds() * TimeSpan::PerMillisecond,
                   DateTimeKind::Utc);
}
DateTime DateTime::Now() { return UtcNow().ToLocalTime(); }

int DateTime::Year() const { return static_cast<int>(FieldsOf(_ticks).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(FieldsOf(_ticks).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(FieldsOf(_ticks).day())); }
int DateTime::DayOfWeek() const { return static_cast<int>(std::chrono::weekday(DaysOf(_ticks)).c_encoding()); }
// The difference is cut to whole days, so the time of day has no effect: 1 February gives 31 + 1 =
// 32.
int DateTime::DayOfYear() const { return (*this - DateTime(Year(), 1, 1)).Days() + 1; }

DateTime DateTime::Add(double count, int64_t unit) const {
  // Half a day is 0.5 * 86,400,000 = 43,200,000 milliseconds; 0.0004 seconds round to nothing.
  const double milliseconds = std::round(count * static_cast<double>(unit / TimeSpan::PerMillisecond));
  return *this + TimeSpan::FromMilliseconds(static_cast<int64_t>(milliseconds));
}

TimeSpan DateTime::UtcOffset() const { return _kind == DateTimeKind::Utc ? TimeSpan() : OffsetOfLocal(_ticks); }

// Throws when the shift leaves the range, as at the start of the year 1 in a zone east of
// Greenwich.
DateTime DateTime::ToUniversalTime() const { return FromTicks(_ticks - UtcOffset().Ticks, DateTimeKind::Utc); }

DateTime DateTime::ToLocalTime() const {
  if (_kind == DateTimeKind::Local) return *this;
  // The ticks are taken as UTC here, so one lookup is exact and needs no second guess.
  const int offset = Engine::Clock::Current().LocalOffsetSeconds(SecondsSince1970(_ticks));
  return FromTicks(_ticks + offset * TimeSpan::PerSecond, DateTimeKind::Local);
}

std::string DateTime::ToText(std::string_view pattern) const {
  std::string text;
  // Midnight and noon both show as 12: hour 0 gives 11 % 12 + 1 = 12, and hour 13 gives 24 % 12 +
  // 1 = 1.
  const auto twelve = [this] { return (Hour() + 11) % 12 + 1; };
  while (!pattern.empty()) {
    const Token token = NextToken(pattern);
    const size_t count = token.Count;
    switch (token.Letter) {
      case 'y': text += count > 2 ? Padded(Year(), count) : Padded(Year() % 100, count); break;
      case 'M': text += count > 2 ? NameWith(count, Months[Month() - 1]) : Padded(Month(), count); break;
      case 'd': text += count > 2 ? NameWith(count, Days[DayOfWeek()]) : Padded(Day(), count); break;
      case 'H': text += Padded(Hour(), count); break;
      case 'h': text += Padded(twelve(), count); break;
      case 'm': text += Padded(Minute(), count); break;
      case 's': text += Padded(Second(), count); break;
      // Padded to all seven digits before the cut, so leading zeros survive: 500,000 ticks are
      // "0500000", and fff shows "050". The rest is dropped, not rounded.
      case 'f': text += Padded(static_cast<int>(_ticks % TimeSpan::PerSecond), 7).substr(0, count); break;
      case 't': text += std::string_view(Hour() < 12 ? "AM" : "PM").substr(0, count); break;
      case 'z': text += OffsetText(UtcOffset(), count); break;
      default: text += token.Literal;
    }
  }
  return text;
}

// Sets value only on success, with an unspecified kind. A quote left open in the pattern still
// throws, since the pattern is read outside the try block.
bool DateTime::TryParse(std::string_view text, std::string_view pattern, DateTime& value) {
  ReadFields read;
  while (!pattern.empty()) {
    if (!read.Take(NextToken(pattern), text)) return false;
  }
  // Text left over after the pattern is a mismatch.
  if (!text.empty()) return false;
  // The remainder turns 12 into 0 before the half day is added: 12 AM is hour 0, 12 PM is 12 and 3
  // PM is 15.
  const int hour = read.HalfDay ? read.Hour % 12 + *read.HalfDay : read.Hour;
  try {
    const DateTime date =
        DateTime(read.Year, read.Month, read.Day, hour, read.Minute, read.Second) + TimeSpan{read.Fraction};
    // A weekday only confirms the date and never chooses it.
    if (read.Weekday && *read.Weekday != date.DayOfWeek()) return false;
    value = date;
    return true;
  } catch (const std::out_of_range&) {
    // Digits that fit the pattern but name no real date or time, such as month 13, end here.
    return false;
  }
}

}  // namespace Foundation
