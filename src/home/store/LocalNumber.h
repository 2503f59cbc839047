#pragma once

#include <string>

namespace Home {

// Numbers as the player's language writes them: 1,234.50 or 1.234,50.
class LocalNumber {
 public:
  static std::string ToText(double value, int decimals);
};

}  // namespace Home
