/*
 * Turns the table's rows for an occasion into steps for a flow. The constructor reads the rows
 * once and registers the built-in actions; features add theirs later. GetFlowActionsByChance then
 * makes one step for each priority, and FlowGroup runs that step's actions together. Registrations
 * are looked up when the steps are made, so features must register before that.
 */
#include "kit/flow/FlowChanceManager.h"

#include "foundation/log/LogManager.h"
#include "framework/data/flow/AutoReleaseFlowAction.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowGroup.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientFlowChanceRawMeta.h"

namespace App {

using Foundation::LogManager;

FlowChanceManager::FlowChanceManager() {
  LoadFlowChanceMetas();
  RegisterStaticItemActions();
}

void FlowChanceManager::LoadFlowChanceMetas() {
  for (const auto* row : Player::ClientConfig::GetRawMetas<Player::ConfigClientFlowChanceRawMeta>()) {
    // Both maps create missing entries, and the inner one sorts by priority: rows with 20, 10, 20
    // become a step for 10, then one for 20 with two actions in row order.
    _flowChanceDict[row->Chance][row->Priority].push_back(row->Action);
  }
}

void FlowChanceManager::RegisterStaticItemActions() {
  // It must still call finished, or its step would never complete.
  const FlowChanceAction nothing = [](Engine::Action finished) { finished(); };
  RegisterItemAction(FlowChanceConst::ShowTestLifePopup, nothing, true);
  RegisterItemAction(FlowChanceConst::ShowTestNewUserWelfarePopup, nothing, true);
}

void FlowChanceManager::RegisterItemAction(const std::string& actionName, FlowChanceAction action,
                                           bool isInteractable) {
  _flowChanceActionItemDict[actionName] = {std::move(action), isInteractable};
}

std::vector<Framework::FlowActionPtr> FlowChanceManager::GetFlowActionsByChance(const std::string& chanceName) const {
  const auto chance = _flowChanceDict.find(chanceName);
  if (chance == _flowChanceDict.end()) {
    LogManager::LogFatal(chanceName + " not exist", nullptr, "FlowChance", Foundation::FatalLevel::P1);
    return {};
  }
  std::vector<Framework::FlowActionPtr> steps;
  for (const auto& [priority, names] : chance->second) steps.push_back(CreateAutoReleaseFlowAction(names));
  return steps;
}

Framework::FlowActionPtr FlowChanceManager::CreateAutoReleaseFlowAction(const ActionNames& names) const {
  std::vector<FlowChanceAction> actions;
  bool isInteractable = false;
  for (const std::string& name : names) {
    const auto found = _flowChanceActionItemDict.find(name);
    // Names without a registration, or whose owner is gone, are left out. If none remain, the step
    // is still made and FlowGroup completes it at once.
    if (found == _flowChanceActionItemDict.end() || !found->second.Action.IsAlive()) continue;
    actions.push_back(found->second.Action);
    // One interactable action is enough to keep the screen usable during the whole step.
    isInteractable |= found->second.IsInteractable;
  }
  // The step owns copies of the actions, so a registration replaced later does not alter steps
  // already made.
  return Framework::AutoReleaseFlowAction::Get(
             [actions = std::move(actions)](const Framework::FlowActionPtr& step) { FlowGroup::Run(actions, step); })
      ->SetDisableInteraction(!isInteractable);
}

}  // namespace App
