#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/CorePlaySettingsPopupParam.h"
#include "game/view/widgets/top/LevelTypeView.h"
#include "kit/component/SwitchView.h"

namespace GameView {

// Music, sound and vibration during a level, and the way out of it.
class CorePlaySettingsPopup : public Framework::PopupBaseV2<CorePlaySettingsPopupParam> {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<CorePlaySettingsPopup>& type);

 protected:
  void OnInit() override { _settings->Init(); }
  void WillAppear() override;

 private:
  void QuitButtonPressed() { Close(true); }
  void CloseButtonPressed() { Close(false); }
  void Close(bool shouldQuit);

  Engine::Ref<LevelTypeView> _settings;
  Engine::Ref<Engine::Node> _fullScreenCloseButton;  // a hundredth of a unit large in the template
  Engine::Ref<Engine::Node> _rootTransform;
  Engine::Ref<App::SwitchView> _musicSwitch;
  Engine::Ref<App::SwitchView> _soundSwitch;
  Engine::Ref<App::SwitchView> _vibrationSwitch;
};

}  // namespace GameView
