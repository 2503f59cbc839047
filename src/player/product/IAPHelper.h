#pragma once

#include <string>

namespace Player {

class IAPHelper {
 public:
  // Under which the player's tree keeps the moments at which something was bought.
  static std::string BuyTimesKeyForSave(const std::string& key) { return "ProductTimeSwitch_" + key; }
};

}  // namespace Player
