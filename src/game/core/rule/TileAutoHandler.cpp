/*
 * Sets off matchable blockers one after another until none is found, and then lets the debuffs
 * act. The search starts again after each blocker, since handling one can change what the next
 * search finds. The part's status is read once, before the loop.
 */
#include "game/core/rule/TileAutoHandler.h"

#include <stdexcept>

#include "game/core/rule/BlockerHelper.h"
#include "game/core/rule/DebuffHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IGameDataService.h"

namespace GameCore {

void TileAutoHandler::DoHandle(RuleContext& context) {
  if (context.Game.GetPartStatus() != PartStatus::OnGoing) return;
  int attempts = 0;
  while (TileData* blocker = BlockerHelper::TryGetCanMatchBlockerTile(context)) {
    BlockerHelper::Handle(context, *blocker);
    // Blockers whose prizes are blockers of their own kind never end.
    if (++attempts == MaxAttempts) throw std::runtime_error("请确认是否存在死循环。。。");
  }
  DebuffHelper::DoHandleAutoType(context);
}

void TileAutoHandler::DoAutoHandleWhenTileRemovedFromCore(RuleContext& context, const TileData* tile) {
  DebuffHelper::DoHandleExplodeType(context, tile);
  DebuffHelper::DoHandleStateChangeType(context);
}

}  // namespace GameCore
