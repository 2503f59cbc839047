/*
 * Drives routines frame by frame and compares the text they leave in a trace, which shows the
 * order of their stretches. Start runs a routine up to its first wait, and Step resumes it once
 * that wait is over. A parent that waits for a child goes on in the frame in which the child ends,
 * even if the child failed.
 */
#include <gtest/gtest.h>

#include <stdexcept>
#include <string>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/base/Routine.h"

namespace Engine {
namespace {

class RoutineTest : public testing::Test {
 protected:
  void Frames(int count, double seconds = 0.1) {
    for (int i = 0; i < count; ++i) FrameLoop::Instance().Step(seconds);
  }
  std::string Trace;
};

Routine Child(std::string& trace) {
  trace += "c1 ";
  co_await NextFrame();
  trace += "c2 ";
}

Routine Parent(std::string& trace) {
  trace += "p1 ";
  co_await Child(trace);
  trace += "p2 ";
  co_await Seconds(0.25);
  trace += "p3 ";
}

TEST_F(RoutineTest, FirstStretchRunsInsideStartAndAChildsEndResumesInTheSameFrame) {
  const RoutineHandle handle = RoutineRunner::Shared().Start(Parent(Trace));
  EXPECT_EQ(Trace, "p1 c1 ");
  Frames(1);
  EXPECT_EQ(Trace, "p1 c1 c2 p2 ");
  // The wait of 0.25 seconds began in the frame before. Two frames of 0.1 make 0.2, so the routine
  // still runs, and the third makes 0.3 and ends it.
  Frames(2);
  EXPECT_TRUE(handle.IsRunning());
  Frames(1);
  EXPECT_EQ(Trace, "p1 c1 c2 p2 p3 ");
  EXPECT_FALSE(handle.IsRunning());
}

Routine Fails() {
  // With a frame in between, the exception comes out of a resumed routine and not out of Start.
  co_await NextFrame();
  throw std::runtime_error("broken");
}

Routine GoesOn(std::string& trace) {
  co_await Fails();
  trace += "on";
}

TEST_F(RoutineTest, AFailureIsReportedByNameAndTheParentGoesOn) {
  std::string reported;
  const Log::Sink sink = [&](const Log::Entry& entry) { reported = entry.Where + ": " + entry.Text; };
  Log::AddSink(sink);
  RoutineRunner::Shared().Start(GoesOn(Trace), "greeting");
  Frames(1);
  Log::RemoveSink(sink);
  EXPECT_EQ(reported, "greeting: broken");
  EXPECT_EQ(Trace, "on");
}

Routine StopsItself(RoutineHandle& self, std::string& trace) {
  co_await NextFrame();
  // Stopping from inside takes effect at the next wait, so the current stretch still runs to its
  // end.
  self.Stop();
  trace += "last words";
  co_await NextFrame();
  trace += "never";
}

TEST_F(RoutineTest, StopsFromInsideAndFromOutside) {
  RoutineHandle inside, outside;
  // The handle is passed by reference and assigned only when Start returns. The routine waits a
  // frame before it calls Stop, so the handle is set by then.
  inside = RoutineRunner::Shared().Start(StopsItself(inside, Trace));
  std::string other;
  outside = RoutineRunner::Shared().Start(Parent(other));
  outside.Stop();
  outside.Stop();
  Frames(5);
  EXPECT_EQ(Trace, "last words");
  EXPECT_EQ(other, "p1 c1 ");
}

Routine Waits(std::string& trace, const bool& isReady) {
  co_await EndOfFrame();
  trace += "end ";
  co_await Until([&isReady] { return isReady; });
  trace += "ready ";
  co_await Seconds(0);
  trace += "zero ";
  co_await RealSeconds(0.3);
  trace += "real";
}

TEST_F(RoutineTest, WaitsForEndsConditionsAndRealTimeWhileScaledTimeStands) {
  // Scaled time stands still from here on. Seconds(0) must end all the same, and RealSeconds(0.3)
  // is over after three more frames of 0.1.
  GameTime::SetScale(0);
  bool isReady = false;
  RoutineRunner::Shared().Start(Waits(Trace, isReady));
  Frames(1);
  EXPECT_EQ(Trace, "end ");
  Frames(2);
  EXPECT_EQ(Trace, "end ");
  isReady = true;
  Frames(2);
  EXPECT_EQ(Trace, "end ready zero ");
  Frames(3);
  EXPECT_EQ(Trace, "end ready zero real");
  GameTime::SetScale(1);
}

Routine Asks(std::string& trace, Action& answer) {
  co_await Told([](Action told) { told(); });
  trace += "at once ";
  co_await Told([&](Action told) { answer = std::move(told); });
  trace += "later ";
  co_await NextFrame();
  trace += "end";
}

TEST_F(RoutineTest, GoesOnWithinTheCallThatItWaitsFor) {
  Action answer;
  RoutineRunner::Shared().Start(Asks(Trace, answer));
  Frames(3);
  EXPECT_EQ(Trace, "at once ");
  answer();
  answer();  // a second call is nobody's
  EXPECT_EQ(Trace, "at once later ");
  Frames(1);
  EXPECT_EQ(Trace, "at once later end");

  const auto stopped = RoutineRunner::Shared().Start(Asks(Trace, answer));
  stopped.Stop();
  // Inside Start the routine wrote "at once " again and stored a new answer. Calling that answer
  // after Stop resumes nothing, so no second "later " follows.
  answer();
  EXPECT_EQ(Trace, "at once later endat once ");
}

}  // namespace
}  // namespace Engine
