/*
 * Registers the game view's components by calling one function for each group: tiles, widgets,
 * level, popups and stakes; a new group needs its call here.
 */
#include "game/view/GameViewComponents.h"

#include "game/view/controller/LevelComponents.h"
#include "game/view/popups/PopupComponents.h"
#include "game/view/popups/stakes/StakesComponents.h"
#include "game/view/tiles/TileComponents.h"
#include "game/view/widgets/WidgetComponents.h"

namespace GameView {

void RegisterGameViewComponents() {
  RegisterTileComponents();
  RegisterWidgetComponents();
  RegisterLevelComponents();
  RegisterPopupComponents();
  RegisterStakesComponents();
}

}  // namespace GameView
