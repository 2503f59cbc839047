#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// Rewards, and small things that features keep in the player's data.
class AssetActions {
 public:
  static void AddTo(Framework::ActionCollection& actions);
};

}  // namespace Player
