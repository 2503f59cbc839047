#pragma once

#include <vector>

#include "game/core/board/TileList.h"

namespace Tools {

// Finds what a tap would bring to light: tiles that stick out below a single other one.
class CoveredTilesHelper {
 public:
  struct Group {
    GameCore::TileData* TopTile;
    GameCore::TileList CoveredTiles;  // may be empty
  };

  // One group for each candidate on the board that belongs to no tower.
  static std::vector<Group> GetCoveredButCanBeSeenTileGroup(const GameCore::TileList& candidates,
                                                            const GameCore::TileList& stagingTiles);

 private:
  static GameCore::TileList GetCoveredButCanBeSeenTiles(const GameCore::TileData& topTile);
  static bool TileCoveredOnlyByTopTile(const GameCore::TileData& tile, const GameCore::TileData& topTile);
};

}  // namespace Tools
