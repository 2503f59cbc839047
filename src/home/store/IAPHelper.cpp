/*
 * Puts a purchase in front of the player. BuyProduct checks the product id and the network, covers
 * the screen, hands the purchase to IAPManager and turns its answer into a popup and one of the
 * caller's callbacks. IAPManager in turn comes here to learn which product an offer group sells,
 * so the two depend on each other. Prices become text here too, with LocalNumber writing the
 * digits.
 */
#include "home/store/IAPHelper.h"

#include "foundation/threading/NetworkUtils.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPManager.h"
#include "home/store/LocalNumber.h"
#include "home/store/results/IAPLoading.h"
#include "home/store/results/IAPResultPopupCancelInfo.h"
#include "home/store/results/IAPResultPopupFailInfo.h"
#include "home/store/results/IAPResultPopupNoWifiInfo.h"
#include "home/store/results/IAPResultPopupUnavailableInfo.h"
#include "player/Request.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/IOfferSystems.h"

using Framework::PopupManager;
using Player::ActivityType;
using Player::Request;

namespace Home {

namespace {

// Callers may leave a callback empty; it is then skipped.
void Call(const Engine::Action& callback) {
  if (callback) callback();
}

// Two reasons have popups of their own, which win over showFailPopup. The rest, Other included, go
// to the caller's popup if there is one.
void ShowFailure(IAPFailureType reason, const Engine::Action& showFailPopup) {
  auto& popups = PopupManager::Instance();
  if (reason == IAPFailureType::PurchasingUnavailable) return popups.Push<IAPResultPopupUnavailableInfo>();
  if (reason == IAPFailureType::UserCancelled) return popups.Push<IAPResultPopupCancelInfo>();
  showFailPopup ? showFailPopup() : popups.Push<IAPResultPopupFailInfo>();
}

// The member pointer lets one function serve several event systems. A system that cannot be had
// gives an empty id, which BuyProduct answers with the unavailable popup.
template <class System>
std::string ProductOf(ActivityType event, std::string (System::*product)() const) {
  const auto* system = Request::TryGetSystem<System>(event);
  return system ? (system->*product)() : "";
}

}  // namespace

void IAPHelper::BuyProduct(const std::string& productId, Engine::Action successCallback, Engine::Action failCallback,
                           Engine::Action showFailPopup, PurchaseExtra extra) {
  auto& popups = PopupManager::Instance();
  if (productId.empty()) {
    popups.Push<IAPResultPopupUnavailableInfo>();
    return Call(failCallback);
  }
  if (!Foundation::NetworkUtils::IsNetworkAvailable()) {
    popups.Push<IAPResultPopupNoWifiInfo>();
    return Call(failCallback);
  }
  // Goes up before the manager is asked: PurchaseProduct can fail within the call itself, and the
  // failure callback has to find the cover to take it off.
  popups.Push<IAPLoading>();
  IAPManager::Instance().PurchaseProduct(
      productId,
      [failCallback, showFailPopup](IAPFailureType reason) {
        PopupManager::Instance().Pop<IAPLoading>();
        ShowFailure(reason, showFailPopup);
        Call(failCallback);
      },
      [successCallback] {
        PopupManager::Instance().Pop<IAPLoading>();
        Call(successCallback);
      },
      extra);
}

std::string IAPHelper::GetProductIdFromGroupId(const std::string& groupId) {
  using namespace Player;
  if (groupId == "tile_pass") return ProductOf(ActivityType::TilePass, &ITilePassSystem::GetProductId);
  // Sells only while the adverts are still there; afterwards the group gives an empty id.
  if (groupId == "no_ads") {
    const auto* adverts = Request::TryGetSystem<IRemoveAdSystem>(ActivityType::RemoveAd);
    return adverts && !adverts->HasRemovedAd() ? adverts->RemoveAdProductId() : "";
  }
  if (groupId == "newbie_special_offer") {
    return ProductOf(ActivityType::NoviceIceBreaking, &INoviceIceBreakingSystem::GetShowProductId);
  }
  if (groupId == "weekend_deal") return ProductOf(ActivityType::WeekendDeal, &IWeekendDealSystem::GetShowProductId);
  // The other groups take their first product in catalogue order.
  for (const FerruleProduct& product : Request::GetAllFerruleProducts()) {
    if (product.GroupId == groupId) return product.ProductId;
  }
  return "";
}

std::string IAPHelper::ToPriceStr(const IAPProductPrice& price, double multi) {
  // 4.99 with a multi of 2 reads "$ 9.98" for USD in English; another currency puts its code in
  // front, as in "EUR 9.98".
  const std::string sign = price.IsoCurrencyCode == "USD" ? "$" : price.IsoCurrencyCode;
  return sign + " " + LocalNumber::ToText(price.LocalPrice * multi, 2);
}

}  // namespace Home
