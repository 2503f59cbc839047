#pragma once

#include <string>
#include <vector>

#include "makers/levels/Drawing.h"
#include "makers/levels/Special.h"

namespace LevelMaker {

// What a board is made from.
struct Recipe {
  int Tiles = 9;  // normal ones, about
  Drawing Outline;
  std::vector<Special> Specials;

  std::string ToText() const;  // "Heart 81 Golden Ice"
};

}  // namespace LevelMaker
