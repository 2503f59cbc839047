#pragma once

#include "framework/data/attributes/ActionCollection.h"

namespace Player {

// Levels entered, won, lost and gone on with, and the areas that levels add up to.
class LevelActions {
 public:
  static void AddTo(Framework::ActionCollection& actions);
};

}  // namespace Player
