#pragma once

#include "game/core/catalogue/TileTypeValues.h"

namespace LevelMaker {

// A blocker that waits for others to be cleared.
struct Lock {
  int Id;
  int OpenerId;
  int OpenersOfEach;
};

inline constexpr Lock StoneLock{GameCore::TileTypeValues::BlockerStoneId, 10016, 3};        // hammers
inline constexpr Lock GlassBoxLock{GameCore::TileTypeValues::BlockerGlassBoxId, 10031, 1};  // a key

}  // namespace LevelMaker
