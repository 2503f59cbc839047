#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupLevelFailedParam.h"

namespace GameView {

// The end of a lost level: once more, or home.
class LevelFailedPopup : public Framework::PopupBaseV2<PopupLevelFailedParam> {
 public:
  static void Describe(Engine::TypeBuilder<LevelFailedPopup>& type);

 private:
  void TryAgainButtonPressed() { Close(true); }
  void CloseButtonPressed() { Close(false); }
  void Close(bool isTryAgain);
};

}  // namespace GameView
