/*
 * Carries out what happens to blockers when they are tapped, triggered or attacked. Handle chooses
 * by match type, and DoMatch performs the hit: it pays the prizes, then gives the blocker its next
 * status or lets it leave. Leaving may hit a further blocker through Handle again, and a match in
 * the bar makes others drift, so one tap can start a chain. The services are changed at once, and
 * context.Actions receives the records along the way.
 */
#include "game/core/rule/BlockerHelper.h"

#include <algorithm>

#include "engine/base/RandomSource.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileModel.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IBlockerDataService.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

namespace {

// A normal tile without a debuff, drawn from the platform's random numbers; the blocker's own place when there is none.
GridPosition NewPosition(const RuleContext& context, const TileData& blocker) {
  std::vector<GridPosition> positions;
  const TileList tiles = context.Tile.GetHighlightNormalTiles();
  // The backward walk settles which place a drawn index means, so another order would lead the
  // same random number to another place.
  for (auto tile = tiles.rbegin(); tile != tiles.rend(); ++tile) {
    if (!(*tile)->GetDebuffData()) positions.push_back({(*tile)->X, (*tile)->Y});
  }
  // Must come before the draw, which needs at least one place to choose from.
  if (positions.empty()) return {blocker.X, blocker.Y};
  return positions[Engine::RandomSource::Current().Below(static_cast<uint32_t>(positions.size()))];
}

void AcquireAssets(RuleContext& context, TileData& blocker) {
  const auto& prizes = blocker.GetModel().MatchOutput.PrizeAssets;
  for (auto prize = prizes.rbegin(); prize != prizes.rend(); ++prize) {
    AppendAction<AcquireAssetActionModel>(context.Actions, blocker, prize->AssetId, prize->AssetCount);
  }
}

// Makes one record per prize and adds it once it is filled. A prize with a count of 0 still leaves
// a record without tiles.
void AcquireTiles(RuleContext& context, TileData& blocker) {
  const auto& prizes = blocker.GetModel().MatchOutput.PrizeTiles;
  for (auto prize = prizes.rbegin(); prize != prizes.rend(); ++prize) {
    auto record = std::make_shared<AddTileActionModel>(AddTileSource::BlockerPrize, prize->ToArea);
    record->FromTile = &blocker;
    for (int i = 0; i < prize->TileCount; ++i) {
      // Tiles are added one by one, so a count of 3 makes three calls, each on the board that the
      // call before left, and all their cover updates are gathered.
      const TileAddition added = context.Tile.AddTilesToLevelPlayDataOnRandomPosition({{prize->TileId, 1}});
      Append(record->AddedTiles, added.Added);
      Append(record->UpdatedTiles, added.Updated);
    }
    context.Actions.push_back(std::move(record));
  }
}

// The first waiting blocker that this one was cleared for.
TileData* GetAttackTarget(const RuleContext& context, int tileId) {
  const TileList blockers = context.Tile.GetHighlightBlockerTiles();
  const auto found = std::find_if(blockers.begin(), blockers.end(), [&](const TileData* blocker) {
    const MatchCondition& condition = blocker->GetModel().MatchCondition;
    const ConditionTile* wanted = condition.GetConditionTile();
    // The condition's tile may be null and is tested before its id is read.
    return condition.MatchType == MatchType::Conditional && wanted && wanted->TileId == tileId &&
           context.Blocker.CanMatch(*blocker);
  });
  return found == blockers.end() ? nullptr : *found;
}

// Takes the blocker off the board, records it and passes the hit on. The removal comes before the
// search for a target, so the search sees the board without this blocker.
void Leave(RuleContext& context, TileData& blocker) {
  CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(blocker);
  if (removed.IsDone) context.Game.OnTileEliminated(blocker);
  TileData* target = GetAttackTarget(context, blocker.GetTileId());
  auto& record = AppendAction<BlockerMatchActionModel>(context.Actions);
  record.MatchTile = &blocker;
  // Handle moves a blocker of the Normal type to the bar before it is hit; the other types are hit
  // where they lie.
  record.MatchTileSource =
      blocker.GetModel().MatchCondition.MatchType == MatchType::Normal ? AreaEnum::BagArea : AreaEnum::CoreArea;
  record.UpdatedTiles = std::move(removed.Updated);
  record.AttackTarget = target;
  // The record is complete by now, so those of the target follow it. The chain ends when a blocker
  // has no target or takes a next status instead of leaving.
  if (target) BlockerHelper::Handle(context, *target);
}

// The blocker was hit: it pays, and takes its next status or leaves.
void DoMatch(RuleContext& context, TileData& blocker) {
  context.Game.GetClickRecordInfo().BlockerChanged = true;
  // Each hit pays, not only the last: a blocker with two statuses still ahead pays three times
  // before it is gone.
  AcquireAssets(context, blocker);
  AcquireTiles(context, blocker);

  const auto& statuses = blocker.GetModel().StatusList;
  // Takes the first status with a higher id, so the list must be in ascending order. With statuses
  // 1, 2 and 3, a blocker at 1 goes to 2, and one at 3 leaves.
  const auto next = std::find_if(statuses.begin(), statuses.end(),
                                 [&](const BlockerStatus& status) { return status.StatusId > blocker.GetStatusId(); });
  if (next == statuses.end()) {
    Leave(context, blocker);
  } else {
    context.Tile.TransformTileStatus(blocker, next->StatusId);
    auto& record = AppendAction<TransformActionModel>(context.Actions);
    record.TransformTiles.push_back(&blocker);
    // Read after the change, so that the record shows the new status.
    record.Icon = blocker.GetIcon();
  }
}

}  // namespace

void BlockerHelper::DoBlockerAutoDrift(RuleContext& context, MoveType moveType) {
  TileList movable = context.Tile.GetHighlightBlockerTiles();
  std::erase_if(movable, [&](const TileData* blocker) { return blocker->GetModel().MoveType != moveType; });
  // Each place is drawn after the move before it, from the board as it then stands.
  for (TileData* blocker : movable) TileMoveHelper::CoreAreaMove(context, *blocker, NewPosition(context, *blocker));
  // Also set when a blocker found no other tile and was given its own place.
  if (!movable.empty()) context.Game.GetClickRecordInfo().BlockerChanged = true;
}

TileData* BlockerHelper::TryGetCanMatchBlockerTile(const RuleContext& context) {
  const TileList blockers = context.Tile.GetHighlightBlockerTiles();
  const auto found = std::find_if(blockers.begin(), blockers.end(), [&](const TileData* blocker) {
    // A debuff holds the blocker back even when its condition is met.
    return !blocker->GetDebuffData() && context.Blocker.CanMatch(*blocker);
  });
  return found == blockers.end() ? nullptr : *found;
}

// Blockers of the Auto and Conditional types are refused.
bool BlockerHelper::CanBeTapped(const TileData& tile) {
  return tile.IsNormalTile() || tile.IsSkillTile() ||
         (tile.IsBlockerTile() && tile.GetModel().MatchCondition.MatchType == MatchType::Normal);
}

void BlockerHelper::Handle(RuleContext& context, TileData& blocker) {
  switch (blocker.GetModel().MatchCondition.MatchType) {
    case MatchType::Normal:
      TileMoveHelper::MoveTileToBag(context, blocker);
      // The blocker counts as hit only when a group clears; until then it pays nothing.
      if (BagMatchHelper::TryMatch3(context)) DoMatch(context, blocker);
      break;
    // No condition is tested here; TryGetCanMatchBlockerTile does that when it picks a blocker.
    case MatchType::Auto: DoMatch(context, blocker); break;
    case MatchType::Conditional:
      if (context.Blocker.CanMatch(blocker)) {
        DoMatch(context, blocker);
      } else {
        // An unmet condition yields a tip and leaves the blocker unchanged.
        AppendAction<ShowTipsActionModel>(context.Actions, blocker);
      }
      break;
  }
}

}  // namespace GameCore
