/*
 * Drives the game timers and the once-a-second tick by frames of half a second and checks what
 * runs, how often and in which order. Most callbacks append a letter to one trace, so the finished
 * text shows the order. Timers are static and hold callbacks into the test, which is why they are
 * destroyed before and after each one.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "foundation/timer/GrandTickTimer.h"

namespace Foundation {
namespace {

class TimerTest : public testing::Test {
 protected:
  void SetUp() override { GameTimer::DestroyAll(); }
  void TearDown() override {
    GameTimer::DestroyAll();
    Engine::GameTime::SetScale(1);
  }

  // Frames of half a second.
  void Frames(int count) {
    for (int i = 0; i < count; ++i) Engine::FrameLoop::Instance().Step(0.5);
  }
  GameTimer::Callback Write(char letter) {
    return [this, letter] { Trace += letter; };
  }

  std::string Trace;
};

TEST_F(TimerTest, RunsTheNewestFirstEachFrame) {
  // The last argument is the number of runs, and 0 means no end.
  for (char letter : {'a', 'b', 'c'}) GameTimer::Schedule(0, Write(letter), 0);
  Frames(1);
  EXPECT_EQ(Trace, "cba");
  // Runs in the second frame, but the timer it adds waits for the third, even with a delay of 0.
  GameTimer::Schedule(0, [&] { GameTimer::Schedule(0, Write('e')); });
  GameTimer::Schedule(0, Write('d'));
  Frames(1);
  EXPECT_EQ(Trace, "cbadcba");
  Frames(1);
  EXPECT_EQ(Trace, "cbadcbaecba");
}

TEST_F(TimerTest, RepeatsAtItsIntervalAndIsReused) {
  GameTimer::Handle handle;
  // Runs at 1, 3 and 5 s. The total of 7 is 1 + 3 * 2, which counts an interval after the last run
  // too.
  GameTimer::Schedule(1, Write('x'), 3, 2.0, &handle);
  EXPECT_EQ(handle.DurationTotal(), 7);
  for (const auto& [frames, expected] : {std::pair(1, ""), {1, "x"}, {3, "x"}, {1, "xx"}, {4, "xxx"}, {9, "xxx"}}) {
    Frames(frames);
    EXPECT_EQ(Trace, expected);
  }
  EXPECT_FALSE(handle.Active());
  EXPECT_EQ(handle.IterationsTotal(), 3);
  EXPECT_EQ(GameTimer::EditorGetStats().Inactive, 1);
  // Takes the finished timer back from the inactive ones. The old handle must not follow it to its
  // new callback.
  GameTimer::Schedule(1, Write('y'));
  EXPECT_EQ(GameTimer::EditorGetStats().Inactive, 0);
  EXPECT_FALSE(handle.Active()) << "the handle took over another callback";
}

TEST_F(TimerTest, CancelsByHandleByCallbackAndFromInside) {
  GameTimer::Handle handle;
  GameTimer::Schedule(1, Write('a'), &handle);
  GameTimer::Schedule(1, Write('b'), &handle);  // replaces the first
  const auto twice = Write('c');
  GameTimer::Schedule(1, twice);
  GameTimer::Schedule(2, twice);
  EXPECT_TRUE(GameTimer::Cancel(twice));  // the newer
  GameTimer::Handle repeating;
  GameTimer::Schedule(
      1,
      [&] {
        Trace += 'r';
        repeating.Cancel();
      },
      0, &repeating);
  // At 1 s r, c and b fall due and run newest first. The a was replaced through its handle, r
  // cancelled itself after one run, and the c of 2 s is gone.
  Frames(8);
  EXPECT_EQ(Trace, "rcb");
  EXPECT_FALSE(GameTimer::Cancel(twice));
  EXPECT_EQ(GameTimer::EditorGetStats().Active, 0);
}

TEST_F(TimerTest, AFailingCallbackDoesNotHoldUpTheOthers) {
  GameTimer::Schedule(0, Write('a'), 0);
  GameTimer::Schedule(
      0, [] { throw std::runtime_error("always"); }, 0);
  Frames(6);
  EXPECT_GE(Trace.size(), 2u);
}

TEST_F(TimerTest, PauseKeepsTheRemainingTimeAndLifeTimeEndsWithTheFinalCallback) {
  GameTimer::Handle handle;
  GameTimer::Schedule(1, Write('p'), &handle);
  handle.SetPaused(true);
  // Five seconds pass, yet the full second is left after the pause: two frames.
  Frames(10);
  handle.SetPaused(false);
  Frames(1);
  EXPECT_EQ(Trace, "");
  Frames(1);
  EXPECT_EQ(Trace, "p");

  // Writes x at 1 and 2 s; the life of 2.2 s ends in the frame at 2.5 with the final callback,
  // before a third x.
  GameTimer::Schedule(1, Write('x'), Write('!'), 2.2, 1);
  Frames(10);
  EXPECT_EQ(Trace, "pxx!");
}

TEST_F(TimerTest, VisitsAtMostFiveHundredAFrame) {
  int count = 0;
  for (int i = 0; i < 700; ++i) {
    GameTimer::Schedule(
        0, [&] { ++count; }, 0);
  }
  Frames(1);
  EXPECT_EQ(count, 500);
  // The second frame takes up the remaining 200 instead of starting over.
  Frames(1);
  EXPECT_EQ(count, 700);
}

TEST_F(TimerTest, PassesItsArgumentAndIsKnownByName) {
  const auto write = [this](const Engine::Value& value) { Trace += value[0].AsText(); };
  GameTimer::Schedule(1, nullptr, GameTimer::ArgCallback(write), Engine::Value::List{"a", 5}, nullptr, nullptr, 1, 1, 9,
                      "Write");
  GameTimer::Schedule(1, GameTimer::ArgCallback(write), Engine::Value::List{"b"});
  EXPECT_EQ(GameTimer::EditorGetMethodInfo(0), "Write(a, 5)");
  EXPECT_EQ(GameTimer::EditorGetMethodInfo(1), "delegate(b)");
  EXPECT_EQ(GameTimer::EditorGetMethodInfo(2), "Argument out of range.");
  EXPECT_TRUE(GameTimer::CancelAll("Write"));
  EXPECT_FALSE(GameTimer::CancelAll("Read"));
  Frames(3);
  EXPECT_EQ(Trace, "b");
}

struct Clockwork {
  void Tick(DateTime) {
    ++Ticks;
    if (StopsItself) {
      // A newly made binding is equal to the added one, so a callback can take itself out while it
      // runs.
      GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Engine::Bind(this, &Clockwork::Tick));
    }
  }
  int Ticks = 0;
  bool StopsItself = false;
};

TEST_F(TimerTest, TheTickCallsDataThenUiOnceASecondOfGameTime) {
  GrandTickTimer::Reset();
  GrandTickTimer& timer = GrandTickTimer::Instance();
  Clockwork clockwork, leaving;
  leaving.StopsItself = true;
  const auto tick = Engine::Bind(&clockwork, &Clockwork::Tick);
  timer.AddCallback(TimerCallbackType::UI, Engine::Bind(&leaving, &Clockwork::Tick));
  timer.AddCallback(TimerCallbackType::UI, tick);
  timer.AddCallback(TimerCallbackType::UI, [this](DateTime) { Trace += 'u'; });
  // Added twice but called once a second, hence 2 ticks in 2 s.
  timer.AddCallback(TimerCallbackType::UI, tick);
  // Added after the UI callbacks and still called before them. Its failure drops the rest of the
  // data channel, so x never shows, but the UI channel still runs.
  timer.AddCallback(TimerCallbackType::Data, [this](DateTime) {
    Trace += 'd';
    throw std::runtime_error("ends its channel");
  });
  timer.AddCallback(TimerCallbackType::Data, [this](DateTime) { Trace += 'x'; });
  Frames(4);
  EXPECT_EQ(Trace, "dudu");
  EXPECT_EQ(clockwork.Ticks, 2);
  EXPECT_EQ(leaving.Ticks, 1);

  Engine::GameTime::SetScale(0);
  Frames(10);
  EXPECT_EQ(clockwork.Ticks, 2);
  // The callbacks point to locals, so the timer must not keep them.
  GrandTickTimer::Reset();
}

}  // namespace
}  // namespace Foundation
