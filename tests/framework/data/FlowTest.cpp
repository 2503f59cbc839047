/*
 * Checks in which order, and at what time, a FlowExecutor runs its steps. Each step made by Take
 * writes its name to Log as it starts, and the fixture's callbacks add "block", "unblock" and
 * "end", so one list shows the whole course. Time passes only through Wait, which steps the frame
 * loop, so the delays do not follow the real clock.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/flow/AutoReleaseFlowAction.h"
#include "framework/data/flow/FlowExecutor.h"
#include "support/FaultRecorder.h"

using namespace Framework;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class FlowTest : public testing::Test {
 protected:
  FlowTest() {
    Executor.AddCompleteAction([this] { Log.push_back("end"); });
    Executor.SetInteractionAction([this] { Log.push_back("unblock"); }, [this] { Log.push_back("block"); });
  }

  // Notes its name and completes after some seconds; never when they are negative.
  FlowAction::StartFunction Take(const char* name, float seconds) {
    // Zero seconds completes the step while it is still being started, which the executor has to
    // bear. The name is kept as a pointer, so it has to outlive the step, as a literal does.
    return [this, name, seconds](FlowActionPtr step) {
      Log.push_back(name);
      if (seconds == 0) step->Complete();
      if (seconds > 0) Foundation::CoroutineUtil::DispatchAfter(seconds, [step] { step->Complete(); });
    };
  }
  static void Wait(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds, 0.05); }

  std::vector<std::string> Log;
  FlowExecutor Executor;
};

}  // namespace

TEST_F(FlowTest, RunsStepsOneAfterAnother) {
  Executor.AppendFlow(FlowAction::Make(Take("a", 1)))
      .AppendFlow(FlowAction::Make(Take("b", 0)))
      .AppendFlow(FlowAction::Make(Take("c", 1))->SetDisableInteraction(true));
  Executor.Resume();
  // Steps added once the flow is running are dropped; "lost" never shows up in the log.
  Executor.AppendFlow(FlowAction::Make(Take("lost", 0)));
  Wait(0.8);
  EXPECT_THAT(Log, ElementsAre("a"));
  // Now at 1.2 seconds: "a" ended at 1, "b" at once, and "c" runs until about 2. Interaction is
  // blocked before the step starts.
  Wait(0.4);
  EXPECT_THAT(Log, ElementsAre("a", "b", "block", "c"));
  Wait(1);
  EXPECT_THAT(Log, ElementsAre("a", "b", "block", "c", "unblock", "end"));
  EXPECT_EQ(Executor.GetState(), FlowExecutor::State::Idle);
}

TEST_F(FlowTest, GoesOnAfterADelayOrATimeOut) {
  // "b" starts after 0.5 seconds, before "a" is done, and times out one second later, at 1.5. The
  // checks fall at 0.7, 1.3 and 1.7 seconds.
  Executor.AppendFlow(FlowAction::Make(Take("a", 1))->SetDurationForNextAction(0.5f))
      .AppendFlow(FlowAction::Make(Take("b", -1))->SetTimeoutForNextAction(1))
      .AppendFlow(FlowAction::Make(Take("c", -1)));
  Executor.Resume();
  Wait(0.7);
  EXPECT_THAT(Log, ElementsAre("a", "b"));
  Wait(0.6);  // the end of "a" is of no interest any more
  EXPECT_THAT(Log, ElementsAre("a", "b"));
  Wait(0.4);
  EXPECT_THAT(Log, ElementsAre("a", "b", "c"));
  Executor.Abort();
  // Aborting a flow that has already ended must not report a second end.
  Executor.Abort();
  EXPECT_THAT(Log, ElementsAre("a", "b", "c", "end"));
}

TEST_F(FlowTest, MayStartAgainWhenItEnds) {
  // Runs after the fixture's own callback, so the log holds "a" and "end" the first time and a new
  // flow begins. The second time it has five entries, which stops the recursion.
  Executor.AddCompleteAction([this] {
    if (Log.size() > 2) return;
    Executor.Reset();
    Executor.AppendFlow(FlowAction::Make(Take("b", 0.5f))).AppendFlow(FlowAction::Make(Take("c", 0))).Resume();
  });
  Executor.AppendFlow(FlowAction::Make(Take("a", 0))).Resume();
  Wait(1);
  EXPECT_THAT(Log, ElementsAre("a", "end", "b", "c", "end"));
}

TEST_F(FlowTest, AbortsWhenAStepCannotStart) {
  TestSupport::FaultRecorder faults;
  Executor.AppendFlow(FlowAction::Make([](FlowActionPtr) { throw std::out_of_range("no"); }, "broken"))
      .AppendFlow(FlowAction::Make(Take("b", 0)));
  Executor.Resume();
  // The exception goes to the fault log, the remaining step is not run, and the end is still
  // reported.
  EXPECT_THAT(Log, ElementsAre("end"));
  EXPECT_EQ(Executor.GetState(), FlowExecutor::State::Idle);
  EXPECT_THAT(faults.Faults(), ElementsAre("Flow - Flow执行异常: broken|no|P2"));
}

TEST_F(FlowTest, UsesPooledStepsAgainWithoutTheirPast) {
  const FlowActionPtr step = AutoReleaseFlowAction::Get(Take("a", 0));
  step->SetTimeoutForNextAction(1)->SetDisableInteraction(true);
  Executor.AppendFlow(step);
  Executor.Resume();
  // The finished step has already gone back to its pool, so giving it back by hand would park it
  // twice.
  EXPECT_THROW(AutoReleaseFlowAction::Recycle(step), std::logic_error);

  Log.clear();
  // The pool hands out the same object, now with the new start function and without the time-out
  // set before.
  EXPECT_EQ(AutoReleaseFlowAction::Get(Take("b", -1)), step);
  EXPECT_EQ(step->TimeoutForNextAction(), 0);
  Executor.AppendFlow(step);
  Executor.Resume();
  Wait(2);  // the time-out of the first use comes now
  EXPECT_THAT(Log, ElementsAre("b"));
  EXPECT_EQ(Executor.GetState(), FlowExecutor::State::Executing);
}
