/*
 * Turns a prop into changes of the board, the bar and the stage. DoHandlePropClick picks one
 * effect by the prop, and the effect works through the services in the context, directly or by way
 * of the move helpers. The running part changes at once, while records for the replay gather in
 * the context's actions.
 */
#include "game/core/prop/PropHandlers.h"

#include <algorithm>

#include "engine/base/RandomSource.h"
#include "game/core/board/BoardHelper.h"
#include "game/core/board/TileTowerData.h"
#include "game/core/prop/PropShuffleClickHandler.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/MagnetoHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

using Player::AssetEnum;

namespace {

void AddMagicTiles(RuleContext& context, int count) {
  TileAddition added = context.Tile.AddTilesToLevelPlayDataOnRandomPosition({{TileTypeValues::MagicTileId, count}});
  // AppendAction returns a reference to the stored record, so it can still be filled after it has
  // joined the list.
  auto& record = AppendAction<AddTileActionModel>(context.Actions, AddTileSource::PropPrize, AreaEnum::CoreArea);
  record.AddedTiles = std::move(added.Added);
  record.UpdatedTiles = std::move(added.Updated);
}

// Takes the last tap back when it only moved a tile into the bar; else the bar's last tile goes.
void Undo(RuleContext& context) {
  const ClickRecordInfo& click = context.Game.GetClickRecordInfo();
  const TileList bag = context.Bag.GetBagTiles();
  if (bag.empty()) return;
  const bool isExact =
      click.ClickedTileData && click.ClickedTileData->IsNormalTile() && !click.BagMatched && !click.BlockerChanged;
  TileMoveHelper::MoveBagTileToStageArea(context, isExact ? *click.ClickedTileData : *bag.back());
}

// Piles tiles of the surface up on a new tower.
void Storm(RuleContext& context, int count) {
  const auto places = BoardHelper::GetEmptyPositions(context.Tile.GetLevelPlayData());
  if (places.empty()) return;
  const GridPosition place = places[Engine::RandomSource::Current().Below(static_cast<uint32_t>(places.size()))];
  context.Tile.AddTowerData(place, TileTowerData::DirectionUp);
  for (TileData* tile : context.Tile.GetHighlightNormalTiles()) {
    if (count <= 0) break;
    // Tiles passed over do not use up the count: with a count of 3, when only the second of five
    // surface tiles has a debuff, the first, third and fourth move.
    if (tile->GetDebuffData() || tile->TowerData) continue;
    TileMoveHelper::CoreAreaMove(context, *tile, place);
    --count;
  }
}

void Spring(RuleContext& context, int count) {
  // A copy, since the moves take tiles out of the bar during the walk. It runs from the end: a bar
  // of A, B, C, D and a count of 3 sends D, C, then B.
  const TileList bag = context.Bag.GetBagTiles();
  for (auto tile = bag.rbegin(); tile != bag.rend() && count > 0; ++tile, --count) {
    TileMoveHelper::MoveBagTileToStageArea(context, **tile);
  }
}

// Tiles that come to the surface meanwhile have their turn after all that were there.
void Propeller(RuleContext& context, int count) {
  TileList candidates;
  auto next = candidates.begin();
  for (; count > 0; --count) {
    // The empty list at the start makes the first round fetch the surface. With two free tiles
    // there and a count of 3, the surface is fetched again before the third.
    if (next == candidates.end()) {
      candidates = context.Tile.GetHighlightNormalTiles();
      next = candidates.begin();
    }
    next = std::find_if(next, candidates.end(), [](const TileData* tile) { return !tile->GetDebuffData(); });
    if (next == candidates.end()) return;
    TileData& tile = **next++;
    CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(tile);
    context.Stage.AddTile(tile);
    AppendAction<MoveActionModel>(context.Actions, AreaEnum::CoreArea, AreaEnum::StageArea, tile,
                                  std::move(removed.Updated));
  }
}

}  // namespace

void PropHandlers::DoHandlePropClick(RuleContext& context, AssetEnum prop, int targetCount) {
  // Revive props act like spring. Extra space ignores targetCount and passes 1; undo and shuffle
  // do not use it either.
  if (Player::IsRevive(prop)) return Spring(context, targetCount);
  if (Player::IsExtraSpace(prop)) return context.ExpansionBag.UsePropForExpansionBag(1, prop);
  switch (prop) {
    case AssetEnum::add_skill: return AddMagicTiles(context, targetCount);
    case AssetEnum::undo: return Undo(context);
    case AssetEnum::magneto: return MagnetoHelper::HandleGroups(context, targetCount);
    case AssetEnum::storm: return Storm(context, targetCount);
    case AssetEnum::spring: return Spring(context, targetCount);
    case AssetEnum::propeller: return Propeller(context, targetCount);
    case AssetEnum::shuffle: return PropShuffleClickHandler::DoHandle(context);
    default: return;
  }
}

}  // namespace GameCore
