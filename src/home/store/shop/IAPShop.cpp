/*
 * Runs the shop popup, from its opening to the release of its list. OnInit refreshes the products,
 * chooses between the recommended and the full list, fills the view and then listens for changes.
 * Until OnFinish each change rebuilds the list in the mode that is current.
 */
#include "home/store/shop/IAPShop.h"

#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPManager.h"
#include "home/store/shop/IAPShopMetasCreator.h"
#include "player/config/ClientConfig.h"
#include "remote/analytics/ServerLog.h"

namespace Home {

void IAPShop::Open(std::string source) {
  // Set before the push, because SetRecommended reads the source back for its report.
  IAPManager::Instance().SetUiSource(std::move(source));
  Framework::PopupManager::Instance().Push<IAPShop>();
}

// The list has changed, perhaps by itself.
void IAPShop::IgnoreTapsForAMoment() { Framework::FullScreenClickMask::Instance()->ShowFor(0.4f); }

void IAPShop::OnInit() {
  IAPManager& store = IAPManager::Instance();
  store.RefreshShopProducts();
  SetRecommended(Player::ClientConfig::GameBoolValue("shop_recommend_switch", false));
  _listView->Init(IAPShopMetasCreator::GetCellMetas(_isShowRecommendList));
  // Added last, so that RefreshList cannot run on a list view that has not been initialised.
  store.AddShopProductsUpdateCallback(Bind(this, &IAPShop::RefreshList));
}

void IAPShop::SetRecommended(bool isRecommended) {
  _isShowRecommendList = isRecommended;
  IAPManager::Instance().SetIapMedia(isRecommended ? "shop_recommend" : "shop");
  Remote::ServerLog::Log(Remote::Platform::ES, isRecommended ? "shop_recommend_show" : "shop_page_show",
                         {{"iap_source", IAPManager::Instance().UiSource()}});
}

// Keeps the mode, so a change in the products does not take a player who asked for everything back
// to the recommended ones.
void IAPShop::RefreshList() {
  _listView->UpdateData(IAPShopMetasCreator::GetCellMetas(_isShowRecommendList), false);
  IgnoreTapsForAMoment();
}

void IAPShop::OnClickMoreBtn() {
  SetRecommended(false);
  _listView->UpdateData(IAPShopMetasCreator::GetCellMetas(false));
  IgnoreTapsForAMoment();
}

void IAPShop::OnFinish() {
  // Must be bound to the same object and method as in OnInit, since that pair is what identifies
  // the callback.
  IAPManager::Instance().RemoveShopProductsUpdateCallback(Bind(this, &IAPShop::RefreshList));
  _listView->Release();
}

void IAPShop::OnClickCloseBtn() { Framework::PopupManager::Instance().Pop(this); }

void IAPShop::Describe(Engine::TypeBuilder<IAPShop>& type) {
  using T = IAPShop;
  type.Base<PopupBase>();
  type.Members<&T::_listView, &T::OnClickCloseBtn, &T::OnClickMoreBtn>();
}

}  // namespace Home
