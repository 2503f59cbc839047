#pragma once

#include <utility>
#include <vector>

#include "game/core/board/TileList.h"

namespace GameCore {

// The stage: seven columns of tiles that came from the bar, from props or from boosters.
class IStageDataService {
 public:
  static constexpr int AutoColumn = -1;  // the shortest one

  virtual ~IStageDataService() = default;
  virtual bool AddTile(TileData& tile, int toIndex = AutoColumn) = 0;
  virtual std::pair<bool, int> RemoveTile(TileData& tile) = 0;  // removed, column
  virtual std::vector<TileList> GetStagingTiles() const = 0;    // by column, each from the bottom
  virtual int GetStageTilesCount() const = 0;
  virtual int GetTilePosition(const TileData& tile) const = 0;
  virtual void UpdateTileDatas(std::vector<TileList> columns) = 0;
};

}  // namespace GameCore
