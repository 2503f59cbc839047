#pragma once

#include <string>
#include <vector>

#include "game/core/board/TileList.h"

namespace GameCore {

class LevelPlayData;

class ITileViewService {
 public:
  virtual ~ITileViewService() = default;
  virtual LevelPlayData& GetLevelPlayData() = 0;  // of the current part
  virtual std::vector<LevelPlayData*> GetLevelPlayDatas() const = 0;
  virtual const std::string& GetNormalTileHistory() const = 0;  // uncovered normal tiles after each tap: "12-11-13"
  virtual TileList GetHighlightTiles() const = 0;               // uncovered
  virtual TileList GetHighlightNormalTiles() const = 0;
  virtual TileList GetHighlightBlockerTiles() const = 0;
  virtual bool CanDropCoin() const = 0;  // in any part
};

}  // namespace GameCore
