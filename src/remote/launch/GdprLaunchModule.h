#pragma once

#include "engine/base/Tracked.h"
#include "framework/data/launch/LaunchModule.h"

namespace Remote {

// Waits for the player's consent to the privacy policy, where it is needed. Servers can be reached from then on.
class GdprLaunchModule : public Framework::LaunchModule, public Engine::Tracked {
 public:
  GdprLaunchModule() : LaunchModule("Gdpr") {}

 protected:
  Engine::Routine Launch() override;
};

}  // namespace Remote
