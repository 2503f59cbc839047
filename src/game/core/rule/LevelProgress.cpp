/*
 * Counts the normal tiles still in play at each call and derives the progress from them, so no
 * running total has to be kept.
 */
#include "game/core/rule/LevelProgress.h"

#include <algorithm>

#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

int GetLevelProgress(const PartServices& services) {
  const auto countNormal = [](const TileList& tiles) {
    return static_cast<int>(
        std::count_if(tiles.begin(), tiles.end(), [](const TileData* tile) { return tile->IsNormalTile(); }));
  };
  const LevelPlayData& board = services.Tile.GetLevelPlayData();
  // Avoids a division by zero; a part without normal tiles stays at 0.
  if (board.InitialNormalTileTotalCount == 0) return 0;
  int left = countNormal(board.TileDatas) + countNormal(services.Bag.GetBagTiles());
  for (const TileList& column : services.Stage.GetStagingTiles()) left += countNormal(column);
  // Multiplying first keeps the integer division from giving 0: with 90 tiles at the start and 30
  // left, 6000 / 90 gives 66.
  return (board.InitialNormalTileTotalCount - left) * 100 / board.InitialNormalTileTotalCount;
}

}  // namespace GameCore
