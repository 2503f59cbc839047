#pragma once

#include <memory>

#include "engine/base/Provided.h"
#include "game/core/record/ITileActionModel.h"
#include "player/AssetEnum.h"

namespace GameView {

class GameViewService;

// Plays the level on the screen in the player's place. It hears when everything that a step brought has been seen.
class ILevelBotRunner {
 public:
  virtual ~ILevelBotRunner() = default;
  virtual void StartSimulate() {}  // the board of a part is there
  virtual void OnClickTileFinished(const GameCore::ActionList& /*actions*/) {}
  virtual void OnUsePropFinished(Player::AssetEnum /*prop*/, const GameCore::ActionList& /*actions*/) {}  // or a revive
};

// Gives each level on the screen its runner; the level tools set their own at launch.
class ILevelBot : public Engine::Provided<ILevelBot> {
 public:
  virtual std::unique_ptr<ILevelBotRunner> MakeRunner(const GameViewService& /*service*/) {
    return std::make_unique<ILevelBotRunner>();
  }
};

}  // namespace GameView
