#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// Things bought with coins and with money, and the user group that follows from the latter. A purchase is recorded
// and granted whole or not at all.
class PurchaseActions {
 public:
  static void AddTo(Framework::ActionCollection& actions);
};

}  // namespace Player
