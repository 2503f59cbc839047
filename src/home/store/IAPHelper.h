#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "home/store/IAPProductPrice.h"
#include "home/store/PurchaseExtra.h"

namespace Home {

// How every screen buys:
//   IAPHelper::BuyProduct(product.ProductId, succeeded, failed);
class IAPHelper {
 public:
  // Covers the screen until the store has answered and says why nothing was bought; showing success is left to the
  // caller. showFailPopup takes the place of the popup for declined payments and faults.
  static void BuyProduct(const std::string& productId, Engine::Action successCallback, Engine::Action failCallback,
                         Engine::Action showFailPopup = {}, PurchaseExtra extra = PurchaseExtra::Nothing);

  // What an offer group sells now; empty when it sells nothing. The groups of live events ask their event.
  static std::string GetProductIdFromGroupId(const std::string& groupId);

  static std::string ToPriceStr(const IAPProductPrice& price, double multi);
};

}  // namespace Home
