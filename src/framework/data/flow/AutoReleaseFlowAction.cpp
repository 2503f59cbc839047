/*
 * Hands out flow steps from one static list and takes them back for reuse, newest first. Nothing
 * locks the list, so Get and Recycle belong on one thread.
 */
#include "framework/data/flow/AutoReleaseFlowAction.h"

#include <algorithm>
#include <stdexcept>

namespace Framework {

namespace {
constexpr size_t MostPooled = 10000;
}

std::vector<FlowActionPtr>& AutoReleaseFlowAction::Pool() {
  static std::vector<FlowActionPtr> pool;
  return pool;
}

FlowActionPtr AutoReleaseFlowAction::Get(StartFunction start, std::string name) {
  FlowActionPtr step;
  if (Pool().empty()) {
    step = FlowActionPtr(new AutoReleaseFlowAction);
  } else {
    step = std::move(Pool().back());
    Pool().pop_back();
    // Cleared when taken out, not when given back: Recycle may run inside the step's own Complete,
    // which recognises a new use by the count that Reset raises.
    static_cast<AutoReleaseFlowAction&>(*step).Reset();
  }
  return step->SetStart(std::move(start), std::move(name));
}

void AutoReleaseFlowAction::Recycle(const FlowActionPtr& step) {
  if (std::ranges::find(Pool(), step) != Pool().end()) {
    throw std::logic_error("this flow step has been given back to its pool already");
  }
  if (Pool().size() < MostPooled) Pool().push_back(step);
}

}  // namespace Framework
