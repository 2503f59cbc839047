#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupOutOfSpaceParam.h"
#include "game/view/popups/stakes/OutOfSpaceContinueBtn.h"
#include "game/view/popups/stakes/RemainStakes.h"
#include "kit/component/PopupWindow.h"

namespace GameView {

// The bar is full: takes some tiles out of it for coins, for an advert or with an offer. Who declines sees what is at
// stake before the level is given up; the way on stays open all the while.
class OutOfSpacePopup : public Framework::PopupBaseV2<PopupOutOfSpaceParam> {
 public:
  static void Describe(Engine::TypeBuilder<OutOfSpacePopup>& type);

 protected:
  void OnInit() override;
  void DidAppear() override;
  void OnFinish() override;
  Engine::Vec2 GetContentScale() const override;

 private:
  void CloseButtonPressed();
  void WatchAdButtonPressed();
  void OnStageChanged();

  void ShowBar();
  void ShowOfferBanner();
  void ShowOffers();
  void BuyWithCoins();
  void Revive(Player::AssetEnum asset);
  void IgnoreClicksFor(float seconds);
  void TakeClicks() { _isClickedBuy = false; }

  Engine::Ref<Engine::Node> _picture;
  std::vector<Engine::Ref<Engine::Node>> _bars;  // in the picture: of seven places, of eight
  Engine::Ref<Engine::TextView> _content;
  Engine::Ref<OutOfSpaceContinueBtn> _continueBtn;
  Engine::Ref<Engine::Node> _adButton;
  Engine::Ref<Engine::Node> _bannerParent;
  Engine::Ref<App::PopupWindow> _window;
  Engine::Ref<RemainStakes> _stakes;

  bool _isClickedBuy = false;
  bool _canShowRewardAd = false;
  bool _hasBanner = false;
};

}  // namespace GameView
