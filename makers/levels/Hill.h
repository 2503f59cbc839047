#pragma once

#include <vector>

#include "makers/levels/Cover.h"
#include "makers/levels/Drawing.h"

namespace LevelMaker {

// Piles tiles up on an outline, each layer half a tile aside of the one below, higher where the drawings say so.
class Hill {
 public:
  Hill(const Drawing& outline, const Drawing& layering);

  // About so many tiles: up to three more or fewer, and a multiple of three away. Clearly fewer only where the outline
  // carries no more. What is symmetric in the drawings stays so.
  Tiles Raise(int count) const;

 private:
  static constexpr int HighestWeight = 9;

  Tiles RaiseTo(int level) const;
  static bool Carries(const Tiles& tiles, const Tile& tile);
  void TakeOff(Tiles& tiles, int count, int level) const;
  int Room(const Tile& tile, int level) const;  // how far it is from the highest that may lie there
  int Mirrored(int x) const { return 2 * (_width - 1) - x; }

  int _width;  // in tiles
  int _height;
  std::vector<std::vector<int>> _weights;  // how fast each place of the lowest layer rises; 0 is a gap
  bool _isSymmetric;
};

}  // namespace LevelMaker
