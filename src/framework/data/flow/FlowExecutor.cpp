/*
 * Plays queued steps one after another. Resume enters Execute, which takes the first pending step,
 * hooks into its completion, sets its timers and starts it. Whichever of completion, timer or
 * exception comes first leads through FinishExecutingFlowAndContinue to the next step or to Abort.
 * The number in _run marks each start, so late signals for a step already left are ignored.
 */
#include "framework/data/flow/FlowExecutor.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/flow/AutoReleaseFlowAction.h"

namespace Framework {

FlowExecutor& FlowExecutor::SetInteractionAction(Engine::Action enable, Engine::Action disable) {
  _enableInteractionAction = std::move(enable);
  _disableInteractionAction = std::move(disable);
  return *this;
}

FlowExecutor& FlowExecutor::AppendFlow(FlowActionPtr flowAction) {
  if (_state != State::Executing) _pendingFlows.push_back(std::move(flowAction));
  return *this;
}

void FlowExecutor::Resume() {
  if (_state == State::Executing) return;
  _state = State::Executing;
  Execute();
}

void FlowExecutor::Abort() {
  if (_state != State::Executing) return;
  // Idle before the callbacks run, so that they can queue and resume a new sequence at once.
  Reset();
  RunCompleteActions();
}

void FlowExecutor::Reset() {
  LeaveExecutingFlow();
  _pendingFlows.clear();
  _state = State::Idle;
}

void FlowExecutor::AddCompleteAction(Engine::Action action) {
  if (std::ranges::find(_completeActions, action) == _completeActions.end()) _completeActions.push_back(action);
}

void FlowExecutor::RemoveCompleteAction(const Engine::Action& action) { std::erase(_completeActions, action); }

void FlowExecutor::Execute() {
  if (_state != State::Executing || _executingFlow) return;
  if (_pendingFlows.empty()) {
    // The state is still Executing here, so a callback must call Reset before its AppendFlow and
    // Resume have any effect.
    RunCompleteActions();
    // One of them may have reset the executor and started the next sequence.
    if (!_executingFlow) _state = State::Idle;
    return;
  }
  _executingFlow = std::move(_pendingFlows.front());
  _pendingFlows.pop_front();
  ++_run;
  // Hooked up before the start, because the start function may call Complete at once.
  SetFlowCompleteCallBack();
  DoExecuteFlow();
}

void FlowExecutor::SetFlowCompleteCallBack() {
  // Weak, because the callback is stored in the step itself and a strong pointer would make the
  // step keep itself alive.
  const std::weak_ptr<FlowAction> flow = _executingFlow;
  _executingFlow->AddCompleteAction([self = Engine::Ref(this), run = _run, flow] {
    if (self) self->FinishExecutingFlowAndContinue(run, ContinueType::FlowComplete);
    if (const auto step = std::dynamic_pointer_cast<AutoReleaseFlowAction>(flow.lock())) {
      AutoReleaseFlowAction::Recycle(step);
    }
  });
  ContinueAfter(_executingFlow->TimeoutForNextAction(), ContinueType::FlowTimeout);
  ContinueAfter(_executingFlow->DurationForNextAction(), ContinueType::DurationForNext);
}

void FlowExecutor::ContinueAfter(float seconds, ContinueType continueType) {
  // Zero means no timer. With a timeout of 5 and a duration of 2 the step is left after 2 seconds
  // at the latest, and the timer at 5 finds it gone and does nothing.
  if (seconds <= 0) return;
  Foundation::CoroutineUtil::DispatchAfter(seconds, Engine::Bind(this, [this, run = _run, continueType] {
                                             FinishExecutingFlowAndContinue(run, continueType);
                                           }));
}

void FlowExecutor::DoExecuteFlow() {
  const FlowActionPtr flow = _executingFlow;
  // Kept from before the start: if run 3 completes inside its start function, run 4 may begin
  // there, and an exception thrown afterwards must not abort it.
  const unsigned run = _run;
  using namespace Foundation;
  const bool isStarted = LogManager::Guard("Flow执行异常: " + flow->Name(), "Flow", FatalLevel::P2, [&] {
    if (flow->DisableInteraction() && _disableInteractionAction) _disableInteractionAction();
    flow->Start()(flow);
  });
  if (!isStarted) FinishExecutingFlowAndContinue(run, ContinueType::CatchException);
}

void FlowExecutor::FinishExecutingFlowAndContinue(unsigned run, ContinueType continueType) {
  if (!_executingFlow || run != _run) return;
  LeaveExecutingFlow();
  if (continueType == ContinueType::CatchException) {
    Abort();
  } else {
    Execute();
  }
}

void FlowExecutor::LeaveExecutingFlow() {
  // Emptied before the enabling callback runs, so that a call from there back into the executor
  // finds no step to leave twice.
  const FlowActionPtr left = std::exchange(_executingFlow, nullptr);
  if (left && left->DisableInteraction() && _enableInteractionAction) _enableInteractionAction();
}

void FlowExecutor::RunCompleteActions() {
  const auto actions = _completeActions;
  for (const Engine::Action& action : actions) action();
}

}  // namespace Framework
