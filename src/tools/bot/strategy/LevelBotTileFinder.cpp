/*
 * Gathers the tappable tiles of stage and board, runs them through the filters in the order of the
 * strategy setting and returns the first of what is left. A filter sees only what the ones before
 * it kept, so the ids named first weigh most. The setting is read in the constructor, so a changed
 * strategy takes effect only with a new finder.
 */
#include "tools/bot/strategy/LevelBotTileFinder.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"
#include "tools/bot/strategy/LevelBotTilesFilters.h"

namespace Tools {

using Foundation::FatalLevel;
using Foundation::LogManager;
using GameCore::GameManager;
using GameCore::TileData;
using GameCore::TileList;

namespace {

// An uncovered tile may still refuse a tap, which would change nothing for ever.
TileList Tappable(TileList tiles) {
  // The list was taken by value, so erasing here leaves the caller's list as it is.
  std::erase_if(tiles, [](const TileData* tile) {
    return GameCore::DebuffHelper::IsLocked(*tile) || !GameCore::BlockerHelper::CanBeTapped(*tile);
  });
  return tiles;
}

}  // namespace

LevelBotTileFinder::LevelBotTileFinder() { InitFilters(); }

std::vector<int> LevelBotTileFinder::ParseFilterOrder() {
  const std::string strategy = Foundation::QVPreferences::GetString(LevelBotConfig::KeyLevelBotStrategy);
  // Without a setting all seven filters run from id 7 down to id 1, the random draw, which settles
  // what the others leave tied.
  if (strategy.empty()) return {7, 6, 5, 4, 3, 2, 1};
  std::vector<int> order;
  for (const std::string& piece : Engine::Invariant::Split(strategy, '-')) {
    const auto id = Engine::Invariant::ToInt(piece);
    if (!id) throw std::invalid_argument("no strategy of the level bot: " + strategy);
    order.push_back(*id);
  }
  return order;
}

// The order of this list has no effect, since InitFilters looks filters up by id. A new filter has
// to be added here, under an id of its own, before a strategy can name it.
std::vector<std::shared_ptr<ILevelBotTilesFilter>> LevelBotTileFinder::GetAllFilters() {
  return {
      std::make_shared<AlreadyTwoInBagLevelBotTilesFilter>(), std::make_shared<CoveredButInBagLevelBotTilesFilter>(),
      std::make_shared<MostTypeLevelBotTilesFilter>(),        std::make_shared<MostTypeInBagLevelBotTilesFilter>(),
      std::make_shared<UnCoverMoreLevelBotTilesFilter>(),     std::make_shared<TowerLevelBotTilesFilter>(),
      std::make_shared<RandomLevelBotTilesFilter>()};
}

void LevelBotTileFinder::InitFilters() {
  const auto filters = GetAllFilters();
  for (const int id : ParseFilterOrder()) {
    // An id that no filter has is skipped without a message: "7-9-1" gives the filters 7 and 1. An
    // id named twice adds the same instance twice, state included.
    const auto filter = std::ranges::find(filters, id, [](const auto& one) { return one->FilterId(); });
    if (filter != filters.end()) _tilesFilter.push_back(*filter);
  }
}

TileData* LevelBotTileFinder::TryFindTile() {
  const GameCore::PartServices& part = GameManager::Instance().GetDataServices();
  const TileList stagingTiles = Tappable(GetStagingTiles());
  const TileList chessboardTiles = Tappable(part.Tile.GetHighlightTiles());
  const TileList bagTiles = part.Bag.GetBagTiles();
  // Stage tiles come before board tiles. The filters keep the order of the candidates, so where
  // several are left at the end, front() prefers the stage.
  TileList canSelectTiles = stagingTiles;
  Append(canSelectTiles, chessboardTiles);
  // Past this check the list stays filled, because each filter returns at least one tile when it
  // is given one. The call to front() below relies on that.
  if (canSelectTiles.empty()) {
    LogManager::LogFatal("AutoRunBot Filter error canSelectTiles empty", nullptr, LevelBotUtils::LogModule,
                         FatalLevel::P0);
    return nullptr;
  }
  for (const auto& filter : _tilesFilter) {
    canSelectTiles = filter->FilterTiles(canSelectTiles, stagingTiles, chessboardTiles, bagTiles);
    if (canSelectTiles.size() == 1) break;
  }
  // More than one tile can be left only if the strategy lacks the random filter, as in "7-3". That
  // is logged, and the first tile is still played.
  if (canSelectTiles.size() > 1) {
    LogManager::LogFatal("AutoRunBot Filter Fail canSelectTiles count: " + std::to_string(canSelectTiles.size()),
                         nullptr, LevelBotUtils::LogModule, FatalLevel::P1);
  }
  return canSelectTiles.front();
}

LevelBotTileFinder::TypeCounts LevelBotTileFinder::GetTileTypeCount(const TileList& tiles) {
  TypeCounts counts;
  for (const TileData* tile : tiles) ++counts[tile->GetTileId()];
  return counts;
}

// Joins the columns of the stage in their order. Tiles that refuse a tap are still included;
// TryFindTile drops them.
TileList LevelBotTileFinder::GetStagingTiles() {
  TileList tiles;
  for (const TileList& column : GameManager::Instance().GetDataServices().Stage.GetStagingTiles()) {
    Append(tiles, column);
  }
  return tiles;
}

}  // namespace Tools
