#pragma once

#include <deque>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Tracked.h"
#include "framework/data/flow/FlowAction.h"

namespace Framework {

// Plays a fixed sequence of presentation steps, one at a time, and blocks the player's input while some of them run.
// Queue the steps while it is idle, then call Resume; steps queued while it runs are lost.
class FlowExecutor : public Engine::Tracked {
 public:
  enum class State { Idle = 0, Executing = 1 };

  State GetState() const { return _state; }

  FlowExecutor& SetInteractionAction(Engine::Action enable, Engine::Action disable);
  FlowExecutor& AppendFlow(FlowActionPtr flowAction);

  void Resume();
  void Abort();  // drops what is left and runs the completion callbacks
  void Reset();  // the same without the callbacks

  // Run every time the executor finishes or aborts. Equal callbacks are held once.
  void AddCompleteAction(Engine::Action action);
  void RemoveCompleteAction(const Engine::Action& action);

 private:
  // Why the running step is left.
  enum class ContinueType { FlowComplete, FlowTimeout, CatchException, DurationForNext };

  void Execute();
  void SetFlowCompleteCallBack();
  void DoExecuteFlow();
  // Does nothing when that run of a step is no longer the present one.
  void FinishExecutingFlowAndContinue(unsigned run, ContinueType continueType);
  void ContinueAfter(float seconds, ContinueType continueType);
  void LeaveExecutingFlow();
  void RunCompleteActions();

  std::vector<Engine::Action> _completeActions;
  std::deque<FlowActionPtr> _pendingFlows;
  FlowActionPtr _executingFlow;
  unsigned _run = 0;  // steps started so far; late timers know their run by it
  State _state = State::Idle;
  Engine::Action _disableInteractionAction;
  Engine::Action _enableInteractionAction;
};

}  // namespace Framework
