#include "events/rules/engine/ActivityClaim.h"

#include "events/rules/engine/ActivityInfo.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/reward/RewardHelper.h"

namespace Events {

using Player::ActivityType;

namespace {

// Under which the reward is reported.
std::string SourceOf(ActivityType type) {
  const auto* info = Player::Request::GetInfo<ActivityInfo>(type);
  return info ? "activity_" + info->GetMeta().Word() : "activity";
}

}  // namespace

bool ActivityClaim::Claim(ActivityType type, int taskId, int rewardId, const std::optional<Player::Reward2>& reward) {
  const std::string content = reward ? Player::RewardHelper::ConvertRewardToStr(*reward) : "";
  if (Player::Ferrule::DoAction("claim_reward", type, taskId, rewardId, content, SourceOf(type))) return true;
  // The rules may have gone on to the next window, which is undone.
  Player::Ferrule::DoAction("back_to_home");
  return false;
}

}  // namespace Events
