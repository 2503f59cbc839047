/*
 * Decides after a tap whether the top of the tapped tower changes places with another tile, and
 * adds a record of the swap to the tap's actions. RandomizeTiles gathers the candidates, draws
 * between help and no help, and leaves the choice to TowerRandomStrategy. The chance adds a share
 * fixed at construction to a factor worked out at the draw from bar, progress and variant.
 * Counters in the board's report follow the draws.
 */
#include "game/core/tower/TowerRandomHandler.h"

#include <algorithm>

#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/host/Host.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/HelpFactors.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/tower/TowerRandomParamDDA.h"
#include "game/core/tower/TowerRandomStrategy.h"
#include "game/core/variant/CustomRandom.h"
#include "game/core/variant/LevelDupParameter.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::ClientConfig;

TowerRandomHandler::TowerRandomHandler(LevelPlayData& board, const PartServices& services)
    : _levelPlayData(board),
      _services(services),
      _ddaHelpParam(
          TowerRandomParamDDA::CalculateDDAHelpParam(static_cast<Player::DDAType>(board.ReportInfo.DDAType))) {
  LevelPlayReportInfo& report = board.ReportInfo;
  report.TowerHelpCount = report.TowerHelpSuccessCount = 0;
  report.TowerNotHelpCount = report.TowerNotHelpSuccessCount = 0;
  report.TowerHelpDDAParam = _ddaHelpParam;
  RefreshConfig();
  HostPlayer::Current().GroupChanged().Add(Engine::Bind(this, &TowerRandomHandler::RefreshConfig));
}

TowerRandomHandler::~TowerRandomHandler() {
  HostPlayer::Current().GroupChanged().Remove(Engine::Bind(this, &TowerRandomHandler::RefreshConfig));
}

void TowerRandomHandler::RefreshConfig() {
  _gameProgressParam = ClientConfig::GameIntArrayValue("tower_help_game_progress_param");
  _bagTileParam = ClientConfig::GameIntArrayValue("tower_help_bag_tile_param");
  // The lists are read first because their sizes decide too: fewer than three progress values, or
  // fewer bar values than the bar's maximum, keep the assist off.
  _isOn = ClientConfig::GameBoolValue("tower_help_random_switch", true) && _gameProgressParam.size() >= 3 &&
          static_cast<int>(_bagTileParam.size()) >= _services.Bag.GetBagMaxCount();
  _takesFromWholeBoard = ClientConfig::GameBoolValue("all_hide_tile_tower_random_switch", false);
}

void TowerRandomHandler::RandomizeTiles(ActionList& actions, TileData& tappedTile) {
  if (!ShouldRandomize(actions, tappedTile)) return;
  const TileTowerData& tower = *tappedTile.TowerData;
  const Candidates candidates = FindCandidates(tower);
  if (!candidates.Top) return;

  LevelPlayReportInfo& report = _levelPlayData.ReportInfo;
  const bool isHelp = IsHelp();
  TileData* chosen = isHelp ? TowerRandomStrategy::GetExchangeTileForHelp(_services, tower, candidates.HiddenTiles)
                            : TowerRandomStrategy::GetExchangeTileForNotHelp(_services, tower, candidates.HiddenTiles);
  // Counted before the null check, so attempts minus successes are the draws for which no tile
  // suited. Choosing the present top counts as a success, though nothing moves.
  ++(isHelp ? report.TowerHelpCount : report.TowerNotHelpCount);
  if (!chosen) return;
  ++(isHelp ? report.TowerHelpSuccessCount : report.TowerNotHelpSuccessCount);
  if (chosen == candidates.Top) return;
  _services.Tile.ExchangeTilePosAndTower(*candidates.Top, *chosen);
  // In front: the new top is there before the tapped tile moves away.
  auto record = std::make_shared<UpdateTileActionModel>();
  record->UpdatedTiles = {candidates.Top, chosen};
  actions.insert(actions.begin(), std::move(record));
}

// Only for taps that took a tower's tile from the board into the bar.
bool TowerRandomHandler::ShouldRandomize(const ActionList& actions, const TileData& tappedTile) const {
  if (!_isOn || !tappedTile.TowerData) return false;
  const auto move = std::find_if(actions.begin(), actions.end(),
                                 [](const auto& action) { return action->GetActionType() == TileActionType::Move; });
  return move != actions.end() && static_cast<const MoveActionModel&>(**move).From == AreaEnum::CoreArea;
}

TowerRandomHandler::Candidates TowerRandomHandler::FindCandidates(const TileTowerData& tower) const {
  Candidates found;
  TileList outsideTowers;
  const TileList& tiles = _levelPlayData.TileDatas;
  for (auto next = tiles.rbegin(); next != tiles.rend(); ++next) {
    TileData* tile = *next;
    const bool isInTower = tile->TowerData == &tower;
    // Noted before the filters below, so the top is known even when it can't be tapped. It may
    // also become a candidate itself.
    if (isInTower && !tile->HasCover) found.Top = tile;
    if (!isInTower && !tile->HasCover) continue;
    // On top they would stop the part when nothing else is left to tap.
    if (!BlockerHelper::CanBeTapped(*tile) || DebuffHelper::IsLocked(*tile)) continue;
    // Covered tiles of other towers get in here as well, not just those of the tapped one.
    if (tile->TowerData) {
      found.HiddenTiles.push_back(tile);
    } else if (_takesFromWholeBoard && IsFullyHidden(*tile)) {
      outsideTowers.push_back(tile);
    }
  }
  // Outside tiles go last: the strategy takes the first match of a test, so a tower tile wins over
  // an outside one that passes the same test.
  Append(found.HiddenTiles, outsideTowers);
  return found;
}

// A cell missing in the grid counts as covered. With Z 2 and highest values 3, 4 and 2 on its
// cells, the last one still shows the tile.
bool TowerRandomHandler::IsFullyHidden(const TileData& tile) const {
  const auto offsets = BoardHelper::GetOccupiedGrids(tile.GetSize());
  return std::all_of(offsets.begin(), offsets.end(), [&](const GridPosition& offset) {
    const GridData* cell = _levelPlayData.GridInfo.Find(tile.X + offset.X, tile.Y + offset.Y);
    return !cell || cell->MaxZ > tile.Z;
  });
}

// The draw runs from 0 to 99 and equality helps: a sum of 30 gives 31 chances in 100, 0 still
// gives one, a negative sum none.
bool TowerRandomHandler::IsHelp() { return GetParamTower() + _ddaHelpParam >= _services.Random.GetRandom(100); }

int TowerRandomHandler::GetParamTower() const {
  const int lucky = _levelPlayData.DupParameter ? _levelPlayData.DupParameter->TowerLucky : 0;
  // Unsigned factors wrap on overflow instead of being undefined. Bag 50, progress 80 and luck 100
  // give 400000, hence a chance of 40. Without a variant this is 0, and the DDA share alone
  // decides.
  const auto product = static_cast<uint32_t>(GetBagFactor(_bagTileParam, _services.Bag.GetBagTilesCount())) *
                       static_cast<uint32_t>(GetProgressFactor(_gameProgressParam, GetLevelProgress(_services))) *
                       static_cast<uint32_t>(lucky);
  return std::clamp(static_cast<int>(static_cast<float>(static_cast<int>(product)) / 10000.0f), 0, 100);
}

}  // namespace GameCore
