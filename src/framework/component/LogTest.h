#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"

namespace Framework {

// Buttons below it, found by their names, write to the fault log by hand.
class LogTest : public Engine::Component {
 public:
  void OnStart() override;

  void FatalError();
  void Exception();
  void Thread();     // a background task that does nothing for up to five seconds
  void OneForAll();  // all of them one after another, three seconds apart

 private:
  Engine::Routine RunAll();
};

}  // namespace Framework
