/*
 * Supplies the flower event's part of the leaderboard rules: which tiles count, how many flowers a
 * level yields and where the player's info is stored. The tile ids are read from the settings
 * once, at construction, while the multiplier is looked up at each call.
 */
#include "events/rules/leaderboard/FlowerFestivalSystem.h"

#include <algorithm>

#include "events/rules/engine/LevelTypeTable.h"
#include "foundation/log/LogManager.h"
#include "player/config/ServerConfig.h"
#include "player/events/records/FlowerFestivalRecord.h"

namespace Events {

using Player::ActivityState;
using Player::FlowerFestivalRecord;

namespace {
int FlowerMultiplier(int levelType) {
  return LevelTypeTable::GetValue("flower_festival_level_get_multiple", levelType);
}
}  // namespace

// The base gets a reference to _info before that member is constructed, so base constructors may
// keep it but not use it.
FlowerFestivalSystem::FlowerFestivalSystem(ActivityMeta meta)
    : LeaderboardSystem(_info),
      _info(std::move(meta), *this),
      _collectTileIds(Player::ServerConfig::GameIntArrayValue("flower_festival_collect_tile_id")) {}

bool FlowerFestivalSystem::CanCollect() {
  // An event that is only offered collects as well, not just a joined one.
  return State() == ActivityState::CanJoin || State() == ActivityState::Active;
}

bool FlowerFestivalSystem::IsCollectTileId(int tileId) {
  return std::ranges::find(_collectTileIds, tileId) != _collectTileIds.end();
}

int FlowerFestivalSystem::GetTileMultiplier(int levelType) { return FlowerMultiplier(levelType); }

int FlowerFestivalSystem::CountItems(const Player::LevelPassUpdateModel& model) const {
  int flowers = 0;
  for (const int tileId : _collectTileIds) flowers += model.TileDictionary.GetOr(tileId, 0);
  // With 4 and 3 tiles of two listed kinds and a multiplier of 2 this gives 14. A multiplier of 0
  // is possible and yields nothing; a level type beyond the list takes its first value.
  return flowers * FlowerMultiplier(model.LevelType);
}

std::optional<Player::Reward2> FlowerFestivalSystem::GetDefaultJoinReward() const {
  using namespace Foundation;
  // There is no fallback reward: each call logs a fatal entry and returns empty, which callers
  // must handle.
  LogManager::LogFatal("Flower Festival join task reward is null ", nullptr, LogModules::Activity, FatalLevel::P1);
  return {};
}

Player::ActivityRankingUserInfo FlowerFestivalSystem::LoadUserInfo() const {
  return Read<FlowerFestivalRecord>().UserInfo;
}
void FlowerFestivalSystem::RecordUserInfo(const Player::ActivityRankingUserInfo& info) {
  Edit<FlowerFestivalRecord>().UserInfo = info;
}

}  // namespace Events
