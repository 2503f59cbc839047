#pragma once

#include <vector>

#include "engine/base/Delegate.h"
#include "game/core/board/TileList.h"

namespace GameView {

// The stage row as the replay sees it.
class IStagingView {
 public:
  virtual ~IStagingView() = default;
  virtual void FlyToStaging(GameCore::TileData& tile, Engine::Action finish) = 0;
  virtual void AddNewTilesToStaging(const GameCore::TileList& tiles, Engine::Action finish) = 0;
  virtual void Shuffle(const std::vector<GameCore::TileList>& columns, Engine::Action finish) = 0;
};

}  // namespace GameView
