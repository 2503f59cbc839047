/*
 * Listens to popups opening and closing, and takes the level's banner away while one that asks for
 * it is open. The popup remembered at hiding is the only one whose closing brings the banner back.
 */
#include "kit/popups/PopupAdBannerManager.h"

#include "framework/popup/PopupManager.h"
#include "kit/features/IAdverts.h"
#include "kit/scenes/SceneActions.h"

namespace App {

void PopupAdBannerManager::Init() {
  auto& popups = Framework::PopupManager::Instance();
  popups.AddPopupBeenPushedListener(Engine::Bind(this, &PopupAdBannerManager::PopUpBeenPushed));
  popups.AddPopupWillBePopListener(Engine::Bind(this, &PopupAdBannerManager::PopupWillBePop));
}

void PopupAdBannerManager::PopUpBeenPushed(Framework::IPopup* popup) {
  auto* hiding = dynamic_cast<IHideAdBannerInPopup*>(popup);
  // Popups without the interface give null here. While one popup holds the banner hidden, a second
  // is ignored, so its closing cannot show the banner too early.
  if (!hiding || _curHideBannerInPopup || !SceneActions::IsInGameScene() || !hiding->ShouldHideAdBanner()) return;
  IAdverts::Current().HideBanner();
  _curHideBannerInPopup = popup;
}

void PopupAdBannerManager::PopupWillBePop(Framework::IPopup* popup) {
  if (popup != _curHideBannerInPopup) return;
  _curHideBannerInPopup = nullptr;
  // The level may have been left while the popup was open; then no banner is due.
  if (SceneActions::IsInGameScene()) IAdverts::Current().ShowBanner();
}

}  // namespace App
