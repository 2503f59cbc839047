/*
 * Runs the popup that offers lives for an advert or for coins, and leads to the shop when the
 * coins do not suffice. OnInit decides once what is offered, WillAppear lays it out, and DidAppear
 * starts listening for life changes until WillDisappear. A flag keeps quick taps from buying
 * twice, and the offer banner is released at the latest when the popup finishes.
 */
#include "home/popups/NoMoreSpacePopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "framework/tips/TipsManager.h"
#include "home/lives/LifeRecoverMananger.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

using App::IAdverts;
using App::IHomeFeatures;
using Player::Ferrule;

namespace Home {

namespace {
constexpr const char* AdPlacement = "reward_buy_life";
constexpr const char* BannerChance = "coin_buy_life";
constexpr const char* ShopSource = "life_refill_popup";
}  // namespace

void NoMoreSpacePopup::OnInit() {
  _isClickedBuy = false;
  // Kept for the popup's whole life, so the button and the reports agree even if the advert's
  // state changes meanwhile.
  _canShowRewardAd = IAdverts::Current().CanShowReward(AdPlacement);
  // The offers promise a refill.
  _areLivesMissing = !LifeRecoverMananger::Instance()->IsLifeFull();
  // With full lives the banner is not even asked for. Its callback closes this popup.
  _hasBanner =
      _areLivesMissing && IHomeFeatures::Current().ShowOfferBanner(BannerChance, *_bannerParent,
                                                                   Bind(this, &NoMoreSpacePopup::OnCloseButtonClicked));
  // Moves the content by the banner's height to make room for it, or back to the middle without
  // one.
  contentTransform->SetLocalPosition({0, _hasBanner ? IAdverts::BannerHeight : 0});
  if (_canShowRewardAd) {
    IAdverts::Current().ReportRewardPageShowSuccess(AdPlacement);
  } else {
    IAdverts::Current().ReportRewardPageShowFail(AdPlacement);
  }
}

void NoMoreSpacePopup::WillAppear() {
  _elementView->Show(Param()->PopupTitleType);
  _adButton->SetActive(_canShowRewardAd);
  // Arranged after the advert button is switched on or off, since that changes what the window has
  // to hold.
  _window->Arrange();
  if (_canShowRewardAd) IAdverts::Current().RewardAdEntranceShow(AdPlacement);
}

void NoMoreSpacePopup::DidAppear() {
  // Back from the shop, where unlimited ones were bought.
  if (_areLivesMissing && LifeRecoverMananger::Instance()->IsLifeFull()) return OnCloseButtonClicked();
  // Added after the early return, so a popup that is about to close does not subscribe.
  LifeRecoverMananger::Instance()->OnRefresh.Add(Bind(this, &NoMoreSpacePopup::OnLivesRefreshed));
  if (_hasBanner) IHomeFeatures::Current().PlayOfferBanner(*_bannerParent);
}

void NoMoreSpacePopup::WillDisappear() {
  LifeRecoverMananger::Instance()->OnRefresh.Remove(Bind(this, &NoMoreSpacePopup::OnLivesRefreshed));
  _elementView->Hide();
}

// It does not close by itself: that would begin a lost level anew, and nobody may be there to play it.
void NoMoreSpacePopup::OnLivesRefreshed() {
  // The banner's offer has lost its point once the lives are full, but the popup itself stays.
  if (LifeRecoverMananger::Instance()->IsLifeFull()) ReleaseBanner();
}

void NoMoreSpacePopup::ReleaseBanner() {
  // The exchange clears the flag first, so the banner is released once even though both a refresh
  // and the finish call this.
  if (std::exchange(_hasBanner, false)) IHomeFeatures::Current().ReleaseOfferBanner(*_bannerParent);
}

Engine::Vec2 NoMoreSpacePopup::GetContentScale() const {
  // Shrinks only where the banner and a short screen come together.
  const bool isTight = _hasBanner && Framework::LayoutControl::IsShortScreen();
  return isTight ? Engine::Vec2{0.89f, 0.89f} : Engine::Vec2{1, 1};
}

void NoMoreSpacePopup::OnWatchAdButtonClicked() {
  if (_isClickedBuy) return;
  // Stops a second tap from asking for another advert while the first is being opened.
  IgnoreClicksFor(0.5f);
  IAdverts::Current().ShowReward(AdPlacement, Bind(this, &NoMoreSpacePopup::EarnLives));
}

void NoMoreSpacePopup::EarnLives() {
  // The reward may come before the half second is over, so the flag is cleared here without
  // waiting for the timer.
  TakeClicks();
  Ferrule::DoAction("reward_ad_buy_life");
  OnCloseButtonClicked();
}

void NoMoreSpacePopup::OnRefillButtonClicked() {
  if (_isClickedBuy) return;
  // The exact price is enough: at a price of 900, 900 coins buy the refill and 899 lead to the
  // shop.
  if (Ferrule::RootAttr().currency.current_coin >= Player::Request::GetLifeRefillCoinCount()) {
    IgnoreClicksFor(0.1f);
    Ferrule::DoAction("life_refill");
    // After the refill action, so that the life manager takes up the state with the new lives.
    LifeRecoverMananger::Instance()->SyncServer();
    return OnCloseButtonClicked();
  }
  // The shop opens on top, and the player comes back here.
  if (IHomeFeatures::Current().IsShopOpen()) return IHomeFeatures::Current().PushShop(ShopSource);
  Framework::TipsManager::Instance()->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(103000, ""), 3);
}

void NoMoreSpacePopup::OnCloseButtonClicked() { Framework::PopupManager::Instance().Pop(this); }

// Sets the flag that the advert and refill handlers test first; the close button does not look at
// it.
void NoMoreSpacePopup::IgnoreClicksFor(float seconds) {
  _isClickedBuy = true;
  Foundation::CoroutineUtil::DispatchAfter(seconds, Bind(this, &NoMoreSpacePopup::TakeClicks));
}

void NoMoreSpacePopup::Describe(Engine::TypeBuilder<NoMoreSpacePopup>& type) {
  using T = NoMoreSpacePopup;
  type.Base<PopupBase>();
  type.Members<&T::_elementView, &T::_window, &T::_adButton, &T::_bannerParent, &T::OnWatchAdButtonClicked,
               &T::OnRefillButtonClicked, &T::OnCloseButtonClicked>();
}

}  // namespace Home
