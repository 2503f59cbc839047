/*
 * Decides whether a prop can be used now and books the uses. The checks only read: the number left
 * comes from the host player, the rest from the bag, expansion bag and board services. A use runs
 * through CountUse, which reports and counts it in this object, before the host player is told.
 */
#include "game/core/service/PropService.h"

#include <algorithm>

#include "game/core/board/BoardHelper.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/report/PropReportHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/ITileDataService.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::AssetEnum;
using Player::ClientConfig;

// With none left the answer is no, whatever the prop's own condition says; a prop without such a
// condition needs nothing more.
bool PropService::CanUseProp(AssetEnum prop) const {
  if (GetPropLeftCount(prop) <= 0) return false;
  if (Player::IsExtraSpace(prop)) return _expansionBagDataService.GetNowExpansionNum() <= 0;
  if (Player::IsRevive(prop)) return _bagDataService.GetBagTilesCount() > 0;
  switch (prop) {
    case AssetEnum::undo:
    case AssetEnum::spring: return _bagDataService.GetBagTilesCount() > 0;
    case AssetEnum::propeller: {
      const TileList tiles = _tileDataService.GetHighlightNormalTiles();
      // One tile without a debuff is enough; with no uncovered normal tile any_of gives false.
      return std::any_of(tiles.begin(), tiles.end(), [](const TileData* tile) { return !tile->GetDebuffData(); });
    }
    case AssetEnum::storm: return !BoardHelper::GetEmptyPositions(_tileDataService.GetLevelPlayData()).empty();
    default: return true;
  }
}

bool PropService::OnPropConsume(AssetEnum prop) {
  if (GetPropLeftCount(prop) <= 0) return false;
  CountUse(prop);
  HostPlayer::Current().UseProp(prop);
  return true;
}

// The number left is not looked at here, unlike in OnPropConsume.
void PropService::OnExtraSpaceWon() {
  CountUse(AssetEnum::extra_space);
  HostPlayer::Current().UseExtraSpaceOfAd();
}

// Reports how many there are before one is taken.
void PropService::CountUse(AssetEnum prop) {
  PropReportHelper::PropUse(prop);
  ++_propUseCount[prop];
}

int PropService::GetPropLeftCount(AssetEnum prop) const { return HostPlayer::Current().GetPropLeftCount(prop); }

bool PropService::IsUnlock(AssetEnum prop) const {
  // Reaching the unlock level is enough: index 5 passes for unlock level 5.
  return ILevelSequence::Current().GetCurrentLevelIndex() >= HostPlayer::Current().GetUnlockLevel(prop);
}

std::vector<AssetEnum> PropService::GetInGameProps() const {
  std::vector<AssetEnum> props;
  for (const int assetId : ClientConfig::GameIntArrayValue("prop_coreplay_order")) {
    props.push_back(static_cast<AssetEnum>(assetId));
  }
  return props;
}

}  // namespace GameCore
