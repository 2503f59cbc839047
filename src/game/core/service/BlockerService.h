#pragma once

#include <unordered_map>

#include "game/core/service/IBlockerDataService.h"

namespace GameCore {

// Counts the cleared tiles of every id. A blocker that leaves uses up the tiles that it waited for, so a second one
// like it waits for further ones.
class BlockerService : public IBlockerDataService {
 public:
  bool CanMatch(const TileData& tile) const override;
  void OnTileEliminated(const TileData& tile) override;
  void OnTileTransformed(const TileData& tile, int previousTileId) override;

 private:
  void Count(int tileId);

  std::unordered_map<int, int> _preconditionTileProgress;  // by tile id; never walked
};

}  // namespace GameCore
