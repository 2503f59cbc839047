#pragma once

#include <string>

namespace Home {

// Reports what becomes of a purchase. A product that the catalogue lacks is logged and not reported.
class IAPPurchaseDealer {
 public:
  static void LogIapShow(const std::string& productId);  // the player sees it
  static void LogIapClick(const std::string& productId);
  static void StartPurchase(const std::string& productId);  // the store is asked
  static void LogIapSucceed(const std::string& productId);
  static void FailWithMsg(const std::string& productId, const std::string& msg);
};

}  // namespace Home
