#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "kit/component/SwitchView.h"

namespace Home {

// Music, sound, vibration, the game's pages, and what support needs to know.
class HomeSettingPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<HomeSettingPopup>& type);

 protected:
  void OnInit() override;

 private:
  void OnPolicyPressed();
  void OnTermsPressed();
  void OnClickExportConfigBtn();
  void OnCloseButtonClicked();

  Engine::Ref<App::SwitchView> _musicSwitch;
  Engine::Ref<App::SwitchView> _soundSwitch;
  Engine::Ref<App::SwitchView> _vibrationSwitch;
  Engine::Ref<Engine::TextView> _versionText;
  Engine::Ref<Engine::TextView> _supportId;
  int _internalTempCount = 0;  // taps on the support id
};

}  // namespace Home
