#include "game/view/controller/GamePlayer.h"

#include "game/core/GameManager.h"
#include "kit/scenes/SceneActions.h"

namespace GameView {

void GamePlayer::OnStart() {
  if (GameCore::GameManager::Instance().InitGame(App::SceneActions::NextLevel())) return _gamePlayerView->Init();
  App::SceneActions::BackToHomeScene();  // none of its boards could be read, which the log tells
}

}  // namespace GameView
