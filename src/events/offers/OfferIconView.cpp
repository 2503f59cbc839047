/*
 * Draws the entrance icon that two offers share and leads its tap on. The event's type picks the
 * offer, the offer's product decides the enabled state and the discount, and the press opens the
 * popup for the same event.
 */
#include "events/offers/OfferIconView.h"

#include "events/offers/OfferPopupFlow.h"
#include "home/store/IAPHelper.h"
#include "kit/features/NoviceIceBreakingHelper.h"

namespace Events {

const Offer& OfferIconView::GetOffer() const {
  return GetActivityType() == Player::ActivityType::WeekendDeal ? Offer::Weekend : Offer::Newcomers;
}

bool OfferIconView::IconEnabled() { return !Home::IAPHelper::GetProductIdFromGroupId(GetOffer().GroupId).empty(); }

void OfferIconView::Refresh() {
  const bool isAtRight = Location() == ActivityEntranceLocation::Right;
  const auto product = GetOffer().GetProduct();
  const int discount = product ? App::NoviceIceBreakingHelper::GetBannerDiscount(product->TagId) : 0;
  // Without a product the discount is 0 and both tags stay hidden. With 30 on the right side the
  // left tag alone shows, reading "-30%".
  _leftTag->SetActive(discount > 0 && isAtRight);
  _rightTag->SetActive(discount > 0 && !isAtRight);
  for (const auto& text : _discountTexts) text->SetText("-" + std::to_string(discount) + "%");
}

void OfferIconView::IconPressed() {
  // The product may be gone since the icon was drawn, so the tap asks again.
  if (IconEnabled()) return OfferPopupFlow::ShowPopup(GetActivityType(), {});
  ShowTip("No Gift");
  UpdateView();
}

void OfferIconView::Describe(Engine::TypeBuilder<OfferIconView>& type) {
  using T = OfferIconView;
  type.Base<BaseActivityIconView>();
  type.Members<&T::_leftTag, &T::_rightTag, &T::_discountTexts>();
}

}  // namespace Events
