#pragma once

#include "game/core/record/ClickRecordInfo.h"
#include "game/core/service/PartStatus.h"

namespace GameCore {

class TileData;

// What the services and rules of a part see of the running game.
class IGameDataService {
 public:
  virtual ~IGameDataService() = default;
  virtual PartStatus GetPartStatus() const = 0;
  virtual void OnTileEliminated(TileData& tile) = 0;
  virtual void OnTileTransformed(TileData& tile, int previousTileId) = 0;
  virtual void OnTileRemovedFromCore(TileData& tile) = 0;
  virtual ClickRecordInfo& GetClickRecordInfo() = 0;
};

}  // namespace GameCore
