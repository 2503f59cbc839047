/*
 * Finds a complete group of equal tiles in the bar and clears it, with the help of magic tiles
 * where needed. PrepareForBagMatch runs first and changes the bar so that TryBagMatch, which knows
 * nothing of magic, finds a full count. Both work on the services at once and append their records
 * to context.Actions, so the transformation stands before the match that it made possible. A
 * cleared group then sets blockers moving.
 */
#include "game/core/rule/BagMatchHelper.h"

#include <algorithm>

#include "game/core/board/LevelPlayData.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

namespace {

// Below every id that counts as found: callers test for an id above 0.
constexpr int None = -1;

// The leftmost id in the bar with this many tiles.
int FindIdWithCount(const Engine::OrderedMap<int, int>& counts, int wanted, int exceptId = None) {
  for (const auto& [tileId, count] : counts) {
    // The count must be equal, so an id with more tiles than wanted is passed over too.
    if (count == wanted && tileId != exceptId) return tileId;
  }
  return None;
}

// How many magic tiles become which id; 0 tiles when they are no help.
struct MagicHelp {
  int MagicCount = 0;
  int TileId = 0;
};

// Looks for an id that lacks exactly as many tiles as there are magic ones. When 3 are needed, one
// magic tile helps an id with 2 tiles, and two magic tiles help an id with 1.
MagicHelp FindMagicHelp(const RuleContext& context) {
  const int needed = context.Bag.GetEliminateSameCount();
  if (context.Bag.GetBagTilesCount() < needed) return {};
  const auto counts = context.Bag.GetTileCountInfo();
  // A group that is already complete clears without help, so the magic tiles are kept.
  if (FindIdWithCount(counts, needed) > 0) return {};
  const int magicCount = counts.GetOr(TileTypeValues::MagicTileId, 0);
  if (magicCount <= 0) return {};
  // The magic id is left out because, where the needed number is twice the magic count, the magic
  // tiles would find themselves.
  const int tileId = FindIdWithCount(counts, needed - magicCount, TileTypeValues::MagicTileId);
  return tileId > 0 ? MagicHelp{magicCount, tileId} : MagicHelp{};
}

TileData* FindTileWithTileId(const TileList& tiles, int tileId) {
  const auto found =
      std::find_if(tiles.begin(), tiles.end(), [tileId](const TileData* tile) { return tile->GetTileId() == tileId; });
  return found == tiles.end() ? nullptr : *found;
}

// A tile outside the bar, uncovered ones first.
TileData* FindAssociatedTile(const RuleContext& context, int tileId) {
  if (TileData* tile = FindTileWithTileId(context.Tile.GetHighlightTiles(), tileId)) return tile;
  if (TileData* tile = FindTileWithTileId(context.Tile.GetLevelPlayData().TileDatas, tileId)) return tile;
  for (const TileList& column : context.Stage.GetStagingTiles()) {
    if (TileData* tile = FindTileWithTileId(column, tileId)) return tile;
  }
  return nullptr;
}

// Turns the magic tiles into the id that they complete. For each of them one tile of that id leaves the board, so its
// number outside the bar stays a multiple of three.
void PrepareForBagMatch(RuleContext& context) {
  const MagicHelp help = FindMagicHelp(context);
  if (help.MagicCount == 0) return;
  auto& record = AppendAction<TransformActionModel>(context.Actions);
  DebuffList debuffs;
  for (int i = 0; i < help.MagicCount; ++i) {
    TileData* tile = FindAssociatedTile(context, help.TileId);
    // Without a further tile of the id the removal ends early; the magic tiles are transformed
    // below all the same.
    if (!tile) break;
    // The tile may come from the stage or from the board, so both are told to remove it.
    context.Stage.RemoveTile(*tile);
    const CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(*tile);
    context.Game.OnTileEliminated(*tile);
    // The pointer is taken before the removal because the record needs the debuff after it has
    // left the tile.
    if (DebuffData* debuff = tile->GetDebuffData()) {
      context.Tile.RemoveTileDebuff(*tile);
      debuffs.push_back(debuff);
    }
    record.DisappearedTiles.push_back(tile);
    Append(record.UpdatedTiles, removed.Updated);
  }
  for (TileData* magic : context.Bag.GetMagicTiles()) {
    if (context.Tile.TransformTile(*magic, help.TileId)) record.TransformTiles.push_back(magic);
  }
  if (!debuffs.empty()) {
    AppendAction<DebuffRemoveActionModel>(context.Actions).RemoveDebuffDatas = std::move(debuffs);
  }
}

// The id comes from the counts and the tile from the list of the bar. The two must agree, as the
// found tile is dereferenced without a null test.
bool TryBagMatch(RuleContext& context) {
  const int tileId = FindIdWithCount(context.Bag.GetTileCountInfo(), context.Bag.GetEliminateSameCount());
  if (tileId <= 0) return false;
  TileList matched = context.Bag.TryMatchTiles(*FindTileWithTileId(context.Bag.GetBagTiles(), tileId));
  if (matched.empty()) return false;
  AppendAction<BagMatchActionModel>(context.Actions).Match3Tiles = std::move(matched);
  context.Game.GetClickRecordInfo().BagMatched = true;
  return true;
}

}  // namespace

// The preparation changes tiles even if no match follows, and its records stay. The drift comes
// last, so blockers choose their places on the board as the match left it.
bool BagMatchHelper::TryMatch3(RuleContext& context) {
  PrepareForBagMatch(context);
  if (!TryBagMatch(context)) return false;
  BlockerHelper::DoBlockerAutoDrift(context, MoveType::Match);
  return true;
}

}  // namespace GameCore
