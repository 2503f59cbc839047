#pragma once

#include "framework/data/launch/LaunchManager.h"

namespace Tools {

// The steps that a batch needs of the game's start: configuration, the player's data and the managers.
class LevelBotBatchRunLauncher : public Framework::LaunchManager {
 protected:
  void SetupLaunchModulesAndTheirDependency() override;
};

}  // namespace Tools
