/*
 * Adds a countdown node and a discount to the bundle cell, and writes the coins the way the
 * banners do.
 */
#include "home/store/cells/IAPCell15.h"

#include "home/store/cells/IAPCellHelper.h"
#include "kit/features/NoviceIceBreakingHelper.h"

namespace Home {

void IAPCell15::ShowProduct() {
  IAPCell10::ShowProduct();
  _timer->SetActive(Meta().ShopRawMeta.CountdownType > 0);
  const int discount = App::NoviceIceBreakingHelper::GetBannerDiscount(Meta().Product.TagId);
  _discountText->SetText(std::to_string(discount));
  // With no discount the text's parent is hidden, so whatever frames the number goes with it.
  if (discount <= 0) _discountText->Owner()->Parent()->SetActive(false);
}

std::string IAPCell15::CoinText(const Player::Reward2& reward) const { return IAPCellHelper::GetCoinCountText(reward); }

void IAPCell15::Describe(Engine::TypeBuilder<IAPCell15>& type) {
  type.Base<IAPCell10>();
  type.Members<&IAPCell15::_timer, &IAPCell15::_discountText>();
}

}  // namespace Home
