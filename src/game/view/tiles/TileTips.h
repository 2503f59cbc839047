#pragma once

#include "engine/draw/SpriteView.h"
#include "framework/pool/RecyclableMono.h"

namespace GameCore {
class TileData;
}

namespace GameView {

// A bubble over a blocker with the tile that it waits for.
class TileTips : public Framework::RecyclableMono {
 public:
  void ShowTips(const GameCore::TileData& blocker);  // for a moment, above earlier ones; then back to the pool

  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::TileTipsPool; }
  static void Describe(Engine::TypeBuilder<TileTips>& type);

 private:
  void Hide();

  Engine::Ref<Engine::SpriteView> _tipsIcon;
  static inline int _tipsOrder = 0;
};

}  // namespace GameView
