/*
 * Builds the launch modules and links them through DependentModules, so that the order of launch
 * follows from the links. They form a chain from consent over basic, tables and tracking to data
 * and managers. Some modules also name earlier links directly, which states a need of their own
 * besides the one they inherit.
 */
#include "tools/bot/batch/LevelBotBatchRunLauncher.h"

#include "app/start/CommonLaunchModules.h"
#include "player/Ferrule.h"
#include "player/config/RawMetaMapperHelper.h"
#include "player/launch/FerruleLaunchModule_Sync.h"
#include "remote/launch/AuspexModule.h"
#include "remote/launch/BasicLaunchModule.h"
#include "remote/launch/GdprLaunchModule.h"

namespace Tools {

void LevelBotBatchRunLauncher::SetupLaunchModulesAndTheirDependency() {
  using Player::RawMetaMapperHelper;
  if (Logger) Logger->LogInfo("Launch Manager Setup");
  const auto consent = std::make_shared<Remote::GdprLaunchModule>();
  const auto basic = std::make_shared<Remote::BasicLaunchModule>();
  const auto tables = std::make_shared<Remote::AuspexModule>(RawMetaMapperHelper::GetConfigTables(),
                                                             RawMetaMapperHelper::GetCmsTables(), nullptr);
  const auto tracking = std::make_shared<App::AppTrackingRequestLaunchModule>();
  const auto data = std::make_shared<Player::FerruleLaunchModule_Sync>(Player::Ferrule::GetConfig());
  const auto managers = std::make_shared<App::CommonManagerLaunchModule>();
  basic->DependentModules = {consent.get()};
  tables->DependentModules = {basic.get()};
  tracking->DependentModules = {tables.get()};
  data->DependentModules = {tracking.get(), basic.get(), tables.get()};
  managers->DependentModules = {basic.get(), tables.get(), data.get()};
  // This list shares ownership of the modules, while DependentModules is given bare pointers. A
  // module named as a dependency but left out here would be destroyed when the method returns.
  Modules = {consent, basic, tables, tracking, data, managers};
}

}  // namespace Tools
