#pragma once

#include "app/debug/DebugPanel.h"
#include "app/debug/Dropdown.h"
#include "framework/vibration/VibrationPresetType.h"

namespace App {

// Chooses the two haptic pulses of the game and tries them; also sends notifications to try.
class VibrationDebugPanel : public DebugPanel {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<VibrationDebugPanel>& type);

 private:
  void OnTestWeak();
  void OnTestStrong();
  void OnPush1();
  void OnPush2();
  static void Choose(Dropdown& list, Framework::VibrationPresetType type);

  Engine::Ref<Dropdown> _weakDropdown;
  Engine::Ref<Dropdown> _strongDropdown;
};

}  // namespace App
