#pragma once

#include <vector>

#include "kit/flow/FlowChanceManager.h"

namespace App {

// Actions that run side by side. The step is over when the last of them is.
class FlowGroup {
 public:
  static void Run(const std::vector<FlowChanceAction>& actions, const Framework::FlowActionPtr& step);

 private:
  class Ticket;

  FlowGroup(size_t running, Framework::FlowActionPtr step) : _running(running), _step(std::move(step)) {}
  void Leave();

  size_t _running;
  Framework::FlowActionPtr _step;
};

}  // namespace App
