#pragma once

#include "app/debug/DebugSwitchButton.h"

namespace App {

// The owner of the developers' panels: its children, each under the name by which its button finds it. A button whose
// panel is missing is not shown.
class DebugEntrance : public Engine::Component {
 public:
  void OnCreated() override;

  static void Describe(Engine::TypeBuilder<DebugEntrance>& type);

 private:
  void ClickSettings() { Show("LevelPanel"); }
  void ClickAll() { Show("DebugMainUi"); }
  void ClickConfig() { Show("ConfigPanel"); }
  void ClickVibration() { Show("VibrationPanel"); }
  void ClickLevelBot() { Show("LevelBotPanel"); }
  void ClickCommonReward() { Show("RewardPanel"); }
  void ClickActivity() { Show("ActivityPanel"); }
  void ClickUserGroup() { Show("UserGroupPanel"); }
  void ClickLog() { Show("LogPanel"); }
  void Show(const char* panel);

  Engine::Ref<DebugSwitchButton> _debugSwitchButton;
  Engine::Ref<Engine::Node> _allButtons;  // each has the name of its panel
};

}  // namespace App
