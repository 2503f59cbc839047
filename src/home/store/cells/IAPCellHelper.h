#pragma once

#include "engine/base/Delegate.h"
#include "home/store/PurchaseProduct.h"

namespace Home {

class IAPCellHelper {
 public:
  // Buys the product and thanks the player; finished is told once, whatever happens.
  static void CellClick(const PurchaseProduct& product, Engine::Action finished);
};

}  // namespace Home
