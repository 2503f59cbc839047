#pragma once

#include <vector>

#include "game/core/board/LevelSaveData.h"
#include "makers/levels/Dice.h"
#include "makers/levels/Recipe.h"

namespace LevelMaker {

// Makes boards by recipe: a hill of tiles on the recipe's outline, and the special things on it.
class LayoutMaker {
 public:
  static constexpr int Version = 1;  // of its boards; those from the level editor have 0

  // layerings: one of them is chosen for outlines without heights of their own.
  LayoutMaker(const std::vector<Drawing>& layerings, uint32_t seed) : _layerings(layerings), _dice(seed) {}

  // A board that keeps every rule. Throws when the recipe allows none.
  GameCore::LevelSaveData Make(const Recipe& recipe, const std::string& templateId);

 private:
  GameCore::LevelSaveData Try(const Recipe& recipe, int tiles);
  // Two of the same height in the lower corners, fanning outwards.
  static void AddTowers(int height, GameCore::LevelSaveData& board);
  static void AddSecondFamily(GameCore::LevelSaveData& board);

  const std::vector<Drawing>& _layerings;
  Dice _dice;
};

}  // namespace LevelMaker
