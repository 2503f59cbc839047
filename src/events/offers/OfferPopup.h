#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/offers/Offer.h"
#include "framework/popup/PopupBaseV2.h"
#include "home/reward/CommonRewardItemView.h"
#include "player/reward/CommonRewardData.h"

namespace Events {

// Sells the bundle that a live event has on offer. It shows as much of it as its template has views for.
class OfferPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<OfferPopup>& type);

 protected:
  explicit OfferPopup(const Offer& offer) : _offer(offer) {}

  void OnInit() override;
  void WillAppear() override { _timerView->Init(_offer.Event, {}); }
  void WillDisappear() override { _timerView->Release(); }

 private:
  using ItemViews = std::vector<Engine::Ref<Home::CommonRewardItemView>>;

  void ShowReward(const Player::Reward2& reward);
  static void ShowRow(const ItemViews& views, const Player::CommonRewardData::Items& items);
  void ShowDiscount(const Home::PurchaseProduct& product);
  void CloseButtonPressed();
  void BuyButtonPressed();
  void Thank();

  Engine::Ref<Engine::TextView> _priceText;
  Engine::Ref<ActivityTimerView> _timerView;
  // All of these may be missing.
  Engine::Ref<Engine::TextView> _coinText;
  ItemViews _items;
  ItemViews _timedItems;  // without them those stand among the others
  Engine::Ref<Engine::TextView> _discountText;
  Engine::Ref<Engine::TextView> _oldPriceText;  // what the bundle would cost without the discount
  Engine::Ref<Engine::SpriteView> _strike;      // through the old price

  const Offer& _offer;
  std::string _productId;  // that it shows
};

}  // namespace Events
