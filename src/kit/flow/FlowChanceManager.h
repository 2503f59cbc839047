#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "foundation/pattern/Singleton.h"
#include "framework/data/flow/FlowAction.h"

namespace App {

// Shows something, then calls `finished`; at once when there is nothing to show.
using FlowChanceAction = Engine::Delegate<void(Engine::Action finished)>;

// What opens by itself on an occasion, such as the home screen being shown: the table "config_client_flow_chance"
// names the actions and their order, features register what each of them does.
//   FlowChanceManager::Instance().RegisterItemAction(FlowChanceConst::ShowWeekendDeal, Bind(this, &Deal::Show), true);
class FlowChanceManager : public Foundation::Singleton<FlowChanceManager> {
 public:
  FlowChanceManager();

  // isInteractable: the player may go on using the screen meanwhile. A second registration replaces the first; one
  // whose owner is gone counts as none.
  void RegisterItemAction(const std::string& actionName, FlowChanceAction action, bool isInteractable);

  // Steps for a FlowExecutor, one for each priority. Actions of equal priority run side by side.
  std::vector<Framework::FlowActionPtr> GetFlowActionsByChance(const std::string& chanceName) const;

 private:
  struct FlowChanceActionItem {
    FlowChanceAction Action;
    bool IsInteractable = false;
  };
  using ActionNames = std::vector<std::string>;

  void LoadFlowChanceMetas();
  void RegisterStaticItemActions();
  Framework::FlowActionPtr CreateAutoReleaseFlowAction(const ActionNames& names) const;

  std::map<std::string, std::map<int, ActionNames>> _flowChanceDict;  // by chance and priority
  std::map<std::string, FlowChanceActionItem> _flowChanceActionItemDict;
};

}  // namespace App
