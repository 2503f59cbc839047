#pragma once

#include "engine/scene/Component.h"
#include "services/core/Boot.h"

namespace App {

// Runs what the client services post to the main thread, each frame.
class LogicRunnable : public Engine::Component {
 public:
  void OnStart() override { StartRoutine(Services::Boot::Instance().StartRunnable()); }
};

}  // namespace App
