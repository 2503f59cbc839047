#pragma once

#include <optional>

#include "makers/levels/Cover.h"
#include "makers/levels/Dice.h"
#include "makers/levels/Recipe.h"

namespace LevelMaker {

// Makes boards by recipe: symmetric layers of simple shapes, each half a tile aside of the one below, and at most one
// special thing on them.
class LayoutMaker {
 public:
  explicit LayoutMaker(uint32_t seed) : _dice(seed) {}

  // A board that keeps every rule. Throws when the recipe allows none.
  GameCore::LevelSaveData Make(const Recipe& recipe, const std::string& templateId);

 private:
  std::optional<GameCore::LevelSaveData> Try(const Recipe& recipe);
  std::optional<Tiles> Stack(const Recipe& recipe, int count);
  // Two of the same height beside the lowest row, fanning outwards.
  void AddTowers(const Recipe& recipe, int height, GameCore::LevelSaveData& board);
  bool AddSpecial(Feature feature, GameCore::LevelSaveData& board);
  bool AddDebuffs(int debuffId, std::vector<int> candidates, int count, GameCore::LevelSaveData& board);
  // One lock and what opens it, which must not lie below it.
  bool AddLock(int lockId, int openerId, int openerCount, bool areOpenersCovered, GameCore::LevelSaveData& board);
  void AddSecondFamily(GameCore::LevelSaveData& board);

  Dice _dice;
};

}  // namespace LevelMaker
