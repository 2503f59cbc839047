#pragma once

#include <string>

#include "engine/base/Delegate.h"

namespace App {

// For the popup that sells the pass: PopupManager::Instance().Push("TilePassBuyPopup", param, closed).
struct TilePassBuyPopupParam {
  Engine::Action BuySuccessContinue;  // bought, and the player goes on to the pass
  Engine::Action BuySuccessClose;     // bought, and the player has closed it
  std::string IapMedia;               // where it was offered, for the reports
  std::string IapSource;
};

}  // namespace App
