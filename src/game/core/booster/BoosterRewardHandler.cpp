#include "game/core/booster/BoosterRewardHandler.h"

namespace GameCore {

ActionList BoosterRewardHandler::DoIssueTileRewards(const std::vector<Player::Reward2>&, AreaEnum) { return {}; }
ActionList BoosterRewardHandler::DoIssueTileRewards(const TileCounts&, AreaEnum) { return {}; }
int BoosterRewardHandler::GetAssociatedTileId(int) { return -1; }

}  // namespace GameCore
