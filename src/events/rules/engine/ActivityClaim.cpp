#include "events/rules/engine/ActivityClaim.h"

#include "player/Ferrule.h"
#include "player/reward/RewardHelper.h"

namespace Events {

using Player::ActivityType;

namespace {

// Under which the reward is reported.
const char* SourceOf(ActivityType type) {
  switch (type) {
    case ActivityType::TilePass: return "activity_tile_pass";
    case ActivityType::FlowerFestival: return "activity_flower_festival";
    case ActivityType::GoldenCup: return "activity_golden_cup";
    case ActivityType::BountyTreasure: return "activity_bounty_treasure";
    case ActivityType::WaterRace: return "activity_water_race";
    default: return "activity";
  }
}

}  // namespace

bool ActivityClaim::Claim(ActivityType type, int taskId, int rewardId, const std::optional<Player::Reward2>& reward) {
  const std::string content = reward ? Player::RewardHelper::ConvertRewardToStr(*reward) : "";
  return Player::Ferrule::DoAction("claim_reward", type, taskId, rewardId, content, SourceOf(type));
}

}  // namespace Events
