#pragma once

#include "game/core/board/TileList.h"

namespace GameCore {

// One half-cell of the board.
struct GridData {
  static constexpr int EmptyZ = -1;

  int MaxZ = EmptyZ;         // highest layer of its tiles
  TileList AssociatedTiles;  // every tile that covers the cell, in order of addition
};

}  // namespace GameCore
