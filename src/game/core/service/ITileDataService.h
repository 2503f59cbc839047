#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/board/GridPosition.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/board/TileList.h"

namespace GameCore {

// Tile id to the number of new tiles, placed in this order.
using TileCounts = Engine::OrderedMap<int, int>;

// New tiles, and the tiles whose cover changed by them.
struct TileAddition {
  TileList Added;
  TileList Updated;
};

// The only way in which the rules change the board. Lists of uncovered tiles come in an order that seeded choices
// depend on.
class ITileDataService {
 public:
  virtual ~ITileDataService() = default;
  virtual LevelPlayData& GetLevelPlayData() = 0;
  virtual TileList GetDebuffTiles() const = 0;
  virtual TileList GetHighlightTiles() const = 0;  // uncovered
  virtual TileList GetHighlightNormalTiles() const = 0;
  virtual TileList GetHighlightBlockerTiles() const = 0;
  virtual void UpdateHighlightNormalTiles() = 0;  // writes the history, once for each tap

  virtual TileAddition AddTilesToLevelPlayDataOnOldTilePosition(const TileCounts& addInfo, TileData& oldTile) = 0;
  virtual TileAddition AddTilesToLevelPlayDataOnRandomPosition(const TileCounts& addInfo) = 0;
  virtual TileAddition AddTilesToLevelPlayDataOnHighlightTiles(const TileCounts& addInfo) = 0;

  virtual CoverChange MoveTileDataToNewPosition(TileData& tile, GridPosition position) = 0;
  virtual CoverChange RemoveTilesFromLevelPlayData(TileData& tile) = 0;
  virtual CoverChange AddTileToLevelPlayData(TileData& tile) = 0;

  virtual bool TransformTile(TileData& tile, int toTileId) = 0;
  virtual bool TransformTileStatus(TileData& tile, int toStatusId) = 0;
  virtual void RemoveTileDebuff(TileData& tile) = 0;
  virtual void AddTowerData(GridPosition position, int direction) = 0;
  virtual TileList GetBesideNormalTiles(const TileData& tile) const = 0;  // in all layers
  // Position, layer, tower and cover. One of the two may stand on the stage: the other one then leaves the cells of
  // the board. The lists of board and stage tiles are the caller's.
  virtual void ExchangeTilePosAndTower(TileData& tile1, TileData& tile2) = 0;
};

}  // namespace GameCore
