#include "app/debug/DebugEntrance.h"

#include "engine/scene/Node.h"

namespace App {

void DebugEntrance::OnCreated() {
  for (Engine::Node* button : _allButtons->Children()) button->SetActive(Owner()->Find(button->Name()) != nullptr);
}

void DebugEntrance::Show(const char* panel) {
  if (Engine::Node* found = Owner()->Find(panel)) found->SetActive(true);
  _debugSwitchButton->ShowButtons(false);
}

void DebugEntrance::Describe(Engine::TypeBuilder<DebugEntrance>& type) {
  type.Member("SwitchButton", &DebugEntrance::_debugSwitchButton);
  type.Member("AllButtons", &DebugEntrance::_allButtons);
  type.Method("ClickSettings", &DebugEntrance::ClickSettings);
  type.Method("ClickAll", &DebugEntrance::ClickAll);
  type.Method("ClickConfig", &DebugEntrance::ClickConfig);
  type.Method("ClickVibration", &DebugEntrance::ClickVibration);
  type.Method("ClickLevelBot", &DebugEntrance::ClickLevelBot);
  type.Method("ClickCommonReward", &DebugEntrance::ClickCommonReward);
  type.Method("ClickActivity", &DebugEntrance::ClickActivity);
  type.Method("ClickUserGroup", &DebugEntrance::ClickUserGroup);
  type.Method("ClickLog", &DebugEntrance::ClickLog);
}

}  // namespace App
