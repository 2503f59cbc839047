#include "events/rules/track/BountyTreasureSystem.h"

#include <algorithm>

#include "events/rules/engine/LevelTypeTable.h"

namespace Events {

namespace {
int TileMultiplier(int levelType) { return LevelTypeTable::GetValue("bounty_treasure_tile_get_multiplier", levelType); }
}  // namespace

int BountyTreasureSystem::GetTileMultiplier(int levelType) { return TileMultiplier(levelType); }

// No more than the open stages need, before the tiles are multiplied: the last stage may be overshot.
int BountyTreasureSystem::GetRealAddCount(int tileCount, int levelType) const {
  return std::max(0, std::min(GetMissingItemCount(), tileCount)) * TileMultiplier(levelType);
}

void BountyTreasureSystem::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  if (const int tiles = GetRealAddCount(model.TileCount, model.LevelType); tiles > 0) AddItems(tiles);
}

}  // namespace Events
