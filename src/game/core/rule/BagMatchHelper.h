#pragma once

#include "game/core/board/TileList.h"

namespace GameCore {

struct RuleContext;

// Clears three equal tiles in the bar. Magic tiles stand in for missing ones; as many tiles then leave the board.
class BagMatchHelper {
 public:
  // Answers whether a triple cleared; at most one does for each call.
  static bool TryMatch3(RuleContext& context);
};

int CountWithTileId(const TileList& tiles, int tileId);

}  // namespace GameCore
