#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"

namespace Framework {

class FlowAction;
using FlowActionPtr = std::shared_ptr<FlowAction>;

// One step of a FlowExecutor's sequence: a start function that must, when the step is over, call Complete.
//   executor.AppendFlow(FlowAction::Make([](FlowActionPtr step) { Fly([step] { step->Complete(); }); }));
class FlowAction : public std::enable_shared_from_this<FlowAction> {
 public:
  using StartFunction = std::function<void(FlowActionPtr)>;

  static FlowActionPtr Make(StartFunction start = nullptr, std::string name = "");
  virtual ~FlowAction() = default;

  const std::string& Name() const { return _name; }  // for the log only
  const StartFunction& Start() const { return _start; }
  float DurationForNextAction() const { return _durationForNextAction; }
  float TimeoutForNextAction() const { return _timeoutForNextAction; }
  bool DisableInteraction() const { return _disableInteraction; }

  FlowActionPtr SetStart(StartFunction start, std::string name = "");
  // The next step starts this many seconds after this one's start, whether or not this one is over.
  FlowActionPtr SetDurationForNextAction(float seconds);
  // The next step starts at the latest after this many seconds.
  FlowActionPtr SetTimeoutForNextAction(float seconds);
  FlowActionPtr SetDisableInteraction(bool isDisabled);

  // Equal callbacks are held once.
  FlowActionPtr AddCompleteAction(Engine::Action action);
  FlowActionPtr RemoveCompleteAction(const Engine::Action& action);
  FlowActionPtr RemoveAllCompleteAction();

  // Runs each completion callback once.
  void Complete();

 protected:
  FlowAction() = default;
  void Reset();

 private:
  std::vector<Engine::Action> _completeActions;
  std::string _name;
  StartFunction _start;
  float _durationForNextAction = 0;
  float _timeoutForNextAction = 0;
  bool _disableInteraction = false;
  unsigned _uses = 0;  // how often it was reset
};

}  // namespace Framework
