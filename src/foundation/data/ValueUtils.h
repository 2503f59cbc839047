#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "foundation/data/DateTime.h"

namespace Foundation {

// Numbers and dates from texts, the same in every locale. The parsers answer whether the text was one, and leave
// 0 behind when it was not.
class ValueUtils {
 public:
  static constexpr std::string_view FullDateTime = "dddd, dd MMMM yyyy HH:mm:ss";

  static bool IntTryParse(std::string_view text, int32_t& value);
  static bool FloatTryParse(std::string_view text, float& value);
  // Takes every way to write a number: 1,234.5  (5)  5-  1e3
  static bool DoubleTryParse(std::string_view text, double& value);

  static std::string DateTimeToString(const DateTime& dateTime, std::string_view format = FullDateTime);
  static bool StringToDateTime(std::string_view text, DateTime& dateTime, std::string_view format = FullDateTime);
};

// The name under which the game's own features know the same helpers.
using QVValueUtils = ValueUtils;

}  // namespace Foundation
