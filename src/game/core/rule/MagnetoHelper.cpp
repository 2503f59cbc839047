/*
 * Picks one tile id, brings tiles of that id into the bar until there are enough for a match, and
 * then asks for the match. The bar is searched for the id first, so a group already begun there is
 * carried on before a new one starts. Tiles are looked up one at a time, because each move changes
 * the surface, the board or the stage that the next lookup reads. Without a target id nothing
 * moves and no match is tried.
 */
#include "game/core/rule/MagnetoHelper.h"

#include <algorithm>

#include "game/core/board/LevelPlayData.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

namespace {

constexpr int NoTile = -1;

int GetLastNormalTileId(const TileList& tiles) {
  const auto last =
      std::find_if(tiles.rbegin(), tiles.rend(), [](const TileData* tile) { return tile->IsNormalTile(); });
  return last == tiles.rend() ? NoTile : (*last)->GetTileId();
}

// From the bar, else the surface, the stage, and at last from anywhere on the board.
int GetTargetTileId(const RuleContext& context) {
  // Ids that count are above zero, so NoTile falls through to the next source.
  if (const int tileId = GetLastNormalTileId(context.Bag.GetBagTiles()); tileId > 0) return tileId;
  const TileList surface = context.Tile.GetHighlightNormalTiles();
  if (!surface.empty()) return surface.front()->GetTileId();
  for (const TileList& column : context.Stage.GetStagingTiles()) {
    if (const int tileId = GetLastNormalTileId(column); tileId > 0) return tileId;
  }
  const TileList& board = context.Tile.GetLevelPlayData().TileDatas;
  const auto first =
      std::find_if(board.begin(), board.end(), [](const TileData* tile) { return tile->IsNormalTile(); });
  return first == board.end() ? NoTile : (*first)->GetTileId();
}

// The last free one of the surface, else the first one there with a debuff, else any.
TileData* FindCoreAreaTile(const RuleContext& context, int tileId) {
  const auto hasId = [tileId](const TileData* tile) { return tile->GetTileId() == tileId; };
  TileList surface = context.Tile.GetHighlightNormalTiles();
  // Erasing keeps the order of the rest, so first and last below still follow the surface order.
  std::erase_if(surface, [&](const TileData* tile) { return !hasId(tile); });
  const auto free =
      std::find_if(surface.rbegin(), surface.rend(), [](const TileData* tile) { return !tile->GetDebuffData(); });
  if (free != surface.rend()) return *free;
  if (!surface.empty()) return surface.front();
  // This searches the whole board list, so a covered tile can be taken too.
  const TileList& board = context.Tile.GetLevelPlayData().TileDatas;
  const auto any = std::find_if(board.begin(), board.end(), hasId);
  return any == board.end() ? nullptr : *any;
}

TileData* FindStageAreaTile(const RuleContext& context, int tileId) {
  // The call returns a copy, which must stay alive for the iterators below.
  const auto columns = context.Stage.GetStagingTiles();
  for (auto column = columns.rbegin(); column != columns.rend(); ++column) {
    const auto found = std::find_if(column->rbegin(), column->rend(),
                                    [tileId](const TileData* tile) { return tile->GetTileId() == tileId; });
    if (found != column->rend()) return *found;
  }
  return nullptr;
}

}  // namespace

void MagnetoHelper::HandleOneGroup(RuleContext& context) {
  const int tileId = GetTargetTileId(context);
  if (tileId <= 0) return;
  // With three needed and two in the bar, one is missing; an id that the bar lacks counts as zero,
  // so all three are.
  int missing = context.Bag.GetEliminateSameCount() - context.Bag.GetTileCountInfo().GetOr(tileId, 0);
  for (; missing > 0; --missing) {
    TileData* tile = FindCoreAreaTile(context, tileId);
    if (!tile) tile = FindStageAreaTile(context, tileId);
    // The tiles already moved stay in the bar when no further one is found.
    if (!tile) break;
    TileMoveHelper::MoveTileToBag(context, *tile);
  }
  BagMatchHelper::TryMatch3(context);
}

void MagnetoHelper::HandleGroups(RuleContext& context, int count) {
  for (; count > 0; --count) HandleOneGroup(context);
}

}  // namespace GameCore
