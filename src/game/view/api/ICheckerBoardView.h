#pragma once

#include "engine/base/Delegate.h"
#include "game/core/board/TileList.h"

namespace Engine {
class Node;
}

namespace GameView {

// The board as the replay sees it. Every `finish` is called once, perhaps before the call returns; it may be null.
class ICheckerBoardView {
 public:
  virtual ~ICheckerBoardView() = default;
  virtual void FlyToCore(GameCore::TileData& tile, Engine::Action finish) = 0;  // from the bar or the stage row
  // needDelay: layer by layer. Without playAnim the views are there at once.
  virtual void AddTileView(const GameCore::TileList& addedTiles, bool needDelay, bool playAnim,
                           Engine::Action finish) = 0;
  virtual void UpdateTileView(const GameCore::TileList& tiles) = 0;     // their place or cover changed
  virtual void TransformTileView(const GameCore::TileList& tiles) = 0;  // they became other tiles
  virtual Engine::Node* GetEffectParentView() = 0;                      // the layer of flights and effects
  virtual void Shuffle(const GameCore::TileList& tiles, Engine::Action finish) = 0;
};

}  // namespace GameView
