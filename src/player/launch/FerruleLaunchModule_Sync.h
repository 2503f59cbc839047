#pragma once

#include "framework/data/attributes/Ferrule.h"
#include "framework/data/launch/LaunchModule.h"

namespace Player {

// Loads the player's data and waits for their first save.
class FerruleLaunchModule_Sync : public Framework::LaunchModule {
 public:
  static constexpr const char* FileName = "LinkRootAttr.buf";

  // config: the game's tree and actions; the file is set here.
  explicit FerruleLaunchModule_Sync(Framework::Ferrule::Config config)
      : LaunchModule("FerruleSync"), _config(std::move(config)) {}

 protected:
  Engine::Routine Launch() override;

 private:
  Framework::Ferrule::Config _config;
};

}  // namespace Player
