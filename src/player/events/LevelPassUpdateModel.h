#pragma once

#include "engine/base/OrderedMap.h"

namespace Player {

// What the live events learn of a passed level.
struct LevelPassUpdateModel {
  int LevelCount = 0;
  int TileCount = 0;
  int LevelType = 0;
  Engine::OrderedMap<int, int> TileDictionary;  // tile id to how many were collected
};

}  // namespace Player
