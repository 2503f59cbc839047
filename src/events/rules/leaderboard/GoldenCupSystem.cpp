/*
 * Supplies the leaderboard rules with the cups of a won level, a default join reward and the
 * storage of the player's numbers. Those numbers lie in GoldenCupRecord under three task ids, so
 * LoadUserInfo and RecordUserInfo must agree on the id of each.
 */
#include "events/rules/leaderboard/GoldenCupSystem.h"

#include "events/rules/engine/LevelTypeTable.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/reward/RewardHelper.h"

namespace Events {

using Player::ActivityRankingUserInfo;
using Player::GoldenCupRecord;

// The base receives _info before that member is constructed, so it can only keep the reference at
// this point.
GoldenCupSystem::GoldenCupSystem(ActivityMeta meta)
    : LeaderboardSystem(_info), _info(std::move(meta), *this, {.IsResumable = true}) {}

int GoldenCupSystem::CountItems(const Player::LevelPassUpdateModel& model) const {
  return LevelTypeTable::GetValue("golden_cup_level_cup_get_count", model.LevelType, {1, 2, 5, 1});
}

std::optional<Player::Reward2> GoldenCupSystem::GetDefaultJoinReward() const {
  return Player::RewardHelper::ParseReward("300_30");
}

ActivityRankingUserInfo GoldenCupSystem::LoadUserInfo() const {
  const auto& values = Read<GoldenCupRecord>().TaskValues;
  const auto load = [&](int taskId, int otherwise) {
    const auto* value = values.Find(taskId);
    return value ? value->IntValue : otherwise;
  };
  // A missing effort loads as -1, which UpdateLevelCost takes as "no start fixed yet"; 0 would
  // pass for a real start.
  return {load(CurUserTaskID, 0), load(BotDefaultTaskID, -1), load(BotTaskID, -1)};
}

void GoldenCupSystem::RecordUserInfo(const ActivityRankingUserInfo& info) {
  auto& values = Edit<GoldenCupRecord>().TaskValues;
  values.Set(CurUserTaskID, {info.UserItem, 0, "Me"});
  values.Set(BotTaskID, {info.UserCost, 0, ""});
  values.Set(BotDefaultTaskID, {info.UserCostBeforeSystem, 0, ""});
}

}  // namespace Events
