/*
 * Implements the rules that narrow the bot's candidates, most of them by how often a tile id
 * occurs in the bar. Given candidates, a rule never returns an empty list: where nothing fits,
 * they come back unchanged, so the rules can be chained in any order. The random rule advances its
 * generator with each draw, while the others keep nothing between calls. The two that look below
 * tiles also read the running board through CoveredTilesHelper.
 */
#include "tools/bot/strategy/LevelBotTilesFilters.h"

#include <algorithm>

#include "foundation/settings/QVPreferences.h"
#include "game/core/board/TileData.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/strategy/CoveredTilesHelper.h"
#include "tools/bot/strategy/LevelBotTileFinder.h"

namespace Tools {

using GameCore::TileData;
using GameCore::TileList;
using TypeCounts = LevelBotTileFinder::TypeCounts;

namespace {

// The tiles that fit, or all where none does.
template <class Fits>
TileList Prefer(const TileList& tiles, const Fits& fits) {
  TileList preferred;
  std::ranges::copy_if(tiles, std::back_inserter(preferred), fits);
  return preferred.empty() ? tiles : preferred;
}

// How often the bar holds the types of the tiles.
TypeCounts CountInBag(const TileList& tiles, const TileList& bagTiles) {
  // Types that no candidate has are left out, so the highest count is one that some candidate
  // reaches. Types that the bar lacks get no entry, which is why callers read the result with a
  // default of 0.
  const TypeCounts types = LevelBotTileFinder::GetTileTypeCount(tiles);
  TypeCounts counts;
  for (const TileData* tile : bagTiles) {
    if (types.Contains(tile->GetTileId())) ++counts[tile->GetTileId()];
  }
  return counts;
}

int Highest(const TypeCounts& counts) {
  int highest = 0;
  for (const auto& [type, count] : counts) highest = std::max(highest, count);
  return highest;
}

}  // namespace

TileList AlreadyTwoInBagLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList&,
                                                         const TileList&, const TileList& bagTiles) {
  const TypeCounts inBag = CountInBag(canSelectTiles, bagTiles);
  // With the ids 5, 5 and 8 in the bar, the candidates 5 and 8 narrow to 5. With only 5 and 8
  // there, both stay.
  return Prefer(canSelectTiles, [&](const TileData* tile) { return inBag.GetOr(tile->GetTileId(), 0) == 2; });
}

TileList CoveredButInBagLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList& stagingTiles,
                                                         const TileList&, const TileList& bagTiles) {
  if (bagTiles.empty()) return canSelectTiles;
  const TypeCounts inBag = LevelBotTileFinder::GetTileTypeCount(bagTiles);
  const auto groups = CoveredTilesHelper::GetCoveredButCanBeSeenTileGroup(canSelectTiles, stagingTiles);
  // Collects the top tiles above at least one covered tile whose id the bar holds exactly wanted
  // times. With isTopWanted the id of the top tile has to pass the same test, though the two ids
  // may differ.
  const auto topTiles = [&](int wanted, bool isTopWanted) {
    const auto isWanted = [&](const TileData* tile) { return inBag.GetOr(tile->GetTileId(), 0) == wanted; };
    TileList selected;
    for (const auto& [topTile, coveredTiles] : groups) {
      if (isTopWanted && !isWanted(topTile)) continue;
      if (std::ranges::any_of(coveredTiles, isWanted)) selected.push_back(topTile);
    }
    return selected;
  };
  // The second search runs only if the first finds nothing. With 4, 4 and 9 in the bar, a tile
  // above a 4 wins at once; failing that, a 9 above another 9 is taken.
  TileList selected = topTiles(2, false);
  if (selected.empty()) selected = topTiles(1, true);
  return selected.empty() ? canSelectTiles : selected;
}

TileList MostTypeLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList&, const TileList&,
                                                  const TileList& bagTiles) {
  TypeCounts counts = LevelBotTileFinder::GetTileTypeCount(canSelectTiles);
  // Three candidates of id 5 and one in the bar make 4, which beats two candidates of id 8 and one
  // in the bar, a count of 3.
  for (const auto& [type, count] : CountInBag(canSelectTiles, bagTiles)) counts[type] += count;
  const int highest = Highest(counts);
  return Prefer(canSelectTiles, [&](const TileData* tile) { return counts.At(tile->GetTileId()) == highest; });
}

TileList MostTypeInBagLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList&, const TileList&,
                                                       const TileList& bagTiles) {
  const TypeCounts inBag = CountInBag(canSelectTiles, bagTiles);
  const int highest = Highest(inBag);
  // If the bar holds none of the candidates' types, highest is 0 and every candidate fits, so
  // nothing is narrowed.
  return Prefer(canSelectTiles, [&](const TileData* tile) { return inBag.GetOr(tile->GetTileId(), 0) == highest; });
}

TileList UnCoverMoreLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList& stagingTiles,
                                                     const TileList&, const TileList&) {
  const auto groups = CoveredTilesHelper::GetCoveredButCanBeSeenTileGroup(canSelectTiles, stagingTiles);
  size_t most = 0;
  for (const auto& group : groups) most = std::max(most, group.CoveredTiles.size());
  // Returning here also keeps candidates that have no group, such as tower tiles. From 2 upwards
  // they drop out, since only top tiles of groups are selected.
  if (most <= 1) return canSelectTiles;
  TileList selected;
  for (const auto& group : groups) {
    if (group.CoveredTiles.size() == most) selected.push_back(group.TopTile);
  }
  return selected;
}

TileList TowerLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList&,
                                               const TileList& chessboardTiles, const TileList&) {
  // TowerData alone is not enough: the tile must also be in the list of the board, so one offered
  // only by the stage is not preferred.
  return Prefer(canSelectTiles,
                [&](const TileData* tile) { return tile->TowerData && Contains(chessboardTiles, *tile); });
}

TileList RandomLevelBotTilesFilter::FilterTiles(const TileList& canSelectTiles, const TileList&, const TileList&,
                                                const TileList&) {
  // A lone candidate is returned without a draw and leaves the random sequence where it was.
  if (canSelectTiles.size() <= 1) return canSelectTiles;
  return {canSelectTiles[_customRandom.GetRandom(static_cast<int>(canSelectTiles.size()))]};
}

void RandomLevelBotTilesFilter::InitCustomRandom() {
  const int playCount = Foundation::QVPreferences::GetInt(LevelBotConfig::KeyLevelBotRecorderPlayCount);
  // A stored count of 0 gives seed 1, a count of 4 gives seed 5. It is read when the filter is
  // constructed, so a new count has to be stored before that to affect the draws.
  _customRandom.SetSeed(static_cast<uint32_t>(playCount) + 1);
}

}  // namespace Tools
