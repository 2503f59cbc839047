#pragma once

#include <vector>

#include "game/core/board/TileList.h"

namespace GameCore {

class IStageViewService {
 public:
  virtual ~IStageViewService() = default;
  virtual int GetStageAreaHorizontalCount() const = 0;
  virtual int GetTilePosition(const TileData& tile) const = 0;  // its column
  virtual int GetTileZIndex(const TileData& tile) const = 0;    // its place in the column, 0 at the bottom
  virtual std::vector<TileList> GetStagingTiles() const = 0;
};

}  // namespace GameCore
