#include "game/view/controller/GamePlayer.h"

#include "game/core/GameManager.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"

namespace GameView {

void GamePlayer::OnStart() {
  if (GameCore::GameManager::Instance().InitGame(App::SceneActions::NextLevel())) {
    Player::Ferrule::DoAction("level_enter");  // from now on the level costs a life, also if the game is ended
    return _gamePlayerView->Init();
  }
  App::SceneActions::BackToHomeScene();  // none of its boards could be read, which the log tells
  App::SceneActions::FetchLevel();
}

}  // namespace GameView
