#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Vec2.h"
#include "game/core/board/TileList.h"

namespace GameView {

// The bar as the replay sees it.
class IBagView {
 public:
  virtual ~IBagView() = default;
  virtual void FlyToBag(GameCore::TileData& tile, Engine::Action finish) = 0;
  virtual void FlyAway(GameCore::TileData& tile, Engine::Action finish) = 0;  // lets go of it and closes the gap
  virtual void DoMatch3(const GameCore::TileList& tiles, Engine::Action finish) = 0;
  virtual void SyncAndResetTiles() = 0;       // every tile to the slot that the rules give it
  virtual Engine::Vec2 AttackStartPos() = 0;  // from where a match strikes a blocker
  virtual void Shake() {}                     // a prop finds nothing to do
};

}  // namespace GameView
