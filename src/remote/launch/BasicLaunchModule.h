#pragma once

#include "framework/data/launch/LaunchModule.h"

namespace Remote {

// Starts the shared services: identifiers, build settings, logs, event records, the outside services, sessions and
// the one-second tick.
class BasicLaunchModule : public Framework::LaunchModule {
 public:
  BasicLaunchModule() : LaunchModule("Basic") {}

 protected:
  Engine::Routine Launch() override;
};

}  // namespace Remote
