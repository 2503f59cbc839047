#pragma once

#include <vector>

#include "game/core/catalogue/CatalogueEnums.h"
#include "game/core/record/ITileActionModel.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/service/PartServices.h"
#include "player/reward/Reward2.h"

namespace GameCore {

// Turns boosters that the player brings into a level into skill tiles on the board or the stage.
class BoosterRewardHandler {
 public:
  explicit BoosterRewardHandler(const PartServices& services) : _services(services) {}

  // Both answer the records that show the tiles' arrival.
  ActionList DoIssueTileRewards(const std::vector<Player::Reward2>& rewards, AreaEnum area);
  ActionList DoIssueTileRewards(const TileCounts& counts, AreaEnum area);
  static int GetAssociatedTileId(int assetId);  // -1 for assets that bring no tile

 private:
  PartServices _services;
};

}  // namespace GameCore
