#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "home/popups/NoMoreSpaceElementView.h"
#include "kit/component/PopupWindow.h"
#include "kit/popups/PopupAdBannerManager.h"

namespace Home {

// Offers lives: for an advert, for coins, or with something from the shop.
class NoMoreSpacePopup : public Framework::PopupBaseV2<PopupNoMoreSpaceParam>, public App::IHideAdBannerInPopup {
 public:
  bool ShouldHideAdBanner() override { return _hasBanner; }

  static void Describe(Engine::TypeBuilder<NoMoreSpacePopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  void DidAppear() override;
  void WillDisappear() override;
  void OnFinish() override { ReleaseBanner(); }
  Engine::Vec2 GetContentScale() const override;

 private:
  void OnWatchAdButtonClicked();
  void OnRefillButtonClicked();
  void OnCloseButtonClicked();
  void EarnLives();
  void OnLivesRefreshed();
  void ReleaseBanner();
  void IgnoreClicksFor(float seconds);
  void TakeClicks() { _isClickedBuy = false; }

  Engine::Ref<NoMoreSpaceElementView> _elementView;
  Engine::Ref<App::PopupWindow> _window;
  Engine::Ref<Engine::Node> _adButton;
  Engine::Ref<Engine::Node> _bannerParent;
  bool _isClickedBuy = false;     // further taps are ignored
  bool _canShowRewardAd = false;  // decided once, when it opens
  bool _areLivesMissing = false;  // when it opens
  bool _hasBanner = false;
};

}  // namespace Home
