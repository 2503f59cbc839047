#pragma once

#include "game/core/board/GridPosition.h"

namespace GameCore {

struct RuleContext;
class TileData;

// Moves of a tile between board, stage and bar, with their records.
class TileMoveHelper {
 public:
  // From the board or the stage. Its debuff goes first. False when the bar already holds the tile.
  static bool MoveTileToBag(RuleContext& context, TileData& tile);
  static void MoveBagTileToStageArea(RuleContext& context, TileData& tile);
  static void CoreAreaMove(RuleContext& context, TileData& tile, GridPosition position);
};

}  // namespace GameCore
