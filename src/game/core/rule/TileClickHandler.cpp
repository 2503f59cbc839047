#include "game/core/rule/TileClickHandler.h"

#include "game/core/board/TileData.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileMoveHelper.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/ISkillDataService.h"
#include "game/core/skill/SkillHandlers.h"

namespace GameCore {

namespace {

bool IsAccepted(const RuleContext& context, const TileData& tile) {
  return context.Game.GetPartStatus() == PartStatus::OnGoing && tile.CanResponseToPointerClick() &&
         !DebuffHelper::IsLocked(tile);
}

void ClickNormalTile(RuleContext& context, TileData& tile) {
  if (!TileMoveHelper::MoveTileToBag(context, tile)) return;
  BlockerHelper::DoBlockerAutoDrift(context, MoveType::Click);
  BagMatchHelper::TryMatch3(context);
  context.Game.GetClickRecordInfo().ClickedTileData = &tile;
}

}  // namespace

void TileClickHandler::OnTileClick(RuleContext& context, TileData& tile) {
  if (!IsAccepted(context, tile)) return;
  if (tile.IsSkillTile()) {
    context.Skill.OnSkillClicked();
    SkillHandlers::DoHandleSkillTileClick(context, tile);
  } else if (tile.IsBlockerTile()) {
    BlockerHelper::Handle(context, tile);
  } else if (tile.IsNormalTile()) {
    ClickNormalTile(context, tile);
  }
}

}  // namespace GameCore
