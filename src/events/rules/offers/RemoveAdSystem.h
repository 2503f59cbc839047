#pragma once

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivitySystem.h"
#include "events/rules/offers/RemoveAdInfo.h"

namespace Events {

// Why the popup of the ad-removal offer opens by itself; each occasion counts once on a device.
enum class RemoveAdPopupShowChance { None = 0, FirstInterstitialShow = 1, PassLevel = 2 };

// Sells the end of banners and interstitial adverts. The adverts ask HasRemovedAd before each.
class RemoveAdSystem : public ActivitySystem,
                       public Player::IRemoveAdSystem,
                       public IBuyProductUpdate,
                       public IActivityProduct {
 public:
  explicit RemoveAdSystem(ActivityMeta meta);

  std::string RemoveAdProductId() const override { return _productId; }
  bool HasRemovedAd() const override;

  RemoveAdPopupShowChance GetChance() const;
  static void RecordShowByChance(RemoveAdPopupShowChance chance);

  void UpdateByBuyProduct(const Player::FerruleProduct& product) override;
  bool IsThisActivityProduct(const std::string& productId) const override { return productId == _productId; }
  bool CanBuyActivityProduct(const std::string&) const override { return true; }
  bool CanTakePayment(const std::string&) const override { return !HasRemovedAd(); }

 private:
  RemoveAdInfo _info;
  std::string _productId;
  bool _shouldRemoveByAllIAP;  // any purchase ends the adverts
};

}  // namespace Events
