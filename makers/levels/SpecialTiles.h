#pragma once

#include "makers/levels/Cover.h"
#include "makers/levels/Dice.h"
#include "makers/levels/Lock.h"
#include "makers/levels/Special.h"

namespace LevelMaker {

// Puts special things on a finished layout. Some of each kind can be reached from the start, so that a player sees what
// it is about.
class SpecialTiles {
 public:
  SpecialTiles(GameCore::LevelSaveData& board, Dice& dice) : _board(board), _dice(dice), _cover(board.LevelData) {}

  void Add(const Special& special);
  // Tiles of a layout that it takes up.
  static int TilesOf(const Special& special);

 private:
  void LayDebuffs(int debuffId, int count);
  void LayTiles(int tileId, int count);
  void LayLocks(const Lock& lock, int count);
  std::vector<int> Plain(const std::vector<int>& tiles);  // those without anything special yet, in a random order
  std::vector<int> NextToCome() const;                    // covered by free tiles only
  bool HidesOpener(int tile) const;                       // whether one stays covered while the tile is there

  GameCore::LevelSaveData& _board;
  Dice& _dice;
  const Cover _cover;
};

}  // namespace LevelMaker
