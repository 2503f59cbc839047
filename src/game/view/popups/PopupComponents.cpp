/*
 * Registers the component types of this folder in a single call.
 */
#include "game/view/popups/PopupComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/popups/BuyPropPopup.h"
#include "game/view/popups/CorePlaySettingsPopup.h"
#include "game/view/popups/GuidePopup.h"
#include "game/view/popups/LevelPassPopup.h"
#include "game/view/popups/LevelPassPopupAwardRewardAnim.h"
#include "game/view/popups/RateAlertPopup.h"

namespace GameView {

void RegisterPopupComponents() {
  using Engine::ComponentTypes;
  // Each type listed here has a static Describe that names its members. A new popup of this folder
  // has to be added to the list as well.
  ComponentTypes::Register<LevelPassPopup, LevelPassPopupAwardRewardAnim, BuyPropPopup, CorePlaySettingsPopup,
                           GuidePopup, RateAlertPopup>();
}

}  // namespace GameView
