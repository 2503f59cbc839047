#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "game/core/board/TileList.h"
#include "game/core/variant/CustomRandom.h"

namespace GameCore {

class LevelDupParameter;
class LevelPlayData;

// Turns the placeholders of an authored board into pictures. The same variant always gives the same board.
class LevelDupGenerator {
 public:
  std::unique_ptr<LevelPlayData> GetRandomLevelPlayData(const LevelPlayData& board, const LevelDupParameter& parameter);
  // The same on a board that is a copy already (the editor's documents).
  void Randomize(LevelPlayData& copy, const LevelDupParameter& parameter);

  static uint32_t GetSeed(int seed) { return static_cast<uint32_t>(seed) + 1411242022u; }
  void ShuffleList(std::vector<int>& list, int seed);

 private:
  void PrepareAllNeedTileTypes(const LevelDupParameter& parameter);
  void RandomizeTiles(const TileList& tiles, int typeCount, int seed);

  std::vector<int> _totalNeedTileTypes;  // the level's pictures
  CustomRandom _customRandom;
};

}  // namespace GameCore
