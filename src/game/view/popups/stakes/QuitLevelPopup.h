/*
 * Declares the question before leaving a level and keeps its parameter up to date while it is
 * open, not just at the end: Tell notes since when the popup has been in view and whether it is
 * covered.
 */
#pragma once

#include "engine/base/GameTime.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/QuitLevelPopupParam.h"
#include "game/view/popups/stakes/RemainStakes.h"
#include "kit/component/PopupWindow.h"

namespace GameView {

// Asks whether to leave a running level, and shows first what that would cost: a life, then the rest.
class QuitLevelPopup : public Framework::PopupBaseV2<QuitLevelPopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<QuitLevelPopup>& type);

 protected:
  void OnInit() override;
  void DidAppear() override { Tell(Engine::GameTime::RealNow(), false); }
  // The time is emptied, so after a cover the count starts afresh with the next DidAppear.
  void DidDisappear() override { Tell({}, true); }
  void OnFinish() override;

 private:
  void ShowLife();
  void QuitButtonPressed();
  // Staying takes one tap at any stage; it does not go through the stakes as quitting does.
  void CloseButtonPressed() { Close(false); }
  void Close(bool hasQuit);
  void Tell(std::optional<double> shownSince, bool isCovered);
  void OnStageChanged();

  Engine::Ref<Engine::Node> _loseLifeView;
  Engine::Ref<Engine::Node> _lifeLimitless;
  Engine::Ref<Engine::Node> _lifeBroken;
  Engine::Ref<Engine::TextView> _content;
  Engine::Ref<App::PopupWindow> _window;
  Engine::Ref<RemainStakes> _stakes;
};

}  // namespace GameView
