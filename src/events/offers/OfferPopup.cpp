/*
 * Fills a popup with the bundle that its offer has now, and sells only that one. OnInit keeps the
 * product's id and fills whichever views the template has. A tap on buy asks the offer again and
 * goes on only while the id is the same. After a purchase Thank pushes the success popup and
 * closes this one.
 */
#include "events/offers/OfferPopup.h"

#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPPurchaseDealer.h"
#include "home/store/cells/IAPCellHelper.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "home/store/results/IAPResultPopupUnavailableInfo.h"
#include "kit/features/NoviceIceBreakingHelper.h"

namespace Events {

using Framework::PopupManager;
using Home::IAPCellHelper;

void OfferPopup::OnInit() {
  const auto product = _offer.GetProduct();
  // With nothing on offer the popup closes before anything is labelled or logged as shown.
  if (!product) return CloseButtonPressed();
  _productId = product->ProductId;
  _offer.Label(_offer.PopupSource);
  Home::IAPPurchaseDealer::LogIapShow(_productId);
  _priceText->SetText(product->GetLocalizedPrice());
  if (_coinText) ShowReward(product->GetReward());
  if (_discountText) ShowDiscount(*product);
}

void OfferPopup::ShowReward(const Player::Reward2& reward) {
  const Player::CommonRewardData content(reward);
  _coinText->SetText(IAPCellHelper::GetCoinCountText(reward));
  // If the template has a row for timed items, this one gets only the normal ones; otherwise it
  // takes everything but the coins.
  ShowRow(_items, _timedItems.empty() ? content.GetItemDataWithoutCoin() : content.GetPropNormalItemDataList());
  if (!_timedItems.empty()) ShowRow(_timedItems, content.GetAssetTimeItemDataList());
}

// In the middle of the card, however many there are.
void OfferPopup::ShowRow(const ItemViews& views, const Player::CommonRewardData::Items& items) {
  IAPCellHelper::SetAssetItemList(views, items);
  Engine::Node& row = *views.front()->Owner()->Parent();
  const float first = views.front()->Owner()->LocalPosition().X;
  // With views at 0, 2 and 4 and two items, first is 0 and last is 2, so the row moves to -1 and
  // the pair lies around the centre. The clamp keeps the index valid for no items and for more
  // items than views.
  const float last = views[std::clamp<size_t>(items.size(), 1, views.size()) - 1]->Owner()->LocalPosition().X;
  row.SetLocalPosition({-(first + last) / 2, row.LocalPosition().Y});
}

void OfferPopup::ShowDiscount(const Home::PurchaseProduct& product) {
  const int discount = App::NoviceIceBreakingHelper::GetBannerDiscount(product.TagId);
  _discountText->SetText(std::to_string(discount));
  _discountText->Owner()->Parent()->SetActive(discount > 0);
  if (!_oldPriceText) return;
  // At 100 the divisor below would be zero. A discount of 60 gives the factor 100.0 / 40 = 2.5.
  const bool hasOldPrice = discount > 0 && discount < 100;
  _oldPriceText->Owner()->SetActive(hasOldPrice);
  if (!hasOldPrice) return;
  _oldPriceText->SetText(product.GetLocalizedMultiplePrice(100.0 / (100 - discount)));
  constexpr float margins = 0.3f;
  // The width comes from the text just set, so this has to follow SetText.
  _strike->SetSize({_oldPriceText->PreferredSize().X + margins, _strike->Size().Y});
}

void OfferPopup::CloseButtonPressed() { PopupManager::Instance().Pop(this); }

void OfferPopup::BuyButtonPressed() {
  // Left open for long, it shows a bundle that is gone, and the next one has another price.
  const auto product = _offer.GetProduct();
  const bool isOnOffer = product && product->ProductId == _productId;
  if (!isOnOffer) return PopupManager::Instance().Push<Home::IAPResultPopupUnavailableInfo>();
  _offer.Buy(_offer.PopupSource, Bind(this, &OfferPopup::Thank));
}

void OfferPopup::Thank() {
  // The close action passes to the success popup, so it must be taken before this popup closes.
  PopupManager::Instance().Push<Home::IAPResultPopupSuccessInfo>({}, TakeCloseAction());
  CloseButtonPressed();
}

void OfferPopup::Describe(Engine::TypeBuilder<OfferPopup>& type) {
  using T = OfferPopup;
  type.Base<PopupBase>();
  type.Members<&T::_priceText, &T::_timerView, &T::_coinText, &T::_items, &T::_timedItems, &T::_discountText,
               &T::_oldPriceText, &T::_strike, &T::CloseButtonPressed, &T::BuyButtonPressed>();
}

}  // namespace Events
