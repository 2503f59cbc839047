/*
 * Walks each board once in the constructor and adds up its tiles, in total and by tile id; later
 * changes are not followed.
 */
#include "game/core/service/StatisticService.h"

#include "game/core/board/LevelPlayData.h"

namespace GameCore {

StatisticService::StatisticService(const std::vector<LevelPlayData*>& boards)
    : _dataCount(static_cast<int>(boards.size())) {
  for (const LevelPlayData* board : boards) {
    _tileCount += static_cast<int>(board->TileDatas.size());
    for (const TileData* tile : board->TileDatas) ++_dataTileIdCounts[tile->GetTileId()];
  }
}

}  // namespace GameCore
