#pragma once

#include <vector>

#include "engine/motion/Animator.h"
#include "framework/popup/PopupBaseV2.h"

namespace GameView {

// Asks for one to five stars. Five lead to the shop's own review or its page, where there is one.
class RateAlertPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  bool CanBeReusable() const override { return false; }
  static void Describe(Engine::TypeBuilder<RateAlertPopup>& type);

 private:
  void OnClock(int stars);
  void OnOneStar() { OnClock(1); }
  void OnTwoStars() { OnClock(2); }
  void OnThreeStars() { OnClock(3); }
  void OnFourStars() { OnClock(4); }
  void OnFiveStars() { OnClock(5); }
  void OnClose();

  // Both go on when the popup has been closed.
  static Engine::Routine PlayAni(Engine::Ref<RateAlertPopup> popup, int stars, float interval);
  static Engine::Routine PlayReview();

  std::vector<Engine::Ref<Engine::Animator>> _animatorStars;  // switched off until their star is given
  float _interval = 0.15f;                                    // seconds between two stars
  bool _isClick = false;                                      // the player has chosen
};

}  // namespace GameView
