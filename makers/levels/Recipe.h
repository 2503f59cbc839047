#pragma once

#include <string>
#include <vector>

#include "game/core/catalogue/CatalogueEnums.h"
#include "makers/levels/Drawing.h"

namespace LevelMaker {

// The special things of boards.
enum class Feature {
  Golden,
  Towers,
  Sand,
  Stone,
  Ice,
  Grass,
  Box,
  Coins,
  Fireworks,
  Ladybirds,
  Rabbits,
  FlowerPot,
  Balloons,
  Gifts,
  ToyBoxes,
  Brooms
};
const Engine::EnumNames<Feature>& NamesOf(Feature);

// What a board is made from.
struct Recipe {
  int Tiles = 9;  // normal ones, about
  Drawing Outline;
  std::vector<Feature> Specials;

  std::string ToText() const;  // "Heart 81 Golden Ice"
};

}  // namespace LevelMaker
