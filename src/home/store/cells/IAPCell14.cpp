/*
 * Adds a discount text of its own to the bundle cell, apart from the base's private field of the
 * same name; both get the same number.
 */
#include "home/store/cells/IAPCell14.h"

#include "kit/features/NoviceIceBreakingHelper.h"

namespace Home {

void IAPCell14::ShowProduct() {
  IAPCell15::ShowProduct();
  _discountText->SetText(std::to_string(App::NoviceIceBreakingHelper::GetBannerDiscount(Meta().Product.TagId)));
}

void IAPCell14::Describe(Engine::TypeBuilder<IAPCell14>& type) {
  type.Base<IAPCell15>();
  type.Members<&IAPCell14::_discountText>();
}

}  // namespace Home
