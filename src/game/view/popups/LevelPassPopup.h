#pragma once

#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "framework/component/AnimatorCallback.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupLevelPassParam.h"
#include "kit/component/PopupWindow.h"

namespace GameView {

// The end of a won level: its coins, one bonus for a watched advert at most, and the way home.
class LevelPassPopup : public Framework::PopupBaseV2<PopupLevelPassParam> {
 public:
  static constexpr const char* Placement = "reward_more_level_coin";  // of the advert for either bonus

  bool CanBeAutoDeactive() const override { return false; }

  static void Describe(Engine::TypeBuilder<LevelPassPopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  void WillDisappear() override;

 private:
  void OnAppearAnimationCompleted();

  // For an advert. Only the level's prize is multiplied, not the coins of its board.
  int MoreCoins() const { return Param()->levelCoin * (Param()->levelMultiple - 1); }
  void InitAdRewardUI();
  void ShowCoinRewardUI();
  void ShowAwardRewardUI();
  void ReportOffer();

  bool InterceptBtnClick();
  void AllowClick() { _isClickedBuy = false; }
  void MultipleCoinButtonPressed();
  void OnCoinsEarned();
  void OnAwardRewardButtonPressed();
  void OnGiftEarned();
  void HomeButtonPressed();

  // Goes on when the popup has closed, as long as its view exists.
  static Engine::Routine AddCoinAnimation(Engine::Ref<LevelPassPopup> popup);
  void ShowCoins(int coins);

  Engine::Ref<Engine::TextView> _coinText;
  Engine::Ref<Engine::TextView> _multipleText;
  Engine::Ref<Engine::TextView> _buttonText;
  Engine::Ref<Engine::TextView> _awardRewardText;
  Engine::Ref<Engine::Node> _coinObject;
  Engine::Ref<Engine::Node> _multipleCoinRewardObject;
  Engine::Ref<Engine::Node> _awardRewardObject;
  Engine::Ref<Engine::Node> _awardRewardLights;
  Engine::Ref<Engine::Node> _homeObject;  // a gift flies there
  Engine::Ref<Engine::Animator> _coinAnimator;
  Engine::Ref<Engine::Animator> _awardRewardAnimator;
  Engine::Ref<Engine::Animator> _popupAppearAnimator;
  Engine::Ref<Framework::AnimatorCallback> _appearCallback;
  Engine::Ref<Engine::Node> _popupTransform;
  Engine::Ref<App::PopupWindow> _window;

  bool _isClickedBuy = false;  // keeps a second press from opening a second advert
  int _basicCoin = 0;          // won in the level
};

}  // namespace GameView
