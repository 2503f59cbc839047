#pragma once

#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "foundation/pattern/Singleton.h"
#include "home/store/IAPFailureType.h"
#include "home/store/IAPShopProductTimer.h"
#include "home/store/PurchaseExtra.h"
#include "home/store/PurchaseProduct.h"

namespace Home {

// The store behind all screens that sell: what is for sale, at which price and how long, and the purchases themselves.
// Buy with IAPHelper::BuyProduct, which also shows how it went.
class IAPManager : public Foundation::Singleton<IAPManager>, public Engine::Tracked, public Engine::IBillingListener {
 public:
  using FailureCallback = Engine::Delegate<void(IAPFailureType)>;

  void Init();
  void DeliverPaid();  // grants what is paid for; earlier the live events would miss it

  bool IAPReady() const { return _isReady; }
  bool IAPSwitchState() const;  // whether the shop may be offered

  // Nothing for a product or group that is not in the catalogue.
  std::optional<Home::PurchaseProduct> GetPurchaseProduct(const std::string& productId) const;
  std::optional<Home::PurchaseProduct> GetPurchaseProductFromGroupId(const std::string& groupId) const;

  void RefreshShopProducts();  // works out the purchase windows anew
  Player::TimerStateEnum GetGroupTimeSwitchState(const std::string& groupId) const;
  double GetTimerRemainTime(const std::string& groupId, const Foundation::DateTime& now) const;  // seconds

  static float MostExpensivePriceInPurchasedProduct();  // 0 when nothing was ever bought
  static float IAPLtvFloatValue();                      // of all purchases together
  static void LogPurchasedProducts();

  // Products or purchase windows have changed.
  void AddShopProductsUpdateCallback(Engine::Action callback) { _productsUpdated.Add(std::move(callback)); }
  void RemoveShopProductsUpdateCallback(const Engine::Action& callback) { _productsUpdated.Remove(callback); }

  // Exactly one of the two is called.
  void PurchaseProduct(const std::string& productId, FailureCallback onFailure, Engine::Action onSuccess,
                       PurchaseExtra extra = PurchaseExtra::Nothing);

  // Where purchases are started and which surface sells, for the reports. Set before products are shown or bought.
  const std::string& UiSource() const { return _uiSource; }
  void SetUiSource(std::string source) { _uiSource = std::move(source); }
  const std::string& IapMedia() const { return _iapMedia; }
  void SetIapMedia(std::string media) { _iapMedia = std::move(media); }

  void OnReady() override;
  void OnStartFailed(Engine::BillingFailure reason) override;
  void OnPurchased(const std::string& productId, const std::string& transactionId) override;
  void OnPurchaseFailed(const std::string& productId, Engine::BillingFailure reason) override;

 private:
  struct Buyer {
    std::string ProductId;
    FailureCallback Failed;
    Engine::Action Succeeded;
    int Number;
  };
  struct Paid {
    std::string ProductId;
    std::string TransactionId;
  };

  void Deliver(const Paid& paid);
  void Fail(const std::string& productId, const std::string& report, IAPFailureType reason);
  void GiveUpWaiting(int buyerNumber);
  std::optional<Buyer> TakeBuyer(const std::string& productId);
  void NotifyUpdate();
  const IAPShopProductTimer* GetIAPShopProductTimer(const std::string& groupId) const;

  bool _isReady = false;
  std::vector<Engine::BillingProduct> _billingProducts;  // once the store is ready
  std::vector<std::unique_ptr<IAPShopProductTimer>> _timers;
  std::vector<Buyer> _buyers;  // who waits for an answer, each for a product
  int _buyerCount = 0;
  std::deque<Paid> _paid;  // not delivered yet
  Engine::Event<> _productsUpdated;
  std::string _uiSource = "Unknown";
  std::string _iapMedia = "Unknown";
};

}  // namespace Home
