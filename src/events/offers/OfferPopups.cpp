/*
 * Reports the weekend deal as opened before the shared popup fills itself.
 */
#include "events/offers/OfferPopups.h"

#include "player/Ferrule.h"

namespace Events {

void WeekendDealPopup::OnInit() {
  Player::Ferrule::DoAction("open_activity", Player::ActivityType::WeekendDeal);
  OfferPopup::OnInit();
}

}  // namespace Events
