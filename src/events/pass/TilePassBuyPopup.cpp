/*
 * Shows the price of the pass and sells it on behalf of the screen that opened the popup.
 * WillAppear works out whether buying is possible and BuyButtonPressed relies on the result. The
 * parameter brings the labels for the store and the actions for after a purchase. Success closes
 * this popup at once, while failure keeps it until the failure popup is done.
 */
#include "events/pass/TilePassBuyPopup.h"

#include "framework/popup/PopupManager.h"
#include "home/store/IAPHelper.h"
#include "home/store/IAPManager.h"
#include "home/store/results/IAPResultPopupFailInfo.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "player/Request.h"
#include "remote/analytics/ServerLog.h"

namespace Events {

using Framework::PopupManager;
using Home::IAPManager;
using Player::ActivityState;
using Player::ActivityType;

void TilePassBuyPopup::OnInit() {
  Remote::ServerLog::Log(Remote::Platform::ES, "tile_pass_purchase_page_show",
                         {{"iap_media", Param()->IapMedia}, {"iap_source", Param()->IapSource}});
}

Engine::Vec2 TilePassBuyPopup::GetContentScale() const { return ScaleFor(_spriteRendererPopup->Size().Y); }

void TilePassBuyPopup::WillAppear() {
  const auto* info = Player::Request::GetInfo<Player::IInfo>(ActivityType::TilePass);
  // Missing info counts as NotEnable, which leaves the buy button without effect.
  const ActivityState state = info ? info->GetState() : ActivityState::NotEnable;
  const auto product = IAPManager::Instance().GetPurchaseProductFromGroupId("tile_pass");
  _canBuy = state == ActivityState::Active || state == ActivityState::CanJoin;
  // An empty id stands for no product: the price stays blank and BuyButtonPressed returns early.
  _productId = product ? product->ProductId : "";
  _price->SetText(product ? product->GetLocalizedPrice() : "");
  // When the time runs out the popup stays open but no longer sells. _canBuy is set before Init,
  // so the callback has the last word.
  _timerView->Init(ActivityType::TilePass, Bind(this, [this] { _canBuy = false; }));
}

void TilePassBuyPopup::BuyButtonPressed() {
  if (!_canBuy || _productId.empty()) return;
  // Both labels are state of the shared manager, where another screen may have left its own, so
  // they are set right before the purchase.
  IAPManager::Instance().SetUiSource(Param()->IapSource);
  IAPManager::Instance().SetIapMedia(Param()->IapMedia);
  Home::IAPHelper::BuyProduct(_productId, Bind(this, &TilePassBuyPopup::ShowThanks), {},
                              Bind(this, &TilePassBuyPopup::ShowFailure));
}

void TilePassBuyPopup::ShowThanks() {
  auto result = std::make_shared<Home::IAPResultPopupSuccessInfoParam>();
  // This popup closes right away, so the result popup takes over the caller's two actions.
  result->BuySuccessContinue = Param()->BuySuccessContinue;
  result->BuySuccessClose = Param()->BuySuccessClose;
  PopupManager::Instance().Push<Home::IAPResultPopupSuccessInfo>(result);
  CloseButtonPressed();
}

void TilePassBuyPopup::ShowFailure() {
  auto result = std::make_shared<Home::IAPResultPopupFailInfoParam>();
  // Closing is left to the failure popup, so this one is not taken away from beneath it at once.
  result->BuyFailClose = Bind(this, &TilePassBuyPopup::CloseButtonPressed);
  PopupManager::Instance().Push<Home::IAPResultPopupFailInfo>(result);
}

void TilePassBuyPopup::CloseButtonPressed() { PopupManager::Instance().Pop(this); }

void TilePassBuyPopup::Describe(Engine::TypeBuilder<TilePassBuyPopup>& type) {
  using T = TilePassBuyPopup;
  type.Base<PopupBase>();
  type.Members<&T::_price, &T::_timerView, &T::_spriteRendererPopup, &T::BuyButtonPressed, &T::CloseButtonPressed>();
}

}  // namespace Events
