#pragma once

#include <memory>
#include <vector>

#include "framework/data/upgrade/UpgradableModule.h"

namespace Framework {

// Brings saved data of an older version of the game up to date, module by module and step by step.
class UpgraderMgr {
 public:
  void AddUpgradeModule(std::shared_ptr<UpgradableModule> module) { _modules.push_back(std::move(module)); }

  // A failing step is logged and tried again at the next start; the other modules still run.
  void DoUpgrade();

  static int GetModuleCurrentVersionX(const UpgradableModule& module);

 private:
  std::vector<std::shared_ptr<UpgradableModule>> _modules;
};

}  // namespace Framework
