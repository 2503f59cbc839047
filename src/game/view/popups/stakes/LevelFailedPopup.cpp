/*
 * Shows or hides the encouragement before the popup comes in, and hands back the choice between
 * another try and home through the parameter.
 */
#include "game/view/popups/stakes/LevelFailedPopup.h"

#include "framework/popup/PopupManager.h"

namespace GameView {

void LevelFailedPopup::WillAppear() {
  _encouragement->SetActive(Param()->WasClose);
  // After the switch above, since the window has to be laid out for what it now holds.
  _window->Arrange();
}

void LevelFailedPopup::Close(bool isTryAgain) {
  Param()->IsClickedTryAgain = isTryAgain;
  Framework::PopupManager::Instance().Pop(this);
}

void LevelFailedPopup::Describe(Engine::TypeBuilder<LevelFailedPopup>& type) {
  using T = LevelFailedPopup;
  type.Base<PopupBase>();
  type.Members<&T::_window, &T::_encouragement, &T::TryAgainButtonPressed, &T::CloseButtonPressed>();
}

}  // namespace GameView
