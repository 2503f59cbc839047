#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupLevelFailedParam.h"
#include "kit/component/PopupWindow.h"

namespace GameView {

// The end of a lost level: once more, or home.
class LevelFailedPopup : public Framework::PopupBaseV2<PopupLevelFailedParam> {
 public:
  static void Describe(Engine::TypeBuilder<LevelFailedPopup>& type);

 protected:
  void WillAppear() override;

 private:
  void TryAgainButtonPressed() { Close(true); }
  void CloseButtonPressed() { Close(false); }
  void Close(bool isTryAgain);

  Engine::Ref<App::PopupWindow> _window;
  Engine::Ref<Engine::Node> _encouragement;
};

}  // namespace GameView
