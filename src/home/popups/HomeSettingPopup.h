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

  Engine::Ref<App::SwitchView> musicSwitch;
  Engine::Ref<App::SwitchView> soundSwitch;
  Engine::Ref<App::SwitchView> vibrationSwitch;
  Engine::Ref<Engine::TextView> versionText;
  Engine::Ref<Engine::TextView> supportId;
  int _internalTempCount = 0;  // taps on the support id
};

}  // namespace Home
