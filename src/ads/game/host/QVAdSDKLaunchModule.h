#pragma once

#include "framework/data/launch/LaunchModule.h"

namespace Ads {

// Starts the adverts: gives the SDK its host, the game's rules and the reporters. A start without adverts, or with an
// SDK that fails, ends this step only.
class QVAdSDKLaunchModule : public Framework::LaunchModule {
 public:
  QVAdSDKLaunchModule() : LaunchModule("QVAdSDK") {}

 protected:
  Engine::Routine Launch() override;

 private:
  static bool InitQVAdSDK();  // whether there will be adverts
};

}  // namespace Ads
