#pragma once

#include <vector>

#include "game/core/board/Grid.h"
#include "game/core/board/LevelSaveData.h"

namespace LevelMaker {

using Tile = GameCore::LevelSaveData::Tile;
using Tiles = std::vector<Tile>;

// Which tiles of a layout lie over which. Follows the list: tiles are named by their place in it.
class Cover {
 public:
  static constexpr int Width = 17;  // of every board, in half-cells
  static constexpr int Height = 19;
  static constexpr int MiddleX = 8;  // of a tile in the middle
  static constexpr int MiddleY = 9;

  explicit Cover(const Tiles& tiles);

  bool IsCovered(int tile) const { return !_above[tile].empty(); }
  const std::vector<int>& Above(int tile) const { return _above[tile]; }  // overlapping ones on higher layers
  std::vector<int> Free() const;
  std::vector<int> Covered() const;
  // Everything that stays covered while this tile lies there.
  std::vector<bool> LockedBy(int tile) const;

 private:
  std::vector<std::vector<int>> _above;
};

inline bool Overlap(const Tile& a, const Tile& b) {
  return a.X - b.X < 2 && b.X - a.X < 2 && a.Y - b.Y < 2 && b.Y - a.Y < 2;
}

}  // namespace LevelMaker
