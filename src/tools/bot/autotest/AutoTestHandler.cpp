/*
 * Plays the running part in cycles of half a second. A cycle picks a tile, taps it through
 * GameManager and hands all resulting actions to the replay in one list; the next cycle is queued
 * while the part is ongoing. The picks read the bar, the highlighted tiles and the front of the
 * stage's columns afresh each time.
 */
#include "tools/bot/autotest/AutoTestHandler.h"

#include <algorithm>

#include "engine/base/OrderedMap.h"
#include "engine/base/RandomSource.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace Tools {

using GameCore::ActionList;
using GameCore::GameManager;
using GameCore::TileData;
using GameCore::TileList;

namespace {

constexpr int TapsOnATile = 4;
constexpr int CyclesBetweenSkillTiles = 3;
constexpr float SecondsBetweenCycles = 0.5f;
constexpr int NearlyEmpty = 2;  // tiles in the bar

const GameCore::PartServices& Part() { return GameManager::Instance().GetDataServices(); }

}  // namespace

void AutoTestHandler::DoAutoClick(const Replay& replay) {
  GameManager& game = GameManager::Instance();
  ActionList actions;
  const auto add = [&](const ActionList& more) { actions.insert(actions.end(), more.begin(), more.end()); };
  if (TileData* tile = FindClickTile()) {
    for (int tap = 0; tap < TapsOnATile; ++tap) add(game.OnClickTile(*tile).Actions);
  }
  // The count goes up in each cycle, with or without a tap, so the prop is used in cycles 3, 6, 9
  // and so on.
  if (++_clickCount % CyclesBetweenSkillTiles == 0) add(game.OnPropClick(Player::AssetEnum::add_skill).Actions);
  if (game.GetPartStatus() == GameCore::PartStatus::OnGoing) {
    // The lambda holds its own copy of replay, since the caller's object may be gone when the next
    // cycle runs.
    Foundation::CoroutineUtil::DispatchAfter(SecondsBetweenCycles, Bind(this, [this, replay] { DoAutoClick(replay); }));
  }
  // The views of new tiles must be there before anything happens to them.
  std::ranges::stable_partition(
      actions, [](const auto& action) { return action->GetActionType() == GameCore::TileActionType::AddTile; });
  replay(actions);
}

TileData* AutoTestHandler::FindClickTile() {
  // In danger nothing but a skill tile will do; without one the result is null and the cycle
  // passes without a tap.
  if (NeedSaveLife()) return TryGetSkillTile();
  if (TileData* tile = TryGetRandomTile()) return tile;
  if (TileData* tile = TryGetBagMatch3Tile()) return tile;
  if (TileData* tile = TryGetBagMatch2Tile()) return tile;
  return TryGetFallbackTile();
}

bool AutoTestHandler::NeedSaveLife() {
  // With 7 places and 6 tiles in the bar one place is left, which is danger unless an open tile
  // completes a kind that has two in the bar.
  return Part().Bag.GetBagMaxCount() - Part().Bag.GetBagTilesCount() <= 1 && !TryGetBagMatch3Tile();
}

TileData* AutoTestHandler::TryGetSkillTile() {
  const TileList tiles = Part().Tile.GetHighlightTiles();
  const auto skill = std::ranges::find_if(tiles, &TileData::IsSkillTile);
  return skill == tiles.end() ? nullptr : *skill;
}

TileData* AutoTestHandler::TryGetRandomTile() {
  const TileList tiles = Part().Tile.GetHighlightTiles();
  // The check for empty must come first, as the draw below needs at least one tile to choose from.
  if (tiles.empty() || Part().Bag.GetBagTilesCount() > NearlyEmpty) return nullptr;
  return tiles[Engine::RandomSource::Current().Below(static_cast<uint32_t>(tiles.size()))];
}

TileData* AutoTestHandler::TryGetTileOfBagCount(int count) {
  std::vector<int> tileIds;
  for (const auto& [tileId, inBag] : Part().Bag.GetTileCountInfo()) {
    if (inBag == count) tileIds.push_back(tileId);
  }
  return TryGetTileWithTileIds(tileIds);
}

TileData* AutoTestHandler::TryGetFallbackTile() {
  Engine::OrderedMap<int, int> counts;
  for (const TileData* tile : Part().Tile.GetHighlightTiles()) ++counts[tile->GetTileId()];
  for (const TileList& column : Part().Stage.GetStagingTiles()) {
    if (!column.empty()) ++counts[column.front()->GetTileId()];
  }
  // Among kinds that lie open equally often, the first in the map's order is taken.
  const auto most = std::ranges::max_element(counts, {}, [](const auto& entry) { return entry.second; });
  return most == counts.end() ? nullptr : TryGetTileWithTileIds({most->first});
}

TileData* AutoTestHandler::TryGetTileWithTileIds(const std::vector<int>& tileIds) {
  // Highlighted tiles come before those of the stage, so they win when both fit. The order of
  // tileIds has no influence.
  TileList tiles = Part().Tile.GetHighlightTiles();
  for (const TileList& column : Part().Stage.GetStagingTiles()) {
    if (!column.empty()) tiles.push_back(column.front());
  }
  const auto found = std::ranges::find_if(
      tiles, [&](const TileData* tile) { return std::ranges::find(tileIds, tile->GetTileId()) != tileIds.end(); });
  return found == tiles.end() ? nullptr : *found;
}

}  // namespace Tools
