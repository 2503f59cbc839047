#pragma once

#include "events/pass/TilePassPopupData.h"

namespace Events {

// What the player has seen of the pass, on this device: its popup goes on from there.
class TilePassHistory {
 public:
  static void Save(const TilePassPopupData& seen);
  // The present picture, gone back to what was seen. Of an earlier window nothing counts.
  static TilePassPopupData Read(TilePassPopupData present);
};

}  // namespace Events
