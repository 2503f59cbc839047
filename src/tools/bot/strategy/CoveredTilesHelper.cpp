/*
 * Works out from the grid of the running board which tiles would come free if a candidate were
 * taken. The cells under the candidate are walked and the highest other tile in each is picked. It
 * counts only if nothing but the candidate lies higher in the cells that it occupies itself.
 */
#include "tools/bot/strategy/CoveredTilesHelper.h"

#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelPlayData.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using GameCore::BoardHelper;
using GameCore::TileData;
using GameCore::TileList;

namespace {

// Calls visit with the tiles of each cell below the tile, until it answers false.
template <class Visit>
void VisitCells(const TileData& tile, Visit&& visit) {
  const auto& cells = LevelBotUtils::RunningBoard().GridInfo;
  for (const GameCore::GridPosition& offset : BoardHelper::GetOccupiedGrids(tile.GetSize())) {
    const GameCore::GridData* cell = cells.Find(tile.X + offset.X, tile.Y + offset.Y);
    // Positions without a cell are passed over.
    if (cell && !visit(cell->AssociatedTiles)) return;
  }
}

}  // namespace

std::vector<CoveredTilesHelper::Group> CoveredTilesHelper::GetCoveredButCanBeSeenTileGroup(
    const TileList& candidates, const TileList& stagingTiles) {
  std::vector<Group> groups;
  for (TileData* tile : candidates) {
    if (tile->TowerData || Contains(stagingTiles, *tile)) continue;
    groups.push_back({tile, GetCoveredButCanBeSeenTiles(*tile)});
  }
  return groups;
}

TileList CoveredTilesHelper::GetCoveredButCanBeSeenTiles(const TileData& topTile) {
  TileList covered;
  VisitCells(topTile, [&](const TileList& tiles) {
    TileData* highest = nullptr;
    for (TileData* tile : tiles) {
      const bool isHidden = tile->X == topTile.X && tile->Y == topTile.Y;  // or the top tile itself
      if (!isHidden && (!highest || tile->Z > highest->Z)) highest = tile;
    }
    // A tile that spans several cells can be the highest in more than one of them, so it is
    // checked for before it is added.
    if (highest && !Contains(covered, *highest) && TileCoveredOnlyByTopTile(*highest, topTile)) {
      covered.push_back(highest);
    }
    return true;
  });
  return covered;
}

bool CoveredTilesHelper::TileCoveredOnlyByTopTile(const TileData& tile, const TileData& topTile) {
  bool isOnly = true;
  VisitCells(tile, [&](const TileList& tiles) {
    // An equal Z does not cover. For a tile at Z 1 below topTile, another one at Z 2 in a shared
    // cell rules it out, while one at Z 1 does not.
    for (const TileData* other : tiles) isOnly = isOnly && (other == &topTile || other->Z <= tile.Z);
    return isOnly;
  });
  return isOnly;
}

}  // namespace Tools
