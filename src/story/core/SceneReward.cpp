/*
 * Picks the reward text of a scene: none while the switch is off, which is also its default, else
 * the row's own text, or the usual one where the row has none.
 */
#include "story/core/SceneReward.h"

#include "kit/story/MainStoryRepository.h"
#include "story/core/SceneData.h"

namespace Story {

std::string SceneReward::Of(const SceneData& scene) {
  constexpr const char* Usual = "901|100_2000;502_1;506_1;503_2";
  const std::string& reward = scene.SceneRawMeta().SceneCompleteRewardId;
  if (!App::IConfigProvider::Current().ClientGameConfigBoolValue("story_complete_reward_switch", false)) return "";
  return reward.empty() ? Usual : reward;
}

}  // namespace Story
