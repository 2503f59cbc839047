#pragma once

#include "foundation/pattern/Singleton.h"
#include "framework/popup/IPopup.h"

namespace App {

// A popup that may want the advertising banner gone while it is open in a level.
class IHideAdBannerInPopup {
 public:
  virtual ~IHideAdBannerInPopup() = default;
  virtual bool ShouldHideAdBanner() = 0;
};

// Hides the banner of a level for such a popup, one at a time.
class PopupAdBannerManager : public Foundation::Singleton<PopupAdBannerManager> {
 public:
  void Init();

 private:
  void PopUpBeenPushed(Framework::IPopup* popup);
  void PopupWillBePop(Framework::IPopup* popup);

  const Framework::IPopup* _curHideBannerInPopup = nullptr;  // for whose sake the banner is hidden now
};

}  // namespace App
