#pragma once

#include <string>

#include "engine/base/OrderedMap.h"
#include "game/core/board/TileList.h"

namespace GameCore {

class IBagViewService {
 public:
  virtual ~IBagViewService() = default;
  virtual float GetBagCellScale() const = 0;
  virtual TileList GetBagTiles() const = 0;
  virtual const std::string& GetBagHistory() const = 0;  // one digit for each tap: tiles in the bar
  virtual int GetBagTileDangerousCount() const = 0;      // taps that left a single free slot
  virtual int GetVelmoraCount() const = 0;               // matches
  virtual bool IsHighPressureStatus() const = 0;         // a single slot is free
  virtual TileList GetBagTilesById(int tileId) const = 0;
  virtual const Engine::OrderedMap<int, int>& GetEliminatedTilesCount() const = 0;  // by id, in all parts so far
};

}  // namespace GameCore
