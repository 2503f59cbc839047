/*
 * Changes the lists that hold a tile first and then appends a record of the move to the running
 * action list. Moves that change covers on the board hand the affected tiles on in that record.
 */
#include "game/core/rule/TileMoveHelper.h"

#include "game/core/record/ActionModels.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

bool TileMoveHelper::MoveTileToBag(RuleContext& context, TileData& tile) {
  // Checked before anything changes, so a refused move leaves no trace.
  if (Contains(context.Bag.GetBagTiles(), tile)) return false;
  DebuffHelper::ForceRemoveDebuffOfTile(context, tile);
  // IsDone tells whether the board held the tile; if not, it is taken from the stage, and the
  // record names its origin by the same flag.
  CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(tile);
  if (!removed.IsDone) context.Stage.RemoveTile(tile);
  context.Bag.AddTileToBag(tile);
  // This runs before the move is appended, so records that it adds come ahead of the move's own.
  DebuffHelper::DoHandleAutoType(context);
  AppendAction<MoveActionModel>(context.Actions, removed.IsDone ? AreaEnum::CoreArea : AreaEnum::StageArea,
                                AreaEnum::BagArea, tile, std::move(removed.Updated));
  return true;
}

void TileMoveHelper::MoveBagTileToStageArea(RuleContext& context, TileData& tile) {
  context.Bag.TryRemoveTileFromBag(tile);
  context.Stage.AddTile(tile);
  AppendAction<MoveActionModel>(context.Actions, AreaEnum::BagArea, AreaEnum::StageArea, tile);
}

void TileMoveHelper::CoreAreaMove(RuleContext& context, TileData& tile, GridPosition position) {
  CoverChange moved = context.Tile.MoveTileDataToNewPosition(tile, position);
  AppendAction<MoveActionModel>(context.Actions, AreaEnum::CoreArea, AreaEnum::CoreArea, tile,
                                std::move(moved.Updated));
}

}  // namespace GameCore
