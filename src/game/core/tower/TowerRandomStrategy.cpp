/*
 * Picks a tile by how many of the same id the player could already gather. Each choice builds a
 * Reach, which counts ids in the bar and among the tappable tiles, and hands two tests on these
 * counts to Choose. The caller's order of candidates decides between equals.
 */
#include "game/core/tower/TowerRandomStrategy.h"

#include <algorithm>
#include <unordered_map>

#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

namespace {

// Tile ids with their numbers in the bar and among the tiles that can be tapped now, outside the tapped tower.
class Reach {
 public:
  Reach(const PartServices& services, const TileTowerData& tower) : _bag(services.Bag.GetTileCountInfo()) {
    for (const TileData* tile : services.Tile.GetHighlightTiles()) {
      // The tapped tower's own tiles stay out, as its top is the one that would be replaced.
      if (tile->TowerData != &tower) ++_surface[tile->GetTileId()];
    }
    for (const TileList& column : services.Stage.GetStagingTiles()) {
      if (!column.empty()) ++_surface[column.back()->GetTileId()];
    }
  }

  int InBag(const TileData& tile) const { return _bag.GetOr(tile.GetTileId(), 0); }
  int OnSurface(const TileData& tile) const {
    const auto found = _surface.find(tile.GetTileId());
    return found == _surface.end() ? 0 : found->second;
  }

 private:
  Engine::OrderedMap<int, int> _bag;
  std::unordered_map<int, int> _surface;  // only looked up
};

// The first candidate that passes the first test, or else the first that passes the second.
template <class Best, class Good>
TileData* Choose(const TileList& candidates, Best isBest, Good isGood) {
  // The first test runs over the whole list before the second is tried, so a better tile further
  // back beats a merely good one in front.
  auto found = std::find_if(candidates.begin(), candidates.end(), isBest);
  if (found == candidates.end()) found = std::find_if(candidates.begin(), candidates.end(), isGood);
  return found == candidates.end() ? nullptr : *found;
}

}  // namespace

TileData* TowerRandomStrategy::GetExchangeTileForHelp(const PartServices& services, const TileTowerData& tower,
                                                      const TileList& candidates) {
  const Reach reach(services, tower);
  // Two of the same id plus the chosen tile make three. Two in the bar pass the first test; one in
  // the bar and one on the surface, or two on the surface, pass just the second.
  return Choose(
      candidates, [&](const TileData* tile) { return reach.InBag(*tile) >= 2; },
      [&](const TileData* tile) { return reach.InBag(*tile) + reach.OnSurface(*tile) >= 2; });
}

TileData* TowerRandomStrategy::GetExchangeTileForNotHelp(const PartServices& services, const TileTowerData& tower,
                                                         const TileList& candidates) {
  const Reach reach(services, tower);
  return Choose(
      candidates, [&](const TileData* tile) { return reach.InBag(*tile) == 0 && reach.OnSurface(*tile) == 0; },
      [&](const TileData* tile) { return reach.InBag(*tile) == 0; });
}

}  // namespace GameCore
