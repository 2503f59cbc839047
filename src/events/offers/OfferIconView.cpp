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
  const bool hasDiscount = product && product->TagId != 0;
  _leftTag->SetActive(hasDiscount && isAtRight);
  _rightTag->SetActive(hasDiscount && !isAtRight);
  if (!hasDiscount) return;
  const int discount = App::NoviceIceBreakingHelper::GetBannerDiscount(product->TagId);
  for (const auto& text : _discountTexts) text->SetText("-" + std::to_string(discount) + "%");
}

void OfferIconView::IconPressed() {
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
