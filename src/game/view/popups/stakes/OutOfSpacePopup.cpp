/*
 * Prepares the picture of the bar, the offer banner and the coin and advert offers once, in
 * OnInit, and then waits for a choice. Coins, advert and banner all end in Revive, which writes
 * the chosen asset into the parameter and pops the popup. The close button first leads through the
 * stages of RemainStakes and gives the level up when none is left. Stage changes swap the offer's
 * picture and text for the stakes, while the buttons are left as they are.
 */
#include "game/view/popups/stakes/OutOfSpacePopup.h"

#include <algorithm>

#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "game/core/GameManager.h"
#include "game/core/service/IBagDataService.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/widgets/top/LevelTypeView.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"
#include "player/reward/AssetHelper.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using App::IAdverts;
using App::IHomeFeatures;
using Player::AssetEnum;

namespace {

constexpr const char* AdPlacement = "reward_buy_ad_bag_spring";
constexpr const char* BannerChance = "no_more_space";
constexpr float SecondsToNotice = 0.6f;  // for a player who still taps tiles, and would pay with the next tap

// Each one bought makes the next one dearer.
AssetEnum GetBagSpring(int reviveNumber) {
  constexpr AssetEnum Ladder[] = {AssetEnum::bag_spring, AssetEnum::bag_spring_1, AssetEnum::bag_spring_2,
                                  AssetEnum::bag_spring_3, AssetEnum::bag_spring_4};
  // The clamp keeps the index inside the ladder: 0 gives bag_spring, 2 gives bag_spring_2, and
  // from 4 on it stays at bag_spring_4, so 7 costs the same as 4.
  return Ladder[std::clamp(reviveNumber, 0, 4)];
}

}  // namespace

void OutOfSpacePopup::OnInit() {
  // Asked once and kept, so that the text, the advert button and the report below agree even if an
  // advert comes or goes meanwhile. It must stand before ShowOffers, which reads it.
  _canShowRewardAd = GamePlayerViewHelper::CanShowBagSpringAd() && IAdverts::Current().CanShowReward(AdPlacement);
  ShowBar();
  ShowOfferBanner();
  ShowOffers();
  _stakes->Begin();
  Framework::FullScreenClickMask::Instance()->ShowFor(SecondsToNotice);
  if (_canShowRewardAd) {
    IAdverts::Current().ReportRewardPageShowSuccess(AdPlacement);
  } else {
    IAdverts::Current().ReportRewardPageShowFail(AdPlacement);
  }
}

// As it lies below the popup: its length and its colours.
void OutOfSpacePopup::ShowBar() {
  const bool isLonger = GameCore::GameManager::Instance().GetDataServices().Bag.GetBagMaxCount() > 7;
  // One picture is lit: with a maximum of 7 the first, with 8 the second.
  for (size_t i = 0; i < _bars.size(); ++i) _bars[i]->SetActive(i == (isLonger ? 1 : 0));
  LevelTypeView::InitAll(*_picture);
}

void OutOfSpacePopup::ShowOfferBanner() {
  // The result is kept because the content's position and scale, the banner's start and its
  // release all depend on it. A purchase from the banner ends the popup like the other two ways.
  _hasBanner = IHomeFeatures::Current().ShowOfferBanner(BannerChance, *_bannerParent,
                                                        Bind(this, [this] { Revive(AssetEnum::bag_spring_iap); }));
  contentTransform->SetLocalPosition({0, _hasBanner ? IAdverts::BannerHeight : 0});
}

void OutOfSpacePopup::ShowOffers() {
  // The button is priced by the same step of the ladder that BuyWithCoins later hands to Revive;
  // both take it from ReviveNumber.
  const AssetEnum asset = GetBagSpring(Param()->ReviveNumber);
  const std::string count = std::to_string(Player::AssetHelper::GetTargetCount(static_cast<int>(asset)));
  const int text = _canShowRewardAd ? 100128 : 100129;
  _content->SetText(Remote::LanguageManager::Instance().GetTextWithId(text, "", {count}));
  _continueBtn->Setup(asset, Bind(this, &OutOfSpacePopup::BuyWithCoins));
  _adButton->SetActive(_canShowRewardAd);
  if (_canShowRewardAd) IAdverts::Current().RewardAdEntranceShow(AdPlacement);
}

void OutOfSpacePopup::OnStageChanged() {
  // None is the stage before any stakes are shown, and there the offer has the window to itself.
  // The window is arranged after the switches, as its parts have changed, and then the content is
  // fitted again.
  const bool isOffer = _stakes->Stage() == GameCore::RemainType::None;
  _picture->SetActive(isOffer);
  _content->Owner()->SetActive(isOffer);
  _window->Arrange();
  FitContent();
}

Engine::Vec2 OutOfSpacePopup::GetContentScale() const {
  // Shrinks when three things meet: the offer banner is there, an advert banner can be shown and
  // the screen is short. It reads _hasBanner, so the answer holds only once ShowOfferBanner has
  // run.
  const bool isTight = _hasBanner && IAdverts::Current().CanShowBanner() && Framework::LayoutControl::IsShortScreen();
  return isTight ? Engine::Vec2{0.89f, 0.89f} : Engine::Vec2{1, 1};
}

void OutOfSpacePopup::DidAppear() {
  if (_hasBanner) IHomeFeatures::Current().PlayOfferBanner(*_bannerParent);
}

void OutOfSpacePopup::OnFinish() {
  if (_hasBanner) IHomeFeatures::Current().ReleaseOfferBanner(*_bannerParent);
  _stakes->End();
}

void OutOfSpacePopup::BuyWithCoins() {
  // Coins and advert share this flag, so a tap on one also holds off the other for a moment.
  if (_isClickedBuy) return;
  IgnoreClicksFor(0.1f);
  Revive(GetBagSpring(Param()->ReviveNumber));
}

void OutOfSpacePopup::WatchAdButtonPressed() {
  if (_isClickedBuy) return;
  IgnoreClicksFor(0.5f);
  IAdverts::Current().ShowReward(AdPlacement, Bind(this, [this] {
                                   // Clicks are taken again at once, without waiting for the
                                   // timer. The advert is counted here and not at the tap, so one
                                   // that never calls back does not count.
                                   TakeClicks();
                                   GamePlayerViewHelper::IncreaseBoughtBagSpringAdCount();
                                   Revive(AssetEnum::bag_spring_ad);
                                 }));
}

void OutOfSpacePopup::IgnoreClicksFor(float seconds) {
  _isClickedBuy = true;
  Foundation::CoroutineUtil::DispatchAfter(seconds, Bind(this, &OutOfSpacePopup::TakeClicks));
}

void OutOfSpacePopup::Revive(AssetEnum asset) {
  // The answer must be written before the pop, which ends the popup.
  Param()->IsClickedContinue = true;
  Param()->AssetEnum = asset;
  Framework::PopupManager::Instance().Pop(this);
}

void OutOfSpacePopup::CloseButtonPressed() {
  // A tap during the change is dropped, and IsChanging is asked first so that Advance cannot start
  // a second one. With both kinds of stakes, the first tap shows the resources, the second the
  // awards, and the third gives the level up.
  if (_stakes->IsChanging() || _stakes->Advance()) return;
  Param()->IsClickedContinue = false;
  Framework::PopupManager::Instance().Pop(this);
}

void OutOfSpacePopup::Describe(Engine::TypeBuilder<OutOfSpacePopup>& type) {
  using T = OutOfSpacePopup;
  type.Base<PopupBase>();
  type.Members<&T::_picture, &T::_bars>();
  type.Member("Text", &T::_content);
  type.Members<&T::_continueBtn, &T::_adButton, &T::_bannerParent, &T::_window, &T::_stakes, &T::CloseButtonPressed,
               &T::WatchAdButtonPressed, &T::OnStageChanged>();
}

}  // namespace GameView
