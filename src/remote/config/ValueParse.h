#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace Remote {

// Every type that a setting can have.
using SettingValue = std::variant<std::monostate, bool, int32_t, std::vector<int32_t>, float, std::vector<float>,
                                  std::string, std::vector<std::string>>;

// The text of a settings cell as a typed value: T/TRUE/1/YES and F/FALSE/0/NO in any letter case, numbers the same
// in every locale, lists separated by "|". A text that is none gives `otherwise`; one bad element spoils its list.
class ValueParse {
 public:
  template <class T>
  static T GetValueWithStr(std::string_view text, const T& otherwise) {
    if (text.empty()) return otherwise;
    std::optional<T> value;
    Read(text, value);
    return value ? std::move(*value) : otherwise;
  }

 private:
  static void Read(std::string_view text, std::optional<bool>& value);
  static void Read(std::string_view text, std::optional<int32_t>& value);
  static void Read(std::string_view text, std::optional<float>& value);
  static void Read(std::string_view text, std::optional<std::string>& value);
  static void Read(std::string_view text, std::optional<std::vector<int32_t>>& value);
  static void Read(std::string_view text, std::optional<std::vector<float>>& value);
  static void Read(std::string_view text, std::optional<std::vector<std::string>>& value);
};

}  // namespace Remote
