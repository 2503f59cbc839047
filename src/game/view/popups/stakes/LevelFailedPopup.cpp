#include "game/view/popups/stakes/LevelFailedPopup.h"

#include "framework/popup/PopupManager.h"

namespace GameView {

void LevelFailedPopup::Close(bool isTryAgain) {
  Param()->IsClickedTryAgain = isTryAgain;
  Framework::PopupManager::Instance().Pop(this);
}

void LevelFailedPopup::Describe(Engine::TypeBuilder<LevelFailedPopup>& type) {
  type.Base<PopupBase>();
  type.Method("TryAgainButtonPressed", &LevelFailedPopup::TryAgainButtonPressed);
  type.Method("CloseButtonPressed", &LevelFailedPopup::CloseButtonPressed);
}

}  // namespace GameView
