#include "game/view/popups/stakes/LevelFailedPopup.h"

#include "framework/popup/PopupManager.h"

namespace GameView {

void LevelFailedPopup::WillAppear() {
  _encouragement->SetActive(Param()->WasClose);
  _window->Arrange();
}

void LevelFailedPopup::Close(bool isTryAgain) {
  Param()->IsClickedTryAgain = isTryAgain;
  Framework::PopupManager::Instance().Pop(this);
}

void LevelFailedPopup::Describe(Engine::TypeBuilder<LevelFailedPopup>& type) {
  type.Base<PopupBase>();
  type.Member("Window", &LevelFailedPopup::_window);
  type.Member("Encouragement", &LevelFailedPopup::_encouragement);
  type.Method("TryAgainButtonPressed", &LevelFailedPopup::TryAgainButtonPressed);
  type.Method("CloseButtonPressed", &LevelFailedPopup::CloseButtonPressed);
}

}  // namespace GameView
