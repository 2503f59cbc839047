/*
 * Replaces the direct purchase of a shop cell with the popup that sells the pass.
 */
#include "home/store/cells/IAPCell13.h"

#include "framework/popup/PopupManager.h"
#include "home/store/IAPManager.h"
#include "home/store/shop/IAPShop.h"
#include "kit/features/TilePassBuyPopupParam.h"

using Framework::PopupManager;

namespace Home {

void IAPCell13::HandleClick(Engine::Action finished) {
  auto param = std::make_shared<App::TilePassBuyPopupParam>();
  // After the purchase the pass's own popup is pushed and the shop is taken away from the stack.
  param->BuySuccessContinue = [] {
    PopupManager::Instance().Push("TilePassPopup");
    PopupManager::Instance().Pop<IAPShop>();
  };
  // Passes on the labels in force at the tap, so the sale counts for the place that led to the
  // shop.
  param->IapMedia = IAPManager::Instance().IapMedia();
  param->IapSource = IAPManager::Instance().UiSource();
  // The cell takes taps again through this action.
  PopupManager::Instance().Push("TilePassBuyPopup", param, std::move(finished));
}

}  // namespace Home
