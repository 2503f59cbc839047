#include "home/store/shop/IAPCoinView.h"

#include "home/store/IAPManager.h"
#include "home/store/shop/IAPShop.h"

namespace Home {

void IAPCoinView::OnStart() {
  if (button) button->SetActive(IAPManager::Instance().IAPSwitchState());
}

void IAPCoinView::JumpToIAPShop() { IAPShop::Open(iapSource); }

void IAPCoinView::Describe(Engine::TypeBuilder<IAPCoinView>& type) {
  using T = IAPCoinView;
  type.Members<&T::button, &T::iapSource, &T::JumpToIAPShop>();
}

}  // namespace Home
