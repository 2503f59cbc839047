#pragma once

#include "framework/data/launch/LaunchManager.h"

namespace App {

// The steps of the game's start and the order between them. It ends at the home scene.
class VelmoraLaunchManager : public Framework::LaunchManager {
 public:
  VelmoraLaunchManager();

 protected:
  void SetupLaunchModulesAndTheirDependency() override;
  void AfterLaunch() override;
};

}  // namespace App
