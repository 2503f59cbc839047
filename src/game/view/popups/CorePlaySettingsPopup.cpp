/*
 * Places the popup when it is created, ties its three switches to their setting keys before it
 * appears, and tells through the parameter whether the level is to be left. Both buttons lead to
 * Close and differ only in the flag they pass.
 */
#include "game/view/popups/CorePlaySettingsPopup.h"

#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "framework/settings/ApplicationSwitchManager.h"

namespace GameView {

using Framework::ApplicationSwitchConst;
using Framework::LayoutControl;

void CorePlaySettingsPopup::OnCreated() {
  const Engine::Vec2 place = _rootTransform->WorldPosition();
  _rootTransform->SetWorldPosition({place.X, LayoutControl::GetLayoutY(place.Y)});
  // The factor 100 makes up for the node's size in the template: on a screen 10 units wide the
  // scale is 1000, and 1000 times 0.01 is 10 again.
  _fullScreenCloseButton->SetLocalScale(LayoutControl::GetScreenSize() * 100);
}

void CorePlaySettingsPopup::WillAppear() {
  _musicSwitch->Init(ApplicationSwitchConst::MusicKey, "");
  _soundSwitch->Init(ApplicationSwitchConst::SoundKey, "");
  _vibrationSwitch->Init(ApplicationSwitchConst::VibrationKey, "");
}

void CorePlaySettingsPopup::Close(bool shouldQuit) {
  // Written before the pop, so the answer is in place by the time the popup closes.
  Param()->ShouldQuit = shouldQuit;
  Framework::PopupManager::Instance().Pop(this);
}

void CorePlaySettingsPopup::Describe(Engine::TypeBuilder<CorePlaySettingsPopup>& type) {
  using T = CorePlaySettingsPopup;
  type.Base<PopupBase>();
  type.Members<&T::_settings, &T::_fullScreenCloseButton, &T::_rootTransform, &T::_musicSwitch, &T::_soundSwitch,
               &T::_vibrationSwitch, &T::QuitButtonPressed, &T::CloseButtonPressed>();
}

}  // namespace GameView
