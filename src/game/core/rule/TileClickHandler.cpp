/*
 * Turns a tap into the action that suits the kind of tile, once the status, the tile and its place
 * allow it. Skill tiles and blockers go to their own handlers, while a normal tile moves to the
 * bar, where a match is then tried.
 */
#include "game/core/rule/TileClickHandler.h"

#include "game/core/board/TileData.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileArea.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/ISkillDataService.h"
#include "game/core/skill/SkillHandlers.h"

namespace GameCore {

namespace {

// The tile's view may still lie where the tile has left.
bool IsAccepted(const RuleContext& context, const TileData& tile) {
  if (context.Game.GetPartStatus() != PartStatus::OnGoing || !tile.CanResponseToPointerClick()) return false;
  // Tiles in the bar and cleared ones are refused here, even if they would still respond to a tap.
  const AreaEnum area = GetTileArea(context, tile);
  return area == AreaEnum::CoreArea || area == AreaEnum::StageArea;
}

void ClickNormalTile(RuleContext& context, TileData& tile) {
  // A refused move also skips the drift, the match and the click record.
  if (!TileMoveHelper::MoveTileToBag(context, tile)) return;
  BlockerHelper::DoBlockerAutoDrift(context, MoveType::Click);
  BagMatchHelper::TryMatch3(context);
  context.Game.GetClickRecordInfo().ClickedTileData = &tile;
}

}  // namespace

void TileClickHandler::OnTileClick(RuleContext& context, TileData& tile) {
  if (!IsAccepted(context, tile)) return;
  if (tile.IsSkillTile()) {
    // The click is reported before the skill's own handler runs.
    context.Skill.OnSkillClicked();
    SkillHandlers::DoHandleSkillTileClick(context, tile);
  } else if (tile.IsBlockerTile()) {
    BlockerHelper::Handle(context, tile);
  } else if (tile.IsNormalTile()) {
    ClickNormalTile(context, tile);
  }
}

}  // namespace GameCore
