/*
 * Hands the component classes of this folder to the engine's type registry in one call. A new
 * popup or part that a view template is to name has to join this list.
 */
#include "game/view/popups/stakes/StakesComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/popups/stakes/LetHelpPopup.h"
#include "game/view/popups/stakes/LevelFailedPopup.h"
#include "game/view/popups/stakes/OutOfSpacePopup.h"
#include "game/view/popups/stakes/QuitLevelPopup.h"

namespace GameView {

void RegisterStakesComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<OutOfSpacePopup, OutOfSpaceContinueBtn, QuitLevelPopup, LevelFailedPopup, LetHelpPopup,
                           RemainStakes, RemainResourcesView, RemainResourceItemView, RemainAwardsView,
                           RemainAwardItemView>();
}

}  // namespace GameView
