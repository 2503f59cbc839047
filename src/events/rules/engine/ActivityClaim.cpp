#include "events/rules/engine/ActivityClaim.h"

#include "player/Ferrule.h"
#include "player/reward/RewardHelper.h"

namespace Events {

using Player::ActivityType;
using Player::Ferrule;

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
  const bool isGranted =
      !reward ||
      Ferrule::DoAction("gain_reward_and_report", Player::RewardHelper::ConvertRewardToStr(*reward), SourceOf(type));
  return isGranted && Ferrule::DoAction("claim_reward", type, taskId, rewardId);
}

}  // namespace Events
