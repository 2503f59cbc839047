#pragma once

#include "framework/data/flow/FlowAction.h"

namespace Framework {

// A step from a shared pool; the executor gives it back when it completes.
class AutoReleaseFlowAction final : public FlowAction {
 public:
  static FlowActionPtr Get(StartFunction start = nullptr, std::string name = "");
  // Throws when the step lies in the pool already.
  static void Recycle(const FlowActionPtr& step);

 private:
  static std::vector<FlowActionPtr>& Pool();
};

}  // namespace Framework
