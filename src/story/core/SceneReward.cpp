#include "story/core/SceneReward.h"

#include "kit/story/MainStoryRepository.h"
#include "story/core/SceneData.h"

namespace Story {

void SceneReward::Keep(const SceneData& scene) {
  constexpr const char* RecentlyAquiredReward = "MainStory_DataManager_RecentlyAquiredReward";
  constexpr const char* Usual = "901|100_2000;502_1;506_1;503_2";
  const std::string& reward = scene.SceneRawMeta().SceneCompleteRewardId;
  if (!App::IConfigProvider::Current().ClientGameConfigBoolValue("story_complete_reward_switch", false)) return;
  App::IPrefsApi::Current().SetString(RecentlyAquiredReward, reward.empty() ? Usual : reward);
}

}  // namespace Story
