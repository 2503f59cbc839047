#pragma once

#include <functional>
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
  static constexpr int LargestSeed = 1000;  // that the level editor takes

  // Each variant shows one of the wanted pictures.
  VariantChooser(const GameCore::LevelSaveData& board, uint32_t seed, std::vector<int> wantedPictures);

  // Ten, the hardest first; none when the board does not have them.
  std::vector<Variant> Choose(const LevelPlan::Difficulty& difficulty);

 private:
  static constexpr int Games = 20;  // with each variant

  // A number of kinds near the wanted one with which the board is about as hard as wanted; 0 when there is none.
  int FindKinds(const LevelPlan::Difficulty& difficulty);
  std::vector<Variant> ChooseOf(int kinds, const LevelPlan::Difficulty& difficulty);
  std::string NextVariant(int kinds);
  std::unique_ptr<GameCore::LevelPlayData> BoardOf(const std::string& text) const;
  int Wins(const std::string& text, int games, const std::function<bool(int wins, int losses)>& isEnough = {});

  const GameCore::LevelSaveData& _board;
  const std::vector<int> _wantedPictures;
  bool _hasSecondFamily;
  std::vector<int> _seeds;  // in a random order
  size_t _nextSeed = 0;
  GameCore::GameManager _game;
};

}  // namespace LevelMaker
