/*
 * Links each menu button to the child panel of the same name and folds the menu away once a panel
 * is opened.
 */
#include "app/debug/DebugEntrance.h"

#include "engine/scene/Node.h"

namespace App {

void DebugEntrance::OnCreated() {
  // A button named "LogPanel" stays active only if Find("LogPanel") returns a node, so the names
  // must match exactly.
  for (Engine::Node* button : _allButtons->Children()) button->SetActive(Owner()->Find(button->Name()) != nullptr);
}

void DebugEntrance::Show(const char* panel) {
  if (Engine::Node* found = Owner()->Find(panel)) found->SetActive(true);
  _debugSwitchButton->ShowButtons(false);
}

void DebugEntrance::Describe(Engine::TypeBuilder<DebugEntrance>& type) {
  using T = DebugEntrance;
  type.Member("SwitchButton", &T::_debugSwitchButton);
  type.Members<&T::_allButtons, &T::ClickSettings, &T::ClickAll, &T::ClickConfig, &T::ClickVibration, &T::ClickLevelBot,
               &T::ClickCommonReward, &T::ClickActivity, &T::ClickUserGroup, &T::ClickLog>();
}

}  // namespace App
