/*
 * Runs a click on a skill tile: the skill type picks the handler, and what happens is written to
 * records in context.Actions. For most types the record is opened, the skill tile taken away and
 * reported as eliminated, and then the effect moves or clears other tiles, limited by the model's
 * TargetTileCount. Magic and super magneto tiles branch off earlier to handlers with an order of
 * their own.
 */
#include "game/core/skill/SkillHandlers.h"

#include <algorithm>

#include "game/core/catalogue/TileModel.h"
#include "game/core/host/Host.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/MagnetoHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "game/core/skill/BombTargets.h"

namespace GameCore {

namespace {

void TakeSkillTile(RuleContext& context, SkillActionModel& record, TileData& skillTile) {
  const CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(skillTile);
  // A tile that the board does not give up is looked for on the stage.
  if (!removed.IsDone) context.Stage.RemoveTile(skillTile);
  record.SkillTiles.push_back(&skillTile);
  Append(record.UpdatedTiles, removed.Updated);
}

// Clears groups of equal tiles, wherever they are. Each group is chosen after the last one has gone.
void Explode(RuleContext& context, SkillActionModel& record, int tileCount) {
  const int groupSize = context.Bag.GetEliminateSameCount();
  // Whole groups only: 7 tiles with a group size of 3 make 2 groups.
  for (int group = 0; group < tileCount / groupSize; ++group) {
    TileList targets =
        record.SkillType == SkillType::BagBomb ? BombTargets::ForBagBomb(context) : BombTargets::ForBomb(context);
    if (targets.empty()) return;
    // More than a group are cut to the best ones, which stand first; fewer are all cleared.
    if (static_cast<int>(targets.size()) > groupSize) targets.resize(groupSize);
    for (TileData* tile : targets) {
      // The targets come from board, stage and bag alike, so each one is taken out of all three.
      context.Stage.RemoveTile(*tile);
      Append(record.UpdatedTiles, context.Tile.RemoveTilesFromLevelPlayData(*tile).Updated);
      context.Bag.TryRemoveTileFromBag(*tile);
      context.Game.OnTileEliminated(*tile);
    }
    Append(record.TargetTiles, targets);
  }
}

// The last tile in the bag goes first, and the loop ends early once the bag is empty.
void Spring(RuleContext& context, SkillActionModel& record, int tileCount) {
  for (; tileCount > 0 && context.Bag.GetBagTilesCount() > 0; --tileCount) {
    TileData& tile = *context.Bag.GetBagTiles().back();
    record.TargetTiles.push_back(&tile);
    context.Bag.TryRemoveTileFromBag(tile);
    context.Stage.AddTile(tile);
  }
}

void Propeller(RuleContext& context, SkillActionModel& record, int tileCount) {
  for (; tileCount > 0; --tileCount) {
    // Read again each round, since taking a tile can uncover others.
    const TileList surface = context.Tile.GetHighlightNormalTiles();
    if (surface.empty()) return;
    // The front is the tile in the lowest slot, not necessarily the highest one on the board.
    TileData& tile = *surface.front();
    DebuffHelper::RemoveLockOfStageTile(context, tile);
    const CoverChange removed = context.Tile.RemoveTilesFromLevelPlayData(tile);
    context.Stage.AddTile(tile);
    record.TargetTiles.push_back(&tile);
    Append(record.UpdatedTiles, removed.Updated);
  }
}

void EnterBag(RuleContext& context, TileData& magicTile) {
  // The record is opened first, so it stands ahead of those that the move and the match may add.
  AppendAction<SkillActionModel>(context.Actions, SkillType::MagicTile);
  TileMoveHelper::MoveTileToBag(context, magicTile);
  BagMatchHelper::TryMatch3(context);
}

// Its record follows those of the debuffs that its leaving sets off.
void Magnetize(RuleContext& context, TileData& magnetTile) {
  auto record = std::make_shared<SkillActionModel>(SkillType::SuperMagnetoTile);
  TakeSkillTile(context, *record, magnetTile);
  context.Actions.push_back(std::move(record));
  // The magneto tile is gone before the groups are handled; the target count comes from the host
  // player, not from the model.
  MagnetoHelper::HandleGroups(context, HostPlayer::Current().GetTargetCount(Player::AssetEnum::super_magneto));
}

}  // namespace

void SkillHandlers::DoHandleSkillTileClick(RuleContext& context, TileData& skillTile) {
  const TileModel& model = skillTile.GetModel();
  switch (model.SkillType) {
    case SkillType::Base: return;
    case SkillType::MagicTile: return EnterBag(context, skillTile);
    case SkillType::SuperMagnetoTile: return Magnetize(context, skillTile);
    default: break;
  }
  auto& record = AppendAction<SkillActionModel>(context.Actions, model.SkillType);
  TakeSkillTile(context, record, skillTile);
  // Told before the effect runs. EnterBag and Magnetize return above and do not make this call.
  context.Game.OnTileEliminated(skillTile);
  switch (model.SkillType) {
    case SkillType::Spring: return Spring(context, record, model.TargetTileCount);
    case SkillType::Propeller: return Propeller(context, record, model.TargetTileCount);
    // BagBomb and the other types left end here; Explode itself asks the record which targets to
    // choose.
    default: return Explode(context, record, model.TargetTileCount);
  }
}

}  // namespace GameCore
