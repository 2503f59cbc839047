#pragma once

#include "player/config/ConfigServerAreaRawMeta.h"

namespace Player {

// The player's way through the areas: stretches of levels with a reward at the end of each.
class AreaProgress {
 public:
  // The first area that holds the level; null when none does.
  static const ConfigServerAreaRawMeta* Find(int level);

  static bool IsPastLastArea();
  static bool HasChest();  // one to win or to open

  static void Start();       // at level 1
  static void OnLevelUp();   // the current level is a new one; throws when it lies in no area
  static void Continue();    // after the reward was taken
  static void Regenerate();  // from the current level, whatever was stored
};

}  // namespace Player
