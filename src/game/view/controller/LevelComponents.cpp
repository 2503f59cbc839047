/*
 * Registers component types in three calls, so that view templates can refer to them.
 */
#include "game/view/controller/LevelComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/controller/DebugView.h"
#include "game/view/controller/GamePlayer.h"
#include "game/view/controller/PerfMonitor.h"
#include "game/view/hints/StrongGuidePopup.h"
#include "game/view/hints/WeakGuideAnimation.h"
#include "game/view/scene/ExitView.h"
#include "game/view/scene/SwitchViews.h"

namespace GameView {

void RegisterLevelComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<GamePlayer, GamePlayerView, DebugView, SpringView, TongsView, ExitView>();
  // Has a call of its own because it passes two strings, which the types in the other calls go
  // without.
  ComponentTypes::Register<PerfMonitor>("PerfMonitor", "Text");
  ComponentTypes::Register<StrongGuidePopup, WeakGuideAnimation>();
}

}  // namespace GameView
