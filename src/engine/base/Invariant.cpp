/*
 * Turns numbers into text and back with to_chars and from_chars, which ignore the locale, and
 * offers small string helpers beside them. The public number functions are fronts for two
 * templates, Parse and Shortest. The string helpers work on single bytes and know nothing of
 * longer characters.
 */
#include "engine/base/Invariant.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace Engine::Invariant {

namespace {

template <class Number>
std::optional<Number> Parse(std::string_view text) {
  text = Trim(text);
  // from_chars takes no leading plus, so it is dropped here. "+-5" keeps its plus and fails, where
  // dropping it would read as -5.
  if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
  Number number{};
  const char* end = text.data() + text.size();
  const auto [stop, error] = std::from_chars(text.data(), end, number);
  if (error != std::errc() || stop != end || text.empty()) return std::nullopt;
  return number;
}

template <class Number>
std::string Shortest(Number value) {
  // to_chars would write "nan" and "inf" here.
  if (std::isnan(value)) return "NaN";
  if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
  // An exponent only where a number would be long without it.
  constexpr Number Smallest = 1e-4;
  constexpr Number Largest = std::is_same_v<Number, float> ? 1e7 : 1e15;
  const Number size = std::abs(value);
  const bool isPlain = size == 0 || (size >= Smallest && size < Largest);
  char buffer[64];
  char* const last = buffer + sizeof(buffer);
  // Outside the plain range to_chars picks the shorter form itself: 0.00001 becomes 1e-05, while
  // the float 12345678 still gets no exponent.
  const auto made =
      isPlain ? std::to_chars(buffer, last, value, std::chars_format::fixed) : std::to_chars(buffer, last, value);
  return {buffer, made.ptr};
}

char Lower(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; }
char Upper(char c) { return c >= 'a' && c <= 'z' ? static_cast<char>(c - 32) : c; }

}  // namespace

std::optional<int32_t> ToInt(std::string_view text) { return Parse<int32_t>(text); }
std::optional<int64_t> ToLong(std::string_view text) { return Parse<int64_t>(text); }
std::optional<float> ToFloat(std::string_view text) { return Parse<float>(text); }
std::optional<double> ToDouble(std::string_view text) { return Parse<double>(text); }

std::string ToText(float value) { return Shortest(value); }
std::string ToText(double value) { return Shortest(value); }

std::string ToFixed(double value, int decimals) {
  // The largest double has 309 digits before the point; with sign and point that leaves room for
  // 89 decimals.
  char buffer[400];
  const auto end = std::to_chars(buffer, buffer + sizeof(buffer), value, std::chars_format::fixed, decimals).ptr;
  return {buffer, end};
}

std::string_view Trim(std::string_view text) {
  constexpr std::string_view Blanks = " \t\r\n\v\f";
  const size_t first = text.find_first_not_of(Blanks);
  if (first == std::string_view::npos) return {};
  // The result points into the caller's text and must not outlive it.
  return text.substr(first, text.find_last_not_of(Blanks) - first + 1);
}

std::vector<std::string> Split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  for (size_t at = 0;;) {
    const size_t next = text.find(separator, at);
    // At the last piece next is npos, and substr cuts the length down to what is left. "a,,b"
    // gives "a", "" and "b"; an empty text gives one empty piece.
    pieces.emplace_back(text.substr(at, next - at));
    if (next == std::string_view::npos) return pieces;
    at = next + 1;
  }
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
  std::string joined;
  for (size_t i = 0; i < pieces.size(); ++i) {
    if (i > 0) joined += separator;
    joined += pieces[i];
  }
  return joined;
}

std::string Replace(std::string text, std::string_view from, std::string_view to) {
  // An empty text is found at every position, so the loop would never end.
  if (from.empty()) return text;
  // The search goes on behind the inserted text, so replacing "a" with "aa" comes to an end.
  for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size())) {
    text.replace(at, from.size(), to);
  }
  return text;
}

std::string ToLower(std::string_view text) {
  std::string lower(text);
  std::transform(lower.begin(), lower.end(), lower.begin(), Lower);
  return lower;
}

std::string ToUpper(std::string_view text) {
  std::string upper(text);
  std::transform(upper.begin(), upper.end(), upper.begin(), Upper);
  return upper;
}

bool EqualsIgnoringCase(std::string_view a, std::string_view b) {
  return std::equal(a.begin(), a.end(), b.begin(), b.end(), [](char x, char y) { return Lower(x) == Lower(y); });
}

}  // namespace Engine::Invariant
