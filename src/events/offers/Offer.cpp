/*
 * Describes the special offers as constants and sells them through the store. A group id leads to
 * the product; the source and the media describe where the purchase began.
 */
#include "events/offers/Offer.h"

#include "home/store/IAPHelper.h"
#include "home/store/IAPManager.h"

namespace Events {

using Home::IAPManager;
using Player::ActivityType;

const Offer Offer::RemoveAd{ActivityType::RemoveAd, "no_ads", "remove_ad_alert", "activity_no_ads"};
const Offer Offer::Newcomers{ActivityType::NoviceIceBreaking, "newbie_special_offer", "newbie_special_offer_popup",
                             "newbie_special_offer_popup"};
const Offer Offer::Weekend{ActivityType::WeekendDeal, "weekend_deal", "weekend_deal_pop", "weekend_deal"};

// The result is optional, so callers have to handle an offer without a product.
std::optional<Home::PurchaseProduct> Offer::GetProduct() const {
  return IAPManager::Instance().GetPurchaseProductFromGroupId(GroupId);
}

void Offer::Label(const char* source) const {
  IAPManager::Instance().SetUiSource(source);
  IAPManager::Instance().SetIapMedia(IapMedia);
}

void Offer::Buy(const char* source, Engine::Action succeeded) const {
  // The labels are set on the shared manager, so they must be in place before the purchase starts.
  Label(source);
  Home::IAPHelper::BuyProduct(Home::IAPHelper::GetProductIdFromGroupId(GroupId), std::move(succeeded), {});
}

}  // namespace Events
