#pragma once

#include "framework/data/launch/LaunchManager.h"

namespace App {

// Game: ends at the home scene. Editor: only makes everything ready, for a tool that opens a scene of its own.
enum class VelmoraLaunchManagerType { Game = 0, Editor = 1 };

// The steps of the game's start and the order between them.
class VelmoraLaunchManager : public Framework::LaunchManager {
 public:
  explicit VelmoraLaunchManager(VelmoraLaunchManagerType type = VelmoraLaunchManagerType::Game);

 protected:
  void BeforeLaunch() override;
  void SetupLaunchModulesAndTheirDependency() override;
  void AfterLaunch() override;

 private:
  VelmoraLaunchManagerType _managerType;
};

}  // namespace App
