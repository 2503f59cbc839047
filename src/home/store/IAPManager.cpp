/*
 * Runs purchases between the screens and the platform's store. Init builds the window timers and
 * starts billing with the catalogue; a purchase made before OnReady fails at once. Each purchase
 * adds a Buyer to _buyers, and whichever comes first, an answer from the store or the end of the
 * wait, takes one out and calls it. Paid transactions queue in _paid until the launch is done, are
 * granted through Ferrule and only then confirmed. How many full-lives purchases are still open is
 * kept in the settings, so that it outlasts a restart.
 */
#include "home/store/IAPManager.h"

#include <algorithm>

#include "foundation/events/EventBus.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/launch/LaunchManager.h"
#include "home/store/EarlierGrants.h"
#include "home/store/IAPHelper.h"
#include "home/store/IAPPurchaseDealer.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/TimeHelper.h"
#include "player/config/ClientConfig.h"
#include "player/product/FerruleProductController.h"
#include "remote/analytics/AppsFlyerInfo.h"

using Engine::Billing;
using Engine::BillingFailure;
using Engine::BillingProduct;
using Foundation::EventBus;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::QVPreferences;
using Player::Ferrule;
using Player::Request;

namespace Home {

namespace {

constexpr const char* StoreModule = "IAP";
constexpr float LongestWait = 60;  // seconds on the game's screen; the phone's own purchase screen stops them

// The setting of a product that was bought for full lives: how many purchases of it the store has yet to answer. One of
// them may still be paid when nobody waits any more, or at a later start.
std::string FillsLives(const std::string& productId) { return "iap_bought_for_lives_" + productId; }

std::string NameOf(BillingFailure reason) { return Engine::ValueTraits<BillingFailure>::ToValue(reason).AsText(); }

void UpdateUserGroup() {
  Ferrule::DoAction("update_user_group", Remote::AttributionInfo::LastCampaign(),
                    Foundation::QVFAppInfo::GetLoginDaysAbsolute());
}

// Runs a screen's callback under Guard, so that an exception in it is reported and does not break
// off the purchase handling around it.
template <class Call, class... Args>
void Answer(const Call& callback, Args... args) {
  LogManager::Guard("IAPManager callback exception happened", StoreModule, FatalLevel::P2, [&] {
    if (callback) callback(args...);
  });
}

}  // namespace

void IAPManager::Init() {
  // Destroying the old timers also takes their ticks off the shared timer, so a second Init leaves
  // none of them running.
  _timers.clear();
  for (const auto& config : Request::GetAllProductLimitConfigs()) {
    _timers.push_back(std::make_unique<IAPShopProductTimer>(config, Bind(this, &IAPManager::NotifyUpdate)));
  }
  std::vector<BillingProduct> catalogue;
  for (const auto& product : Request::GetAllFerruleProducts()) {
    catalogue.push_back({product.ProductId, true, product.BuyPrice, "USD"});
  }
  Billing::Current().Start(std::move(catalogue), this);
}

void IAPManager::OnReady() {
  // Products and the flag are set before the listeners are told, so a screen that redraws at once
  // already reads the store's prices.
  _billingProducts = Billing::Current().Products();
  _isReady = true;
  NotifyUpdate();
}

void IAPManager::OnStartFailed(BillingFailure reason) {
  LogManager::LogFatal(NameOf(reason), nullptr, StoreModule, FatalLevel::P2);
  _isReady = false;
}

bool IAPManager::IAPSwitchState() const { return Player::ClientConfig::GameBoolValue("iap_shop_switch", false); }

std::optional<Home::PurchaseProduct> IAPManager::GetPurchaseProduct(const std::string& productId) const {
  const auto* product = Player::FerruleProductController::FindFerruleProduct(productId);
  if (!product) return std::nullopt;
  // As long as the store has not named the product, the catalogue's dollar price stands in for the
  // local one, and there is a price to show in either case.
  const auto sold = std::ranges::find(_billingProducts, productId, &BillingProduct::Id);
  const IAPProductPrice price = sold == _billingProducts.end()
                                    ? IAPProductPrice{product->BuyPrice, product->BuyPrice, "USD"}
                                    : IAPProductPrice{sold->Price, product->BuyPrice, sold->Currency};
  return Home::PurchaseProduct{productId, product->GroupId, product->TagId, product->Reward2, price};
}

std::optional<Home::PurchaseProduct> IAPManager::GetPurchaseProductFromGroupId(const std::string& groupId) const {
  return GetPurchaseProduct(IAPHelper::GetProductIdFromGroupId(groupId));
}

void IAPManager::RefreshShopProducts() {
  Request::RefreshAllLimitConfigTimeSwitch();
  NotifyUpdate();
}

void IAPManager::NotifyUpdate() { _productsUpdated.CallGuarded("shop products"); }

// Null for a group without a limit config; the two getters below then answer None and 0 seconds.
const IAPShopProductTimer* IAPManager::GetIAPShopProductTimer(const std::string& groupId) const {
  const auto found = std::ranges::find(_timers, groupId, [](const auto& timer) { return timer->GroupId(); });
  return found == _timers.end() ? nullptr : found->get();
}

Player::TimerStateEnum IAPManager::GetGroupTimeSwitchState(const std::string& groupId) const {
  const auto* timer = GetIAPShopProductTimer(groupId);
  return timer ? timer->TimerState() : Player::TimerStateEnum::None;
}

double IAPManager::GetTimerRemainTime(const std::string& groupId, const Foundation::DateTime& now) const {
  const auto* timer = GetIAPShopProductTimer(groupId);
  return timer ? timer->GetTimerRemainTime(now) : 0;
}

float IAPManager::MostExpensivePriceInPurchasedProduct() {
  float highest = 0;
  for (const auto& record : Request::GetPurchasedProductRecords()) highest = std::max(highest, record.BuyPrice);
  return highest;
}

float IAPManager::IAPLtvFloatValue() { return Ferrule::RootAttr().iap.iap_ltv; }

void IAPManager::LogPurchasedProducts() {
  for (const auto& record : Request::GetPurchasedProductRecords()) {
    LogManager::LogInfo("LogPurchasedProducts: " + record.ProductId + ", " +
                        Engine::Invariant::ToText(record.BuyPrice) + "," +
                        Player::TimeHelper::DateTimeToString(record.DateTime));
  }
}

void IAPManager::PurchaseProduct(const std::string& productId, FailureCallback onFailure, Engine::Action onSuccess,
                                 PurchaseExtra extra) {
  IAPPurchaseDealer::LogIapClick(productId);
  // Tells apart two buyers of the same product, which the product id cannot do.
  const int number = ++_buyerCount;
  // Queued ahead of the checks below, because Fail finds whom to answer by looking in _buyers.
  _buyers.push_back({productId, std::move(onFailure), std::move(onSuccess), number});
  if (!_isReady) return Fail(productId, "IAP未初始化成功", IAPFailureType::Other);

  IAPPurchaseDealer::StartPurchase(productId);
  const auto sold = std::ranges::find(_billingProducts, productId, &BillingProduct::Id);
  if (sold == _billingProducts.end()) {
    return Fail(productId, productId + " Inner-NotAbleToPurchase", IAPFailureType::Other);
  }
  if (!sold->IsAvailable) {
    return Fail(productId, productId + " Inner-NotAvailableAnymore", IAPFailureType::Other);
  }
  const int awaited = QVPreferences::GetInt(FillsLives(productId));
  // Once a purchase for full lives is open, later ones of that product count as well, since the
  // store's answer names the product and not the purchase. Counting the buyers takes in plain
  // purchases made before: with one of those waiting and a full-lives one added, awaited is 0 and
  // buyers is 2, so 2 is stored.
  if (awaited > 0 || extra == PurchaseExtra::FullLives) {
    const auto buyers = static_cast<int>(std::ranges::count(_buyers, productId, &Buyer::ProductId));
    QVPreferences::SetInt(FillsLives(productId), std::max(awaited + 1, buyers));
  }
  // Asked last, since the answer looks up both the buyer and the setting.
  Billing::Current().Purchase(productId);
  // Nothing here cancels the wait. A buyer answered in the meantime has left _buyers, so the
  // number finds nobody.
  Foundation::CoroutineUtil::DispatchAfter(LongestWait, Bind(this, [this, number] { GiveUpWaiting(number); }));
}

// The buyer who has waited longest for the product comes first. It is copied and erased before its
// callback runs, so the callback may start another purchase and change _buyers.
std::optional<IAPManager::Buyer> IAPManager::TakeBuyer(const std::string& productId) {
  const auto found = std::ranges::find(_buyers, productId, &Buyer::ProductId);
  if (found == _buyers.end()) return std::nullopt;
  const Buyer buyer = *found;
  _buyers.erase(found);
  return buyer;
}

// The failure is reported even when nobody waits for it any more.
void IAPManager::Fail(const std::string& productId, const std::string& report, IAPFailureType reason) {
  IAPPurchaseDealer::FailWithMsg(productId, report);
  if (const auto buyer = TakeBuyer(productId)) Answer(buyer->Failed, reason);
}

void IAPManager::OnPurchaseFailed(const std::string& productId, BillingFailure reason) {
  // The cast relies on both enums listing the store's reasons in the same order; a reason added to
  // one needs the same place in the other.
  Fail(productId, NameOf(reason), static_cast<IAPFailureType>(reason));
  // One answer has come, so one fewer is open. From 2 it goes to 1 and a later payment still fills
  // the lives; from 1, or from 0 for a product not bought for lives, the key goes.
  const int awaited = QVPreferences::GetInt(FillsLives(productId)) - 1;
  if (awaited > 0) return QVPreferences::SetInt(FillsLives(productId), awaited);
  QVPreferences::DeleteKey(FillsLives(productId));
}

// The store has never answered. Should it do so later, the player gets the product without a word.
void IAPManager::GiveUpWaiting(int buyerNumber) {
  const auto found = std::ranges::find(_buyers, buyerNumber, &Buyer::Number);
  // The id is copied because Fail erases the buyer it belongs to. The full-lives setting stays, so
  // a late payment still fills the lives.
  if (found != _buyers.end()) Fail(std::string(found->ProductId), "Inner-NoAnswer", IAPFailureType::Other);
}

void IAPManager::OnPurchased(const std::string& productId, const std::string& transactionId) {
  _paid.push_back({productId, transactionId});
  if (Framework::LaunchManager::AllDone()) DeliverPaid();
}

void IAPManager::DeliverPaid() {
  while (!_paid.empty()) {
    // Off the queue before it is delivered: should a callback in Deliver lead back here, the inner
    // loop must not meet the same payment again.
    const Paid next = std::move(_paid.front());
    _paid.pop_front();
    Deliver(next);
  }
}

void IAPManager::Deliver(const Paid& paid) {
  const std::string& productId = paid.ProductId;
  bool isNew = true;
  const bool isGranted = LogManager::Guard("Inner-Our Code Made Some Stupid Error", StoreModule, FatalLevel::P1, [&] {
    // Has to come before the list is read, or a transaction granted by an earlier version would
    // look new. If it throws, nothing is granted or confirmed.
    EarlierGrants::TakeOver();
    const auto& granted = Ferrule::RootAttr().iap.granted.Get();
    isNew = std::ranges::find(granted, paid.TransactionId) == granted.end();
    const bool fillsLives = QVPreferences::GetInt(FillsLives(productId)) != 0;
    if (isNew && !Ferrule::DoAction("product_iap_purchased", productId, fillsLives, paid.TransactionId)) {
      // Makes a refused action end like any other fault: reported by Guard, with isGranted false.
      throw std::runtime_error(productId + " is paid for and not delivered yet");
    }
  });
  // Without a confirmation the store brings it again at the next start.
  if (!isGranted) {
    // The full-lives setting is kept, so that the next attempt still fills the lives.
    if (const auto buyer = TakeBuyer(productId)) Answer(buyer->Failed, IAPFailureType::Other);
    return;
  }
  // Confirmed only after the grant. If the game is killed between the two, the transaction comes
  // back, is found among the granted ones and is merely confirmed.
  Billing::Current().Confirm(paid.TransactionId);
  QVPreferences::DeleteKey(FillsLives(productId));
  // A repeat ends here, as reporting it again would count its revenue twice.
  if (!isNew) return;

  // The steps from here on are guarded one by one: the product is already granted, and a fault in
  // one must not keep the others from running.
  LogManager::Guard("No user group", StoreModule, FatalLevel::P2, UpdateUserGroup);
  IAPPurchaseDealer::LogIapSucceed(productId);
  if (const auto buyer = TakeBuyer(productId)) Answer(buyer->Succeeded);
  LogManager::Guard("No new purchase windows", StoreModule, FatalLevel::P2, [this] { RefreshShopProducts(); });
  LogManager::Guard("IapBuySuccess", StoreModule, FatalLevel::P2,
                    [] { EventBus::Trigger(Foundation::EventBusConst::IapBuySuccess); });
}

}  // namespace Home
