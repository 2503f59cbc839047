/*
 * Shows one stored setting as a pair of nodes, of which one is active at a time. Init must come
 * before the first tap, since it supplies the key under which a tap stores the flipped state.
 */
#include "kit/component/SwitchView.h"

#include "framework/audio/AudioManager.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"

namespace App {

using Framework::ApplicationSwitchManager;

void SwitchView::Init(const std::string& key, const std::string& title) {
  if (_switchText) _switchText->SetText(title);
  _key = key;
  _isOn = ApplicationSwitchManager::Instance().IsSwitchOn(key);
  Refresh();
}

void SwitchView::OnSwitchClicked() {
  // Read before SetSwitch, because this switch may be the one for sound. If sound was off, the
  // press was silent, so the click is made up for below once the new state is stored.
  const bool hasClicked = Framework::AudioManager::Instance().IsPlayerSoundOn();  // the button, when it was pressed
  _isOn = !_isOn;
  ApplicationSwitchManager::Instance().SetSwitch(_key, _isOn);
  Refresh();
  if (!hasClicked) Framework::AudioManager::Instance().PlayWithKey("button_click");
  // Only switching on vibrates, and after the state is stored, so that switching vibration itself
  // on can be felt.
  if (_isOn) Framework::VibrationManager::Instance().PlayVibration(Framework::VibrationUtil::GetWeakType());
}

void SwitchView::Refresh() {
  _onObject->SetActive(_isOn);
  _offObject->SetActive(!_isOn);
}

void SwitchView::Describe(Engine::TypeBuilder<SwitchView>& type) {
  using T = SwitchView;
  type.Members<&T::_onObject, &T::_offObject, &T::_switchText, &T::OnSwitchClicked>();
}

}  // namespace App
