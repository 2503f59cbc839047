#pragma once

#include <algorithm>

#include "game/core/catalogue/TileTypeValues.h"

namespace LevelMaker {

// A blocker that waits for others to be cleared.
struct Lock {
  int Id;
  int OpenerId;
  int OpenersOfEach;
  bool OpensAtOnce;  // as soon as the opener is free; others are matched in the bar
};

inline constexpr Lock StoneLock{GameCore::TileTypeValues::BlockerStoneId, 10016, 3, false};         // hammers
inline constexpr Lock GlassBoxLock{GameCore::TileTypeValues::BlockerGlassBoxId, 10031, 1, true};    // a key
inline constexpr Lock FlowerPotLock{GameCore::TileTypeValues::BlockerFlowerPotId, 10051, 3, true};  // drops of water
inline constexpr Lock Locks[] = {StoneLock, GlassBoxLock, FlowerPotLock};

constexpr bool IsLock(int tileId) {
  return std::ranges::any_of(Locks, [=](const Lock& lock) { return lock.Id == tileId; });
}
constexpr bool IsOpener(int tileId) {
  return std::ranges::any_of(Locks, [=](const Lock& lock) { return lock.OpenerId == tileId; });
}

}  // namespace LevelMaker
