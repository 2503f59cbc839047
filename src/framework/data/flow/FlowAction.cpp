/*
 * Holds one step's start function, timing and completion callbacks. The setters return the step
 * through shared_from_this for chaining, so a shared_ptr must own it first. Complete runs the
 * callbacks, and Reset readies the step for another use.
 */
#include "framework/data/flow/FlowAction.h"

#include <algorithm>

namespace Framework {

FlowActionPtr FlowAction::Make(StartFunction start, std::string name) {
  // The constructor is protected, so std::make_shared could not reach it.
  return FlowActionPtr(new FlowAction)->SetStart(std::move(start), std::move(name));
}

FlowActionPtr FlowAction::SetStart(StartFunction start, std::string name) {
  _start = std::move(start);
  _name = std::move(name);
  return shared_from_this();
}

FlowActionPtr FlowAction::SetDurationForNextAction(float seconds) {
  _durationForNextAction = seconds;
  return shared_from_this();
}

FlowActionPtr FlowAction::SetTimeoutForNextAction(float seconds) {
  _timeoutForNextAction = seconds;
  return shared_from_this();
}

FlowActionPtr FlowAction::SetDisableInteraction(bool isDisabled) {
  _disableInteraction = isDisabled;
  return shared_from_this();
}

FlowActionPtr FlowAction::AddCompleteAction(Engine::Action action) {
  if (std::ranges::find(_completeActions, action) == _completeActions.end()) _completeActions.push_back(action);
  return shared_from_this();
}

FlowActionPtr FlowAction::RemoveCompleteAction(const Engine::Action& action) {
  std::erase(_completeActions, action);
  return shared_from_this();
}

FlowActionPtr FlowAction::RemoveAllCompleteAction() {
  _completeActions.clear();
  return shared_from_this();
}

void FlowAction::Complete() {
  const auto keepAlive = shared_from_this();
  // A copy, because callbacks may add or remove callbacks while the loop runs. One added during
  // the same use is not run and is cleared with the rest.
  const auto actions = _completeActions;
  // If this is use 3 and a callback recycles the step and Get takes it out again, Reset makes it
  // 4, and the new use keeps its callbacks.
  const unsigned use = _uses;
  for (const Engine::Action& action : actions) action();
  // One of them may have given this step back to its pool, and another taken it out for a new use.
  if (use == _uses) _completeActions.clear();
}

void FlowAction::Reset() {
  _completeActions.clear();
  _name.clear();
  _start = nullptr;
  _durationForNextAction = 0;
  _timeoutForNextAction = 0;
  _disableInteraction = false;
  ++_uses;
}

}  // namespace Framework
