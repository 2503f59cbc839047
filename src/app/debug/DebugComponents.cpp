#include "app/debug/DebugComponents.h"

#include "app/debug/ConfigPanelView.h"
#include "app/debug/DebugDontDestroyEntrance.h"
#include "app/debug/DebugEntrance.h"
#include "app/debug/DebugMainUi.h"
#include "app/debug/DebugSafeAreaEntrance.h"
#include "app/debug/DebugSafeAreaView.h"
#include "app/debug/DebugSwitchButton.h"
#include "app/debug/Dropdown.h"
#include "app/debug/LevelDebugView.h"
#include "app/debug/UserGroupPanel.h"
#include "app/debug/VibrationDebugPanel.h"
#include "engine/template/ComponentTypes.h"

namespace App {

void RegisterDebugComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<OptionList>("OptionList");
  ComponentTypes::Register<Dropdown>("Dropdown");
  ComponentTypes::Register<ConfigPanelView>("ConfigPanelView");
  ComponentTypes::Register<DebugDontDestroyEntrance>("DebugDontDestroyEntrance");
  ComponentTypes::Register<DebugPanel>("DebugPanel");
  ComponentTypes::Register<DebugEntrance>("DebugEntrance");
  ComponentTypes::Register<DebugSwitchButton>("DebugSwitchButton");
  ComponentTypes::Register<DebugMainUi>("DebugMainUi");
  ComponentTypes::Register<LevelDebugView>("LevelDebugView");
  ComponentTypes::Register<VibrationDebugPanel>("VibrationDebugPanel");
  ComponentTypes::Register<UserGroupPanel>("UserGroupPanel");
  ComponentTypes::Register<DebugSafeAreaEntrance>("DebugSafeAreaEntrance");
  ComponentTypes::Register<DebugSafeAreaView>("DebugSafeAreaView");
}

}  // namespace App
