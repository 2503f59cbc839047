#pragma once

#include "engine/base/Vec2.h"
#include "game/view/tiles/TileViewParticle.h"

namespace GameView {

class GameViewService;

class TileViewParticleHelper {
 public:
  // A burst on the board's layer of effects; nobody need wait for it. position: in the world; toState: of a golden
  // tile.
  static void PlayTileViewParticle(GameViewService& service, float scale, Engine::Vec2 position,
                                   TileViewParticleEnum particle, int toState = 0);
};

}  // namespace GameView
