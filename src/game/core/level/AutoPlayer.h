#pragma once

#include <cstdint>
#include <random>

#include "engine/base/OrderedMap.h"
#include "game/core/board/TileList.h"

namespace GameCore {

class GameManager;
class LevelPlayData;

// Plays as a quick person does: takes three of a kind where it sees them, else what opens most. It knows the pictures
// of uncovered tiles only and uses no props. The same seed plays the same way.
class AutoPlayer {
 public:
  explicit AutoPlayer(uint32_t seed) : _random(seed) {}

  // The tile to tap next in the running part; null when no tap has any effect.
  TileData* Choose(GameManager& game);
  // Plays the level to its end; whether it was won.
  bool Play(GameManager& game);

 private:
  int ValueOf(const TileData& tile, const LevelPlayData& board, int barCount);
  // Covered tiles that only this one hides.
  static int CountOpened(const TileData& tile, const LevelPlayData& board);

  std::mt19937 _random;
  Engine::OrderedMap<int, int> _inBar;  // by tile id
  Engine::OrderedMap<int, int> _free;
};

}  // namespace GameCore
