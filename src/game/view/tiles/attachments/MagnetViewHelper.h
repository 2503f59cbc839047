#pragma once

#include "engine/base/Delegate.h"
#include "player/AssetEnum.h"

namespace GameView {

class GameViewService;

class MagnetViewHelper {
 public:
  // Over the board; that of the magnet prop begins at its button.
  static void Play(GameViewService& service, Player::AssetEnum prop, Engine::Action finished);
  static const char* GetTemplatePath(Player::AssetEnum prop);
};

}  // namespace GameView
