/*
 * Small static helpers that settle how the player enters the story and lead from the home page to
 * the life popup or the next level. They keep no state and read the client config and the level
 * manager anew on each call.
 */
#include "home/page/HomeViewHelper.h"

#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "home/popups/NoMoreSpacePopup.h"
#include "kit/scenes/SceneActions.h"
#include "player/config/ClientConfig.h"

namespace Home {

int HomeViewHelper::StorySceneEntranceType() {
  // A configured 2 gives ByButton; 1, 3 or a missing entry gives ByIcon.
  const int type = Player::ClientConfig::GameIntValue("story_scene_entrance_type", ByIcon);
  return type == ByButton ? ByButton : ByIcon;  // without either there would be no way into a level
}

void HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType titleType, Engine::Action closed) {
  Framework::PopupManager::Instance().Push<NoMoreSpacePopup>(std::make_shared<PopupNoMoreSpaceParam>(titleType),
                                                             std::move(closed));
}

void HomeViewHelper::GotoNextLevel() {
  const auto& levels = GameCore::LevelManager::Instance();
  // Both checks come before PopAll, so the open popups stay where they are when there is no level
  // to go to.
  if (!levels.HasNextLevel()) return;
  const auto level = levels.GetCurrentLevelId();
  if (!level) return;
  Framework::PopupManager::Instance().PopAll();
  App::SceneActions::GotoGameScene(*level);
}

}  // namespace Home
