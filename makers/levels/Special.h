#pragma once

#include <string>

#include "engine/base/Describe.h"

namespace LevelMaker {

// Something that boards can have besides normal tiles. One with neither tile nor debuff is a pair of towers.
struct Special {
  std::string Name;
  int From = 1;    // the level that introduces it
  int Tile = 0;    // that takes the place of normal ones; of a lock, which brings its openers along
  int Debuff = 0;  // that lies on normal ones
  int Count = 0;

  bool AreTowers() const { return Tile == 0 && Debuff == 0; }
  bool operator==(const Special&) const = default;
  static void Describe(Engine::TypeBuilder<Special>& type);
};

}  // namespace LevelMaker
