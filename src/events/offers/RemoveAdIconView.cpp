/*
 * Starts the purchase straight from the tap, with no popup before it, and on success shows the
 * thanks and updates the entrances.
 */
#include "events/offers/RemoveAdIconView.h"

#include "events/entrance/ActivityEntranceView.h"
#include "events/offers/Offer.h"
#include "events/offers/RemoveAdSuccessPopup.h"
#include "framework/popup/PopupManager.h"
#include "remote/analytics/ServerLog.h"

namespace Events {

void RemoveAdIconView::IconPressed() {
  if (!IconEnabled()) return ShowTip("Ad Removed");
  Remote::ServerLog::Log(Remote::Platform::ES, "remove_ad_icon_click");
  // The callback captures nothing, so it does not depend on the icon still being there.
  Offer::RemoveAd.Buy("remove_ad_icon", [] {
    Framework::PopupManager::Instance().Push<RemoveAdSuccessPopup>();
    ActivityEntranceView::EntrancesUpdateCallback();
  });
}

}  // namespace Events
