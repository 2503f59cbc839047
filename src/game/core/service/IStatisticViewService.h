/*
 * Gives read access to a level's totals: its parts, its tiles and the tile count for each id.
 */
#pragma once

#include "engine/base/OrderedMap.h"

namespace GameCore {

class IStatisticViewService {
 public:
  virtual ~IStatisticViewService() = default;
  virtual int GetLevelDataCount() const = 0;  // parts
  virtual int GetLevelTileCount() const = 0;
  virtual const Engine::OrderedMap<int, int>& GetLevelTileIdCountDictionary() const = 0;
};

}  // namespace GameCore
