#pragma once

namespace GameCore {

class TileData;

// Counts what has been cleared, for the blockers that wait for it.
class IBlockerDataService {
 public:
  virtual ~IBlockerDataService() = default;
  virtual bool CanMatch(const TileData& tile) const = 0;
  virtual void OnTileEliminated(const TileData& tile) = 0;
  virtual void OnTileTransformed(const TileData& tile, int previousTileId) = 0;
};

}  // namespace GameCore
