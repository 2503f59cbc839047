/*
 * Each time the component is enabled it asks the entrance icon to show itself, having initialised
 * it once before that; at the start it also sets the reward box sprite, if the config switch is
 * on.
 */
#include "story/entry/home/MainStoryInitializer.h"

#include <utility>

#include "kit/story/MainStoryRepository.h"

namespace Story {

using App::MainStoryRepository;

void MainStoryInitializer::ActiveAction() {
  // The exchange returns the old flag, so Init runs at the first enabling and TryShow alone at
  // later ones.
  if (!std::exchange(_inited, true)) _entranceIcon->Init();
  _entranceIcon->TryShow();
}

void MainStoryInitializer::LoadBoxIcon() {
  if (!MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_complete_reward_switch", false)) return;
  MainStoryRepository::SceneFinishRewardAction().IconRewardBoxSprite =
      Engine::Sprite::Find("Common/story_box_reward_box_small");
}

void MainStoryInitializer::Describe(Engine::TypeBuilder<MainStoryInitializer>& type) {
  type.Members<&MainStoryInitializer::_entranceIcon>();
}

}  // namespace Story
