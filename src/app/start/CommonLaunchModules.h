#pragma once

#include <functional>

#include "framework/data/launch/LaunchModule.h"

namespace App {

// A step whose work is done at once.
class ShortModule : public Framework::LaunchModule {
 public:
  ShortModule(const char* uid, std::function<void()> work) : LaunchModule(uid), _work(std::move(work)) {}

 protected:
  Engine::Routine Launch() override;

 private:
  std::function<void()> _work;
};

// Steps that tools have in common with the game.
struct AppTrackingRequestLaunchModule : ShortModule {
  AppTrackingRequestLaunchModule();
};
struct CommonManagerLaunchModule : ShortModule {
  CommonManagerLaunchModule();
};

}  // namespace App
