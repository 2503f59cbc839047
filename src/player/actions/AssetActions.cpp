#include "player/actions/AssetActions.h"

#include "player/Ferrule.h"
#include "player/actions/Inventory.h"
#include "player/reward/RewardHelper.h"

namespace Player {

namespace {

void GainReward(std::string rewardText) { Inventory::AddReward(RewardHelper::ParseReward(rewardText)); }
void GainRewardAndReport(std::string rewardText, std::string source) {
  Inventory::AddRewardAndReport(rewardText, source);
}
void RecordBoosters(std::string boosters) { Ferrule::RootAttr().asset.boosters = boosters; }
void CountTryAgainAd() { Inventory::CountRewardedAd(AssetEnum::extra_space); }
void IncreaseTileGuide() { Ferrule::RootAttr().guide.tile_strong_count += 1; }
void IncreasePropGuide() { Ferrule::RootAttr().guide.prop_strong_count += 1; }
void SaveStoryProgress(std::string progress) { Ferrule::RootAttr().story.progress = progress; }

}  // namespace

void AssetActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("gain_reward", GainReward);
  actions.Register("gain_reward_and_report", GainRewardAndReport);
  actions.Register("record_boosters", RecordBoosters);
  actions.Register("reward_ad_try_again_extra_space", CountTryAgainAd);
  actions.Register("increase_tile_strong_guide", IncreaseTileGuide);
  actions.Register("increase_prop_strong_guide", IncreasePropGuide);
  actions.Register("save_story_progress", SaveStoryProgress);
}

}  // namespace Player
