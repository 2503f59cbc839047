#pragma once

#include <vector>

#include "game/core/service/IStatisticViewService.h"

namespace GameCore {

class LevelPlayData;

// Counts the tiles of all parts as they stand when the level starts.
class StatisticService : public IStatisticViewService {
 public:
  explicit StatisticService(const std::vector<LevelPlayData*>& boards);

  int GetLevelDataCount() const override { return _dataCount; }
  int GetLevelTileCount() const override { return _tileCount; }
  const Engine::OrderedMap<int, int>& GetLevelTileIdCountDictionary() const override { return _dataTileIdCounts; }

 private:
  int _tileCount = 0;
  int _dataCount = 0;
  Engine::OrderedMap<int, int> _dataTileIdCounts;
};

}  // namespace GameCore
