#pragma once

#include <vector>

#include "game/core/catalogue/CatalogueEnums.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

// One entry of a reward.
struct AssetAmount {
  int AssetId = 0;
  int Value = 0;
};

// Turns boosters that the player brings into a level into skill tiles on the board or the stage.
class BoosterRewardHandler {
 public:
  explicit BoosterRewardHandler(const PartServices& services) : _services(services) {}

  // The entries of all rewards in order. Answers the records that show the tiles' arrival.
  ActionList DoIssueTileRewards(const std::vector<AssetAmount>& rewards, AreaEnum area);
  ActionList DoIssueTileRewards(const TileCounts& counts, AreaEnum area);
  static int GetAssociatedTileId(int assetId);  // -1 for assets that bring no tile

 private:
  PartServices _services;
};

}  // namespace GameCore
