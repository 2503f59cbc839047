#pragma once

#include <cstdint>

namespace Player {

// Assets that last for some minutes, unlimited lives among them, whatever the clock does: one that was ahead when they
// were given makes none last until then, and one that is wrong for a while takes nothing away.
class TimedAssets {
 public:
  // Gives some minutes more from `start` on, which is the asset's present end or now. Answers the new end.
  static int32_t Extend(int assetId, int32_t start, int minutes);

  static void FollowClock();  // brings the ends in line with it

  // After FollowClock: the clock stands behind the moment at which the asset was given last.
  static bool HasBegun(int assetId);
};

}  // namespace Player
