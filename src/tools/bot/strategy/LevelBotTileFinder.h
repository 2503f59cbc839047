#pragma once

#include <memory>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "tools/bot/strategy/ILevelBotTilesFilter.h"

namespace Tools {

// Narrows the tiles that can be tapped down to one, filter after filter.
class LevelBotTileFinder {
 public:
  using TypeCounts = Engine::OrderedMap<int, int>;  // tile id to count, in order of appearance

  // The filters are those of the setting "KeyLevelBotStrategy", such as "7-3-1": their ids in order. Throws when it
  // holds anything but numbers.
  LevelBotTileFinder();

  GameCore::TileData* TryFindTile();  // in the running part; null when no tile can be tapped

  static TypeCounts GetTileTypeCount(const GameCore::TileList& tiles);
  static GameCore::TileList GetStagingTiles();

 private:
  static std::vector<int> ParseFilterOrder();
  static std::vector<std::shared_ptr<ILevelBotTilesFilter>> GetAllFilters();
  void InitFilters();

  std::vector<std::shared_ptr<ILevelBotTilesFilter>> _tilesFilter;  // a strategy may name one twice
};

}  // namespace Tools
