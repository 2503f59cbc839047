#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/board/TileList.h"

namespace GameCore {

// The bar, in which three equal tiles clear.
class IBagDataService {
 public:
  virtual ~IBagDataService() = default;
  virtual TileList GetBagTiles() const = 0;    // left to right
  virtual TileList GetMagicTiles() const = 0;  // right to left
  virtual int GetBagMaxCount() const = 0;
  virtual void UpdateBagHistory() = 0;
  virtual int GetBagTilesCount() const = 0;
  virtual int GetEliminateSameCount() const = 0;
  virtual int AddTileToBag(TileData& tile) = 0;  // answers the slot
  virtual bool TryRemoveTileFromBag(TileData& tile) = 0;
  virtual TileList TryMatchTiles(const TileData& tile) = 0;           // clears all tiles like it, when there are enough
  virtual Engine::OrderedMap<int, int> GetTileCountInfo() const = 0;  // tile id to count, left to right
};

}  // namespace GameCore
