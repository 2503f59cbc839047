/*
 * Works out the status afresh from the bar, the stage and the board. The order of the checks
 * matters: a win comes before a full bar, and a dead end is looked for only when there is room.
 */
#include "game/core/service/PartStatusManager.h"

#include <algorithm>

#include "game/core/rule/BlockerHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

void PartStatusManager::UpdatePartStatus() {
  // The limit includes an extra slot: seven tiles fill the plain bar, but not one of eight.
  const bool isBagFull = _services.Bag.GetBagTilesCount() >= _services.Bag.GetBagMaxCount();
  if (!HasTilesLeft()) {
    _status = PartStatus::Success;  // also with a full bar
  } else if (isBagFull) {
    _status = PartStatus::Failed;
  } else {
    _status = IsDisaster() ? PartStatus::Disaster : PartStatus::OnGoing;
  }
}

bool PartStatusManager::HasTilesLeft() const {
  const auto holdsOne = [](const TileList& tiles) {
    return std::any_of(tiles.rbegin(), tiles.rend(),
                       [](const TileData* tile) { return tile->IsNormalTile() || tile->IsBlockerTile(); });
  };
  const auto columns = _services.Stage.GetStagingTiles();
  return holdsOne(_services.Bag.GetBagTiles()) || holdsOne(_services.Tile.GetLevelPlayData().TileDatas) ||
         std::any_of(columns.begin(), columns.end(), holdsOne);
}

bool PartStatusManager::IsDisaster() const {
  // One tile on the stage is enough to rule out a dead end.
  if (_services.Stage.GetStageTilesCount() > 0) return false;
  const TileList tiles = _services.Tile.GetHighlightTiles();
  // Also true when the list of uncovered tiles is empty.
  return std::none_of(tiles.begin(), tiles.end(),
                      [](const TileData* tile) { return BlockerHelper::CanBeTapped(*tile); });
}

}  // namespace GameCore
