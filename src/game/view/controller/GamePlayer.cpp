#include "game/view/controller/GamePlayer.h"

#include "app/kit/scenes/SceneActions.h"
#include "game/core/GameManager.h"

namespace GameView {

void GamePlayer::OnStart() {
  if (GameCore::GameManager::Instance().InitGame(App::SceneActions::NextLevel())) return _gamePlayerView->Init();
  App::SceneActions::BackToHomeScene();  // none of its boards could be read, which the log tells
}

}  // namespace GameView
