#pragma once

#include <memory>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "game/core/record/ITileActionModel.h"
#include "player/AssetEnum.h"

namespace GameView {

class GameViewService;

// Plays the level on the screen in the player's place. It hears when everything that a step brought has been seen.
class ILevelBotRunner {
 public:
  using Replay = Engine::Delegate<void(const GameCore::ActionList&)>;

  virtual ~ILevelBotRunner() = default;
  virtual void StartSimulate() {}  // the board of a part is there
  virtual void OnClickTileFinished(const GameCore::ActionList& /*actions*/) {}
  virtual void OnUsePropFinished(Player::AssetEnum /*prop*/, const GameCore::ActionList& /*actions*/) {}  // or a revive
  virtual void BeginAutoTest(const Replay& /*replay*/) {}  // hasty taps; each time the records of some are handed over
  virtual bool IsReviving() const { return false; }        // the bar is full, and it goes on without asking the player
};

// Gives each level on the screen its runner; the level tools set their own at launch.
class ILevelBot : public Engine::Provided<ILevelBot> {
 public:
  virtual std::unique_ptr<ILevelBotRunner> MakeRunner(const GameViewService& /*service*/) {
    return std::make_unique<ILevelBotRunner>();
  }
};

}  // namespace GameView
