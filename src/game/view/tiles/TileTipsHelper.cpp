/*
 * Places a pooled bubble on a blocker's view and starts it. Without a view or a bubble nothing is
 * shown.
 */
#include "game/view/tiles/TileTipsHelper.h"

#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/EffectLayer.h"
#include "game/view/tiles/TileTips.h"
#include "game/view/tiles/TileView.h"

namespace GameView {

void TileTipsHelper::ShowTips(GameViewService& service, const GameCore::TileData& blocker) {
  const TileView* view = GamePlayerViewHelper::GetTileView(blocker);
  if (!view) return;
  auto* tips = FetchEffect<TileTips>(service, Framework::RecyclablePoolName::TileTipsPool);
  if (!tips) return;
  // In world terms, because the bubble hangs under the effect layer, not under the tile.
  tips->Owner()->SetWorldPosition(view->Owner()->WorldPosition());
  tips->ShowTips(blocker);
}

}  // namespace GameView
