/*
 * Takes debuffs off tiles, moves their count-downs on and records both. The handlers pick
 * uncovered tiles by the dispel type that they serve. Automatic, explosive and forced removals
 * meet in RemoveDebuff, which also pays the prizes, whereas a finished count-down takes its debuff
 * off directly. Debuffs are still read and recorded after they have left their tiles, so they must
 * outlive the removal.
 */
#include "game/core/rule/DebuffHelper.h"

#include <algorithm>
#include <cstdlib>

#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/ITileDataService.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::ClientConfig;

namespace {

bool IsUncoveredWith(const TileData& tile, DispelType type) {
  const DebuffData* debuff = tile.GetDebuffData();
  return !tile.HasCover && debuff && debuff->GetDebuffModel().DispelType == type;
}

// Neighbours lie exactly 2 units apart on one axis and level on the other: (4,6) and (6,6) are
// beside each other, (4,6) and (6,7) are not.
bool IsBeside(const TileData& a, const TileData& b) {
  return (a.X == b.X && std::abs(a.Y - b.Y) == 2) || (a.Y == b.Y && std::abs(a.X - b.X) == 2);
}

// Whether ice may break one day: beside it, or beside ice that it touches, lies a tile without any.
bool CanExplode(const RuleContext& context, TileData& tile) {
  TileList ice{&tile};
  // The list grows during the walk, hence the index instead of an iterator. Each tile enters once,
  // so the walk ends. For ice A beside ice B beside a plain tile C, A brings in B, and B finds C.
  for (size_t i = 0; i < ice.size(); ++i) {
    for (TileData* other : context.Tile.GetBesideNormalTiles(*ice[i])) {
      const DebuffData* debuff = other->GetDebuffData();
      // A neighbour with a debuff of another type counts as a tile without ice.
      if (!debuff || debuff->GetDebuffModel().DispelType != DispelType::Explode) return true;
      if (!Contains(ice, *other)) ice.push_back(other);
    }
  }
  return false;
}

// Ice that keeps everything from being tapped would never break either.
bool IsSurfaceLocked(const RuleContext& context) {
  // With no highlighted tiles at all the answer is true as well.
  return std::ranges::none_of(context.Tile.GetHighlightTiles(), [](const TileData* tile) {
    return BlockerHelper::CanBeTapped(*tile) && !DebuffHelper::IsLocked(*tile);
  });
}

// The count of a prize follows from how far the count-down had come, not from the catalogue.
void AcquirePrizes(RuleContext& context, const DebuffData& debuff, TileData& tile) {
  const auto& prizes = debuff.GetDebuffModel().MatchOutput.PrizeAssets;
  if (prizes.empty()) return;
  const auto coins = ClientConfig::GameIntArrayValue("golden_tile_coin_count", {0, 1, 2, 3, 4});
  const int state = debuff.GetCurrentState();
  // The state is the index into the list, so it is checked against both ends first. With the
  // default list state 3 pays 3, and state 0 pays nothing.
  if (state < 0 || state >= static_cast<int>(coins.size()) || coins[state] == 0) return;
  for (auto prize = prizes.rbegin(); prize != prizes.rend(); ++prize) {
    AppendAction<AcquireAssetActionModel>(context.Actions, tile, prize->AssetId, coins[state]);
  }
}

void RemoveDebuff(RuleContext& context, DebuffRemoveActionModel& record, TileData& tile) {
  // Fetched before the removal, since the record and the prizes need it afterwards.
  DebuffData* debuff = tile.GetDebuffData();
  context.Tile.RemoveTileDebuff(tile);
  record.RemoveDebuffDatas.push_back(debuff);
  context.Game.GetClickRecordInfo().DebuffChanged = true;
  AcquirePrizes(context, *debuff, tile);
}

// The prizes stand before the record of the removal.
template <class CanHandle>
void RemoveDebuffs(RuleContext& context, const TileList& tiles, CanHandle canHandle) {
  // Kept aside until the walk is over, because the prizes go into the actions during it. If no
  // debuff was removed, no record is added.
  auto record = std::make_shared<DebuffRemoveActionModel>();
  for (auto tile = tiles.rbegin(); tile != tiles.rend(); ++tile) {
    // Asked tile by tile, after the removals before it. Of two pieces of ice that touch only each
    // other, the first to go becomes a plain neighbour, so CanExplode holds for the second and it
    // stays, unless the surface was locked.
    if (canHandle(**tile)) RemoveDebuff(context, *record, **tile);
  }
  if (!record->RemoveDebuffDatas.empty()) context.Actions.push_back(std::move(record));
}

}  // namespace

void DebuffHelper::DoHandleAutoType(RuleContext& context) {
  // Determined once before any removal. Asked anew for each tile, it would turn false as soon as
  // the first tile was free, and the rest of the ice would be judged differently.
  const bool isLocked = IsSurfaceLocked(context);
  const auto canLeave = [&](TileData& tile) {
    return IsUncoveredWith(tile, DispelType::Auto) ||
           (IsUncoveredWith(tile, DispelType::Explode) && (isLocked || !CanExplode(context, tile)));
  };
  RemoveDebuffs(context, context.Tile.GetHighlightNormalTiles(), canLeave);
  RemoveDebuffs(context, context.Tile.GetHighlightBlockerTiles(), canLeave);
}

void DebuffHelper::DoHandleExplodeType(RuleContext& context, const TileData* trigger) {
  // Without a tile that left there is nothing to be beside.
  if (!trigger) return;
  RemoveDebuffs(context, context.Tile.GetDebuffTiles(), [&](const TileData& tile) {
    return IsUncoveredWith(tile, DispelType::Explode) && IsBeside(tile, *trigger);
  });
}

void DebuffHelper::DoHandleStateChangeType(RuleContext& context) {
  auto record = std::make_shared<DebuffStateChangeActionModel>();
  for (TileData* tile : context.Tile.GetDebuffTiles()) {
    DebuffData* debuff = tile->GetDebuffData();
    if (!IsUncoveredWith(*tile, DispelType::StateChange)) continue;
    // The first call only arms the debuff and records nothing; the count-down starts with the next
    // one. A debuff that is not armed thus needs two calls for its first change.
    if (!debuff->CanChangeState()) {
      debuff->SetCanChangeState(true);
      continue;
    }
    // A true answer ends the debuff. It leaves without prizes, but is still recorded as changed
    // below.
    if (debuff->ChangeToNextState()) context.Tile.RemoveTileDebuff(*tile);
    record->StateChangedDebuffDatas.push_back(debuff);
    context.Game.GetClickRecordInfo().DebuffChanged = true;
  }
  if (!record->StateChangedDebuffDatas.empty()) context.Actions.push_back(std::move(record));
}

// A debuff that allows clicks does not lock its tile.
bool DebuffHelper::IsLocked(const TileData& tile) {
  return tile.GetDebuffData() && !tile.GetDebuffData()->GetDebuffModel().IsClickable();
}

// Ignores cover and dispel type, but still pays. The record is appended first, so here the prizes
// stand after it, unlike in RemoveDebuffs.
void DebuffHelper::ForceRemoveDebuffOfTile(RuleContext& context, TileData& tile) {
  if (tile.GetDebuffData()) RemoveDebuff(context, AppendAction<DebuffRemoveActionModel>(context.Actions), tile);
}

// Debuffs that allow clicks stay on the tile.
void DebuffHelper::RemoveLockOfStageTile(RuleContext& context, TileData& tile) {
  if (IsLocked(tile)) ForceRemoveDebuffOfTile(context, tile);
}

}  // namespace GameCore
