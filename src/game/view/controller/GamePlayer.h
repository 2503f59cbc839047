#pragma once

#include "engine/scene/Component.h"
#include "game/view/controller/GamePlayerView.h"

namespace GameView {

// The beginning of the level's scene: starts the level that was chosen for it.
class GamePlayer : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<GamePlayer>& type) { type.Members<&GamePlayer::_gamePlayerView>(); }

 private:
  Engine::Ref<GamePlayerView> _gamePlayerView;
};

}  // namespace GameView
