#include "home/store/shop/IAPCoinView.h"

#include "home/store/IAPManager.h"
#include "home/store/shop/IAPShop.h"

namespace Home {

void IAPCoinView::OnStart() {
  if (button) button->SetActive(IAPManager::Instance().IAPSwitchState());
}

void IAPCoinView::JumpToIAPShop() { IAPShop::Open(iapSource); }

void IAPCoinView::Describe(Engine::TypeBuilder<IAPCoinView>& type) {
  type.Member("button", &IAPCoinView::button);
  type.Member("iapSource", &IAPCoinView::iapSource);
  type.Method("JumpToIAPShop", &IAPCoinView::JumpToIAPShop);
}

}  // namespace Home
