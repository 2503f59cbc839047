/*
 * Turns text into typed values, where an optional without a value means that the text did not fit.
 * GetValueWithStr picks the overload by the type asked for and falls back to its default in that
 * case.
 */
#include "remote/config/ValueParse.h"

#include <algorithm>

#include "engine/base/Invariant.h"

namespace Remote {

using namespace Engine;

namespace {
template <class T, class Convert>
void ReadList(std::string_view text, std::optional<std::vector<T>>& value, Convert convert) {
  // Elements gather in a local list, so a bad one leaves value untouched: "1|2|x" gives no list at
  // all, not the first two numbers.
  std::vector<T> list;
  for (const std::string& piece : Invariant::Split(text, '|')) {
    const std::optional<T> element = convert(piece);
    if (!element) return;
    list.push_back(*element);
  }
  value = std::move(list);
}
}  // namespace

void ValueParse::Read(std::string_view text, std::optional<bool>& value) {
  const auto isOneOf = [&](std::initializer_list<const char*> names) {
    return std::any_of(names.begin(), names.end(),
                       [&](const char* name) { return Invariant::EqualsIgnoringCase(text, name); });
  };
  // A text in neither group, such as "2", leaves value unset.
  if (isOneOf({"T", "TRUE", "1", "YES"})) value = true;
  if (isOneOf({"F", "FALSE", "0", "NO"})) value = false;
}

void ValueParse::Read(std::string_view text, std::optional<int32_t>& value) { value = Invariant::ToInt(text); }

void ValueParse::Read(std::string_view text, std::optional<float>& value) { value = Invariant::ToFloat(text); }

void ValueParse::Read(std::string_view text, std::optional<std::string>& value) { value = std::string(text); }

void ValueParse::Read(std::string_view text, std::optional<std::vector<int32_t>>& value) {
  ReadList(text, value, Invariant::ToInt);
}

void ValueParse::Read(std::string_view text, std::optional<std::vector<float>>& value) {
  ReadList(text, value, Invariant::ToFloat);
}

void ValueParse::Read(std::string_view text, std::optional<std::vector<std::string>>& value) {
  std::vector<std::string> list = Invariant::Split(text, '|');
  // Empty pieces are dropped, so "a||b" gives two elements. For "|" the result is an empty list,
  // not the default.
  std::erase(list, std::string());
  value = std::move(list);
}

}  // namespace Remote
