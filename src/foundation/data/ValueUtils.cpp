/*
 * Turns text into numbers and dates through the engine's invariant parser and DateTime. The number
 * parsers share one helper that splits an optional result into a yes or no and a value; only the
 * double parser tries a second time, with the text rewritten to a plain number.
 */
#include "foundation/data/ValueUtils.h"

#include "engine/base/Invariant.h"

namespace Foundation {

namespace {

template <class Number>
bool Take(const std::optional<Number>& read, Number& value) {
  value = read.value_or(0);
  return read.has_value();
}

// Brings a number with group separators, currency sign, parentheses or a trailing sign into the plain form.
std::string ToPlainNumber(std::string_view text) {
  // "(5)" becomes "-5" and "5-" becomes "-5", while "1,234.5" becomes "1234.5".
  std::string plain = Engine::Invariant::Replace(std::string(Engine::Invariant::Trim(text)), "¤", "");
  const bool isInParentheses = plain.size() > 2 && plain.front() == '(' && plain.back() == ')';
  if (isInParentheses) plain = "-" + plain.substr(1, plain.size() - 2);
  if (plain.size() > 1 && (plain.back() == '-' || plain.back() == '+')) {
    plain = plain.back() + plain.substr(0, plain.size() - 1);
  }
  // A leading comma stays, so that ",5" does not turn into 5.
  return plain.starts_with(',') ? plain : Engine::Invariant::Replace(plain, ",", "");
}

}  // namespace

bool ValueUtils::IntTryParse(std::string_view text, int32_t& value) {
  return Take(Engine::Invariant::ToInt(text), value);
}

bool ValueUtils::FloatTryParse(std::string_view text, float& value) {
  return Take(Engine::Invariant::ToFloat(text), value);
}

bool ValueUtils::DoubleTryParse(std::string_view text, double& value) {
  const auto plain = Engine::Invariant::ToDouble(text);
  // The rewriting runs only when the text as it stands is no number.
  return Take(plain ? plain : Engine::Invariant::ToDouble(ToPlainNumber(text)), value);
}

std::string ValueUtils::DateTimeToString(const DateTime& dateTime, std::string_view format) {
  return dateTime.ToText(format);
}

bool ValueUtils::StringToDateTime(std::string_view text, DateTime& dateTime, std::string_view format) {
  dateTime = DateTime();
  return DateTime::TryParse(text, format, dateTime);
}

}  // namespace Foundation
