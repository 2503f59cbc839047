/*
 * Shows the offer to end the adverts and carries a purchase from the button to the thanks. Opening
 * and buying use the same source, so both are labelled alike.
 */
#include "events/offers/RemoveAdPopup.h"

#include "events/entrance/ActivityEntranceView.h"
#include "events/offers/Offer.h"
#include "events/offers/RemoveAdSuccessPopup.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPPurchaseDealer.h"
#include "remote/analytics/ServerLog.h"

namespace Events {

using Framework::PopupManager;
using Remote::Platform;
using Remote::ServerLog;

void RemoveAdPopup::OnInit() {
  ServerLog::Log(Platform::ES, "remove_ad_popup_show");
  Offer::RemoveAd.Label(Offer::RemoveAd.PopupSource);
  // Without a product the popup still opens; only this log entry is left out.
  if (const auto product = Offer::RemoveAd.GetProduct()) Home::IAPPurchaseDealer::LogIapShow(product->ProductId);
}

void RemoveAdPopup::CloseButtonPressed() { PopupManager::Instance().Pop(this); }

void RemoveAdPopup::BuyButtonPressed() {
  ServerLog::Log(Platform::ES, "remove_ad_popup_click");
  Offer::RemoveAd.Buy(Offer::RemoveAd.PopupSource, Bind(this, &RemoveAdPopup::Thank));
}

void RemoveAdPopup::Thank() {
  // The close action moves on to the success popup, so what waits for it waits for the thanks as
  // well. It has to be taken before this popup closes.
  PopupManager::Instance().Push<RemoveAdSuccessPopup>({}, TakeCloseAction());
  ActivityEntranceView::EntrancesUpdateCallback();
  CloseButtonPressed();
}

void RemoveAdPopup::Describe(Engine::TypeBuilder<RemoveAdPopup>& type) {
  type.Base<PopupBase>();
  type.Members<&RemoveAdPopup::CloseButtonPressed, &RemoveAdPopup::BuyButtonPressed>();
}

}  // namespace Events
