/*
 * Looks a tile up in the bar, then in the stage columns and at last in the board list, and answers
 * with the first place that holds it. The lists are fetched anew on each call, so the answer
 * follows earlier moves.
 */
#include "game/core/rule/TileArea.h"

#include <algorithm>

#include "game/core/board/LevelPlayData.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

AreaEnum GetTileArea(const PartServices& services, const TileData& tile) {
  if (Contains(services.Bag.GetBagTiles(), tile)) return AreaEnum::BagArea;
  const auto columns = services.Stage.GetStagingTiles();
  if (std::ranges::any_of(columns, [&](const TileList& column) { return Contains(column, tile); })) {
    return AreaEnum::StageArea;
  }
  return Contains(services.Tile.GetLevelPlayData().TileDatas, tile) ? AreaEnum::CoreArea : AreaEnum::None;
}

}  // namespace GameCore
