#pragma once

#include <string>

#include "game/core/catalogue/CatalogueEnums.h"

namespace LevelMaker {

// The one special thing of a board.
enum class Feature { None, Golden, Towers, Sand, Stone, Ice, Grass, Box, Coins };
const Engine::EnumNames<Feature>& NamesOf(Feature);

// What a board is made from: its normal tiles, and the lowest layer's size in tiles. Every further layer is one tile
// smaller in both directions.
struct Recipe {
  int Tiles = 9;
  int Layers = 1;
  int Width = 3;
  int Height = 3;
  Feature Special = Feature::None;
  bool IsPlain = false;  // full layers without holes
  bool operator==(const Recipe&) const = default;

  static void Describe(Engine::TypeBuilder<Recipe>& type);
};

}  // namespace LevelMaker
