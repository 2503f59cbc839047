#include "home/page/HomeViewHelper.h"

#include "game/core/level/LevelManager.h"
#include "kit/scenes/SceneActions.h"
#include "player/config/ClientConfig.h"

namespace Home {

int HomeViewHelper::StorySceneEntranceType() {
  return Player::ClientConfig::GameIntValue("story_scene_entrance_type", 1);
}

void HomeViewHelper::GotoNextLevel() {
  const auto& levels = GameCore::LevelManager::Instance();
  if (!levels.HasNextLevel()) return;
  if (const auto level = levels.GetCurrentLevelId()) App::SceneActions::GotoGameScene(*level);
}

}  // namespace Home
