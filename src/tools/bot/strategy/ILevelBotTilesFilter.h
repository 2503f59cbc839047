#pragma once

#include "game/core/board/TileList.h"

namespace Tools {

// One rule by which the bot prefers tiles.
class ILevelBotTilesFilter {
 public:
  using TileList = GameCore::TileList;

  virtual ~ILevelBotTilesFilter() = default;
  virtual const char* FilterName() const = 0;
  virtual int FilterId() const = 0;  // names it in a strategy
  // The preferred ones of the candidates in their order; all of them when the rule prefers none. The other lists are
  // all tiles that can be tapped on the stage and on the board, and those in the bar.
  virtual TileList FilterTiles(const TileList& canSelectTiles, const TileList& stagingTiles,
                               const TileList& chessboardTiles, const TileList& bagTiles) = 0;
};

}  // namespace Tools
