#pragma once

#include "engine/base/Routine.h"

namespace Framework {

// Runs the launch modules in an order that suits their dependencies.
class ILaunchScheduler {
 public:
  virtual ~ILaunchScheduler() = default;
  virtual Engine::Routine DoStart() = 0;
  virtual bool IsDone() const = 0;
};

}  // namespace Framework
