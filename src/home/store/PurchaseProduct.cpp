/*
 * Answers a screen's questions about a product by passing its group, id or price on to Request,
 * IAPHelper and IAPManager, so that window and remaining time are looked up at each call and not
 * kept here.
 */
#include "home/store/PurchaseProduct.h"

#include "home/store/IAPHelper.h"
#include "home/store/IAPManager.h"
#include "player/Request.h"

namespace Home {

bool PurchaseProduct::CanBuy() const { return Player::Request::CanBuyPurchaseProduct(GroupId, ProductId); }

std::string PurchaseProduct::GetLocalizedMultiplePrice(double multi) const {
  return IAPHelper::ToPriceStr(Price, multi);
}

Player::TimerStateEnum PurchaseProduct::GetTimerState() const {
  return IAPManager::Instance().GetGroupTimeSwitchState(GroupId);
}

double PurchaseProduct::GetTimerRemainTime(const Foundation::DateTime& now) const {
  return IAPManager::Instance().GetTimerRemainTime(GroupId, now);
}

}  // namespace Home
