#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "player/product/FerruleProduct.h"

namespace Player {

// The store's products and whether their groups may be bought now.
class FerruleProductController {
 public:
  // Made at first use. A product whose reward text cannot be read is logged and left out: nobody may pay for nothing.
  static const std::vector<FerruleProduct>& GetAllFerruleProducts();
  static const FerruleProduct* FindFerruleProduct(std::string_view productId);  // null when there is none

  static const std::vector<FerruleProductLimitConfig>& GetFerruleProductLimitConfigs();
  static const FerruleProductLimitConfig* FindGroupIdLimitConfig(std::string_view groupId);

  static bool CanBuyProduct(std::string_view groupId) { return LimitConfigAvailable(FindGroupIdLimitConfig(groupId)); }
  static bool LimitConfigAvailable(const FerruleProductLimitConfig* config);

  static int GetGroupBuyCount(std::string_view groupId);  // in the player's lifetime
  static void RefreshAllGroupLimitTimeSwitch();

  // Forgets the catalogue, as a new run of the program would. For tests that play several runs.
  static void Reset();
};

}  // namespace Player
