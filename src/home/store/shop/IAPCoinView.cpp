/*
 * Ties a button to the shop. The purchase switch is read once, at start, and the source set in the
 * template goes along with each opening.
 */
#include "home/store/shop/IAPCoinView.h"

#include "home/store/IAPManager.h"
#include "home/store/shop/IAPShop.h"

namespace Home {

void IAPCoinView::OnStart() {
  if (_button) _button->SetActive(IAPManager::Instance().IAPSwitchState());
}

void IAPCoinView::JumpToIAPShop() { IAPShop::Open(_iapSource); }

void IAPCoinView::Describe(Engine::TypeBuilder<IAPCoinView>& type) {
  using T = IAPCoinView;
  type.Members<&T::_button, &T::_iapSource, &T::JumpToIAPShop>();
}

}  // namespace Home
