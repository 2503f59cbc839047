/*
 * Turns a recipe into a board by trial: a board is rolled, checked with FindFault and thrown away
 * if a rule is broken. One trial raises the hill first, then sets the towers beside it, and then
 * adds the special things, which need the finished tiles to work on. The dice run on from trial to
 * trial, so repeating a tile count can still give another board.
 */
#include "makers/levels/LayoutMaker.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <tuple>

#include "game/core/catalogue/TileTypeValues.h"
#include "makers/levels/Hill.h"
#include "makers/levels/LevelRules.h"
#include "makers/levels/SpecialTiles.h"

namespace LevelMaker {

using GameCore::LevelSaveData;
namespace Ids = GameCore::TileTypeValues;

LevelSaveData LayoutMaker::Make(const Recipe& recipe, const std::string& templateId) {
  std::string fault;
  for (int attempt = 0; attempt < 200; ++attempt) {
    // Steep boards leave too few free tiles, flat ones too many: some more or less help.
    const int step = (attempt / 10 + 1) / 2 * 3;
    // Ten attempts share a tile count: 0 to 9 take the recipe's own, 10 to 19 three fewer, 20 to
    // 29 three more, 30 to 39 six fewer, down to thirty fewer for the last ten. Steps of three
    // keep the remainder by three, on which the matching rules depend.
    const int tiles = recipe.Tiles + (attempt / 10 % 2 == 0 ? step : -step);
    LevelSaveData board = Try(recipe, tiles);
    board.Version = Version;
    board.TemplateId = templateId;
    fault = FindFault(board);
    if (fault.empty()) return board;
  }
  throw std::runtime_error("no board fits the recipe of " + templateId + ", " + recipe.ToText() + ": " + fault);
}

LevelSaveData LayoutMaker::Try(const Recipe& recipe, int tiles) {
  const bool hasTowers = std::ranges::any_of(recipe.Specials, &Special::AreTowers);
  const int towerHeight = hasTowers ? 4 + _dice.Below(2) : 0;
  int count = tiles - 2 * towerHeight;
  for (const Special& special : recipe.Specials) count += SpecialTiles::TilesOf(special);

  LevelSaveData board;
  board.LevelWidth = Cover::Width;
  board.LevelHeight = Cover::Height;
  board.LevelData = Hill(recipe.Outline, _dice.Pick(_layerings)).Raise(count);
  if (hasTowers) AddTowers(towerHeight, board);
  SpecialTiles specials(board, _dice);
  for (const Special& special : recipe.Specials) specials.Add(special);
  if (recipe.Tiles >= 60 && _dice.Percent(25)) AddSecondFamily(board);
  std::ranges::sort(board.LevelData, {}, [](const Tile& tile) { return std::tuple(tile.Z, tile.Y, tile.X); });
  return board;
}

void LayoutMaker::AddTowers(int height, LevelSaveData& board) {
  constexpr int Left = 1, Right = 3;
  constexpr int Width = 3, Distance = 3;  // half-cells that a tower needs, and to the tile above it
  const auto [first, last] = std::ranges::minmax(board.LevelData, {}, &Tile::X);
  const int left = first.X + 1, right = last.X - 1;
  const auto [highest, lowest] = std::ranges::minmax(board.LevelData, {}, &Tile::Y);
  int y = lowest.Y;
  for (const Tile& tile : board.LevelData) {
    if (std::min(std::abs(tile.X - left), std::abs(tile.X - right)) < Width) y = std::max(y, tile.Y + Distance);
  }
  // Bounds the shift below: tooLow can then be at most highest.Y, so moving everything up never
  // pushes the topmost tile above row 0. first, last, highest and lowest are copies, so the shift
  // does not change them.
  y = std::min(y, highest.Y + Cover::Height - 1);
  const int tooLow = std::max(0, y - (Cover::Height - 1));
  for (Tile& tile : board.LevelData) tile.Y -= tooLow;
  for (const auto& [x, direction] : {std::pair(left, Left), std::pair(right, Right)}) {
    board.StackData.push_back({x, y - tooLow, direction});
    for (int z = 0; z < height; ++z) board.LevelData.push_back({x, y - tooLow, z, Ids::RandomIdA});
  }
}

void LayoutMaker::AddSecondFamily(LevelSaveData& board) {
  std::vector<Tile*> normal;
  for (Tile& tile : board.LevelData) {
    if (tile.TileId == Ids::RandomIdA) normal.push_back(&tile);
  }
  std::ranges::stable_sort(normal, std::greater(), &Tile::Z);
  // A third of the normal tiles, rounded down to a multiple of three: 60 tiles give 20, then 6
  // triples, so 18. The sort puts the upper layers first, so these change family. The pointers
  // hold because nothing is added to LevelData meanwhile.
  const int count = std::ssize(normal) / 3 / 3 * 3;
  for (int i = 0; i < count; ++i) normal[i]->TileId = Ids::RandomIdB;
}

}  // namespace LevelMaker
