#pragma once

#include "engine/base/Delegate.h"
#include "game/core/record/ClickResults.h"

namespace GameView {

// The level on the screen, as its ending sees it.
class IEndingLevel {
 public:
  virtual ~IEndingLevel() = default;
  virtual void Celebrate() = 0;    // the last match is made
  virtual int CollectCoins() = 0;  // the level is won: what its tiles have dropped counts
  virtual void OnResult() = 0;     // reports how it went, before the result is saved
  virtual void OnBagFull() = 0;    // reports it, after the player was asked how to go on
  virtual void HideBars(Engine::Action hidden) = 0;
  virtual void PlayRevive(GameCore::ReviveResult revive) = 0;
  virtual void Close() = 0;  // lets go of its views; the scene leaves in this frame
  virtual int SecondsPlayed() = 0;
};

}  // namespace GameView
