#pragma once

#include "engine/base/Vec2.h"
#include "game/core/board/GridPosition.h"

namespace Tools {

// Between places of a board and points around its middle, y upwards. The first and the last place lie on the edges of
// the held size.
class TileViewCaculateHelper {
 public:
  // The largest size with equal steps in both directions. Throws for a board without places.
  static Engine::Vec2 GetMaxWidthHeightCanHold(int maxX, int maxY, Engine::Vec2 area);
  static Engine::Vec2 GetTileCenterPointForPosition(GameCore::GridPosition position, int maxX, int maxY,
                                                    Engine::Vec2 held);
  // The nearest place; (-1, -1) more than half a step outside.
  static GameCore::GridPosition GetTilePositionFromHitPoint(Engine::Vec2 point, int maxX, int maxY, Engine::Vec2 held);
};

}  // namespace Tools
