#include "events/rules/track/BountyTreasureSystem.h"

#include <algorithm>

#include "events/rules/engine/LevelTypeTable.h"

namespace Events {

// Each hunt has a setting of its own, such as "bounty_treasure_tile_get_multiplier".
int BountyTreasureSystem::GetMultiplier(int levelType) const {
  return LevelTypeTable::GetValue(_info.GetMeta().Word() + "_tile_get_multiplier", levelType);
}

// No more than the open stages need, before the tiles are multiplied: the last stage may be overshot.
int BountyTreasureSystem::GetRealAddCount(int tileCount, int levelType) const {
  return std::max(0, std::min(GetMissingItemCount(), tileCount)) * GetMultiplier(levelType);
}

void BountyTreasureSystem::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  if (const int tiles = GetRealAddCount(model.TileCount, model.LevelType); tiles > 0) AddItems(tiles);
}

}  // namespace Events
