/*
 * Binds action names to functions that grant rewards, raise guide counters, record boosters and
 * keep story progress in the data under Ferrule::RootAttr(). Granting goes through Inventory,
 * either with a report or without one. The story functions share one reward text, which gathers
 * until it is claimed or dropped.
 */
#include "player/actions/AssetActions.h"

#include "player/Ferrule.h"
#include "player/actions/Inventory.h"
#include "player/reward/RewardHelper.h"

namespace Player {

using Framework::Leaf;

namespace {

void GainReward(std::string rewardText) { Inventory::AddReward(RewardHelper::ParseReward(rewardText)); }
void GainRewardAndReport(std::string rewardText, std::string source) {
  Inventory::AddRewardAndReport(rewardText, source);
}
void RecordBoosters(std::string boosters) { Ferrule::RootAttr().asset.boosters = boosters; }
void IncreaseTileGuide() { Ferrule::RootAttr().guide.tile_strong_count += 1; }
void IncreasePropGuide() { Ferrule::RootAttr().guide.prop_strong_count += 1; }

// reward: of a scene that is finished now. It joins one that still waits.
void SaveStoryProgress(std::string progress, std::string reward) {
  StoryAttr& story = Ferrule::RootAttr().story;
  story.progress = progress;
  if (reward.empty()) return;
  const std::string waiting = story.reward;
  // Only the part after the first '|' is appended: "a|1_2" waiting and "b|3_4" new give
  // "a|1_2;3_4". Without a '|', npos + 1 wraps to 0 and the whole text is appended.
  story.reward = waiting.empty() ? reward : waiting + ";" + reward.substr(reward.find('|') + 1);
}
void ClaimStoryReward() {
  Leaf<std::string>& reward = Ferrule::RootAttr().story.reward;
  Inventory::AddRewardAndReport(reward, "story_complete_reward");
  // Emptied after the grant, which reads the text through this reference; a throw there skips the
  // clearing.
  reward = "";
}
void ForgetStoryReward() { Ferrule::RootAttr().story.reward = ""; }

}  // namespace

void AssetActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("gain_reward", GainReward);
  actions.Register("gain_reward_and_report", GainRewardAndReport);
  actions.Register("record_boosters", RecordBoosters);
  actions.Register("increase_tile_strong_guide", IncreaseTileGuide);
  actions.Register("increase_prop_strong_guide", IncreasePropGuide);
  actions.Register("save_story_progress", SaveStoryProgress, "");
  actions.Register("claim_story_reward", ClaimStoryReward);
  actions.Register("forget_story_reward", ForgetStoryReward);
}

}  // namespace Player
