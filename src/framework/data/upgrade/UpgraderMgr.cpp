/*
 * Runs the modules' upgrade steps in the order in which the modules were added, and keeps the
 * version each has reached in the preferences. DoUpgrade either stamps a fresh install with the
 * current versions or lets Upgrade walk from the stored version to the module's own.
 */
#include "framework/data/upgrade/UpgraderMgr.h"

#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"

namespace Framework {

using Foundation::QVFAppInfo;
using Foundation::QVPreferences;

namespace {

std::string VersionKey(const UpgradableModule& module) { return module.ModuleName() + "_ver_x"; }

// To be called from a catch block, because std::current_exception is null outside of one.
void LogUpgradeFailure(const std::string& message) {
  using namespace Foundation;
  LogManager::LogFatal(message, std::current_exception(), "upgrader", FatalLevel::P0);
}

// With 1 stored and VersionX at 3, steps 2 and 3 run, and each number is stored right after its
// step. If step 3 throws, 2 stays stored and the next start resumes at 3, so a step must bear a
// second run after stopping halfway.
void Upgrade(const UpgradableModule& module) {
  for (int next = UpgraderMgr::GetModuleCurrentVersionX(module) + 1; next <= module.VersionX(); ++next) {
    try {
      module.UpgradeTo(next);
    } catch (...) {
      const std::string name = module.ModuleName();
      LogUpgradeFailure(name + "升级到" + std::to_string(next) + "失败");
      LogUpgradeFailure(name + "从 " + std::to_string(next - 1) + " 升级到 " + std::to_string(next) + " 失败");
      return;
    }
    QVPreferences::SetInt(VersionKey(module), next);
  }
}

}  // namespace

void UpgraderMgr::DoUpgrade() {
  // Stays true at each start until the app's version changes; the same numbers are then simply
  // written again.
  const bool isFreshInstall = QVFAppInfo::GetFirstLoginAppVersion() == QVFAppInfo::GetAppVersion();
  for (const auto& module : _modules) {
    if (isFreshInstall) {
      QVPreferences::SetInt(VersionKey(*module), module->VersionX());
    } else {
      Upgrade(*module);
    }
  }
}

int UpgraderMgr::GetModuleCurrentVersionX(const UpgradableModule& module) {
  // One that is there but cannot be read was written after an upgrade.
  const std::string key = VersionKey(module);
  // Without a key the result is 0 and the steps begin at 1. With an unreadable value it is
  // VersionX, so that no step runs twice.
  return QVPreferences::GetInt(key, QVPreferences::HasKey(key) ? module.VersionX() : 0);
}

}  // namespace Framework
