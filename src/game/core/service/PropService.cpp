#include "game/core/service/PropService.h"

#include <algorithm>

#include "game/core/host/AssetIds.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/report/PropReportHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

bool PropService::CanUseProp(int assetId) const {
  if (GetPropLeftCount(assetId) <= 0) return false;
  switch (assetId) {
    case AssetIds::Undo:
    case AssetIds::Spring:
    case AssetIds::BagSpring:
    case AssetIds::BagSpringAd:
    case AssetIds::BagSpringIap:
    case AssetIds::BagSpring1:
    case AssetIds::BagSpring2:
    case AssetIds::BagSpring3:
    case AssetIds::BagSpring4:
      return _bagDataService.GetBagTilesCount() > 0;
    case AssetIds::Propeller: {
      const TileList tiles = _tileDataService.GetHighlightNormalTiles();
      return std::any_of(tiles.begin(), tiles.end(), [](const TileData* tile) { return !tile->GetDebuffData(); });
    }
    case AssetIds::ExtraSpace:
    case AssetIds::ExtraSpaceBooster:
    case AssetIds::UnlimitedExtraSpace:
    case AssetIds::UnlimitedExtraSpaceBooster:
      return _expansionBagDataService.GetNowExpansionNum() <= 0;
    default:
      return true;
  }
}

bool PropService::OnPropConsume(int assetId) {
  if (GetPropLeftCount(assetId) <= 0) return false;
  PropReportHelper::PropUse(assetId);  // tells the count before the prop is taken
  ++_propUseCount[assetId];
  Host::Player().UseProp(assetId, "prop");
  return true;
}

int PropService::GetPropLeftCount(int assetId) const { return Host::Player().GetPropLeftCount(assetId); }

bool PropService::IsUnlock(int assetId) const {
  return ILevelSequence::Current().GetCurrentLevelIndex() >= Host::Player().GetUnlockLevel(assetId);
}

std::vector<int> PropService::GetInGameProps() const {
  return Host::Config().Ints("prop_coreplay_order").value_or(std::vector<int>());
}

}  // namespace GameCore
