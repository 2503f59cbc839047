#pragma once

#include "engine/base/Delegate.h"

namespace GameCore {
class TileData;
}

namespace GameView {

// The top bar as the replay sees it.
class ITopView {
 public:
  virtual ~ITopView() = default;
  virtual void SetCoin(int count, GameCore::TileData* fromTile, Engine::Action finish) = 0;  // flies to the counter
  virtual void OnTilesCollected(int count) = 0;
};

}  // namespace GameView
