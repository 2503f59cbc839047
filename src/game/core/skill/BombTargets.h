#pragma once

#include "game/core/board/TileList.h"

namespace GameCore {

struct RuleContext;

// Which tiles a bomb clears: all of one id, the best first. Empty when there is no normal tile.
class BombTargets {
 public:
  static TileList ForBomb(const RuleContext& context);     // the id that the surface has most of
  static TileList ForBagBomb(const RuleContext& context);  // a pair of the bar
};

}  // namespace GameCore
