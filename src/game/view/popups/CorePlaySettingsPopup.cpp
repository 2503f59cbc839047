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
  _fullScreenCloseButton->SetLocalScale(LayoutControl::GetScreenSize() * 100);
}

void CorePlaySettingsPopup::WillAppear() {
  _musicSwitch->Init(ApplicationSwitchConst::MusicKey, "");
  _soundSwitch->Init(ApplicationSwitchConst::SoundKey, "");
  _vibrationSwitch->Init(ApplicationSwitchConst::VibrationKey, "");
}

void CorePlaySettingsPopup::Close(bool shouldQuit) {
  Param()->ShouldQuit = shouldQuit;
  Framework::PopupManager::Instance().Pop(this);
}

void CorePlaySettingsPopup::Describe(Engine::TypeBuilder<CorePlaySettingsPopup>& type) {
  type.Base<PopupBase>();
  type.Member("settings", &CorePlaySettingsPopup::_settings);
  type.Member("fullScreenCloseButton", &CorePlaySettingsPopup::_fullScreenCloseButton);
  type.Member("rootTransform", &CorePlaySettingsPopup::_rootTransform);
  type.Member("musicSwitch", &CorePlaySettingsPopup::_musicSwitch);
  type.Member("soundSwitch", &CorePlaySettingsPopup::_soundSwitch);
  type.Member("vibrationSwitch", &CorePlaySettingsPopup::_vibrationSwitch);
  type.Method("QuitButtonPressed", &CorePlaySettingsPopup::QuitButtonPressed);
  type.Method("CloseButtonPressed", &CorePlaySettingsPopup::CloseButtonPressed);
}

}  // namespace GameView
