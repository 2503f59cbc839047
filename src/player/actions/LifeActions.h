#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// Lives: lost with a level, back one at a time up to the most, refilled for coins, purchases and advertisements,
// unlimited for a while.
class LifeActions {
 public:
  static void AddTo(Framework::ActionCollection& actions);

  // One more life is coming back from now on.
  static void StartRecover();

  // Minutes of unlimited lives from a reward: after the present ones, even when these have run out unnoticed.
  static void AddUnlimitedLife(int minutes);
};

}  // namespace Player
