#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/core/GameManager.h"
#include "game/core/board/LevelSaveData.h"
#include "makers/levels/Dice.h"
#include "makers/levels/LevelPlan.h"

namespace LevelMaker {

struct Variant {
  std::string Text;
  int WinRate = 0;  // of the automatic player, in per cent
};

// Finds variants of a board that are as hard as wanted, by playing them with the real rules. The number of kinds sets
// the rough difficulty; which tile lies where, and so the seed, matters as much.
class VariantChooser {
 public:
  static constexpr int Wanted = 10;

  VariantChooser(const GameCore::LevelSaveData& board, uint32_t seed) : _board(board), _dice(seed) {}

  // Ten, the hardest first; fewer when the board does not have them.
  std::vector<Variant> Choose(const LevelPlan::Difficulty& difficulty);

 private:
  static constexpr int Seeds = 50;
  static constexpr int Games = 20;

  std::vector<Variant> PlayAll(int kinds);
  int WinRate(const std::string& text);

  const GameCore::LevelSaveData& _board;
  Dice _dice;
  GameCore::GameManager _game;
};

}  // namespace LevelMaker
