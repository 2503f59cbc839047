#include "game/view/popups/stakes/StakesComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/popups/stakes/LetHelpPopup.h"
#include "game/view/popups/stakes/LevelFailedPopup.h"
#include "game/view/popups/stakes/OutOfSpacePopup.h"
#include "game/view/popups/stakes/QuitLevelPopup.h"

namespace GameView {

void RegisterStakesComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<OutOfSpacePopup>("OutOfSpacePopup");
  ComponentTypes::Register<OutOfSpaceContinueBtn>("OutOfSpaceContinueBtn");
  ComponentTypes::Register<QuitLevelPopup>("QuitLevelPopup");
  ComponentTypes::Register<LevelFailedPopup>("LevelFailedPopup");
  ComponentTypes::Register<LetHelpPopup>("LetHelpPopup");
  ComponentTypes::Register<RemainStakes>("RemainStakes");
  ComponentTypes::Register<RemainResourcesView>("RemainResourcesView");
  ComponentTypes::Register<RemainResourceItemView>("RemainResourceItemView");
  ComponentTypes::Register<RemainAwardsView>("RemainAwardsView");
  ComponentTypes::Register<RemainAwardItemView>("RemainAwardItemView");
}

}  // namespace GameView
