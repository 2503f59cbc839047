/*
 * Registers the component types of the debug tools in a single call, so a new tool needs its type
 * added to this list before templates can use it.
 */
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
  // DebugPanel is registered in its own right besides being the base of DebugMainUi, so a panel
  // that needs only closing can use it directly.
  ComponentTypes::Register<OptionList, Dropdown, ConfigPanelView, DebugDontDestroyEntrance, DebugPanel, DebugEntrance,
                           DebugSwitchButton, DebugMainUi, LevelDebugView, VibrationDebugPanel, UserGroupPanel,
                           DebugSafeAreaEntrance, DebugSafeAreaView>();
}

}  // namespace App
