/*
 * Checks easings, curves, routes, tweens and sequences against values worked out by hand. Time
 * moves through Step, which advances the shared FrameLoop by a given number of seconds, so no test
 * waits for real time. A tween or sequence needs no explicit start: once made, it runs with the
 * following steps and writes into a Dial, whose value the test then reads. Since the tests share
 * one loop, whatever is still running in it would also be moved by the steps of a later test.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/motion/Route.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/Tween.h"

namespace Engine {
namespace {

struct Dial : Tracked {
  float Value = 0;
  float Get() const { return Value; }
  void Set(float value) { Value = value; }

  // Linear easing keeps the expected values plain: half the time is half the way.
  Tween To(float end, float seconds) {
    return Tween::Of(*this, &Dial::Get, &Dial::Set, end, seconds).Ease(Ease::Linear);
  }
};

void Step(double seconds) { FrameLoop::Instance().Step(seconds); }

TEST(Ease, EveryOneLeadsFrom0To1AndHasAName) {
  ASSERT_EQ(NamesOf(Ease()).Count(), 31u);
  for (const auto& [name, ease] : NamesOf(Ease())) {
    EXPECT_EQ(Eased(ease, 0), 0) << name;
    EXPECT_EQ(Eased(ease, 1), 1) << name;
    // The ends must be hit exactly. The samples close to them and on both sides of the middle
    // catch an ease that jumps there.
    EXPECT_NEAR(Eased(ease, 0.001f), 0, 0.05f) << name;
    EXPECT_NEAR(Eased(ease, 0.999f), 1, 0.05f) << name;
    EXPECT_NEAR(Eased(ease, 0.4999f), Eased(ease, 0.5001f), 0.03f) << name;
  }
  // 1 - (1 - 0.5)² is 0.75. OutBack shoots past its end before it settles, hence a value above 1.
  EXPECT_FLOAT_EQ(Eased(Ease::OutQuad, 0.5f), 0.75f);
  EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1);
}

TEST(Curve, GoesThroughItsKeysSmoothly) {
  const auto curve = Curve::FromValue(Value::List{Value::List{0, 0}, Value::List{0.5, 1.2, 0}, Value::List{1, 1}});
  ASSERT_TRUE(curve);
  EXPECT_FLOAT_EQ(curve->At(-1), 0);
  EXPECT_FLOAT_EQ(curve->At(0.5f), 1.2f);
  // Both neighbours lie below 1.2, so the curve peaks at the middle key and does not swing beyond
  // it.
  EXPECT_LT(curve->At(0.45f), 1.2f);
  EXPECT_LT(curve->At(0.55f), 1.2f);
  EXPECT_FLOAT_EQ(curve->At(2), 1);
  EXPECT_FALSE(Curve::FromValue(Value::List{Value::List{0}}));
}

TEST(Route, RunsAtConstantSpeedOverUnequalStretches) {
  // The stretches are 3, 0 and 1 long, 4 in all: 0.5 is 2 units along and 0.75 reaches the corner.
  // The doubled point gives a stretch without length or direction. At 1.25 the route goes on for 1
  // unit past its end, straight ahead.
  const Route route({{0, 0}, {3, 0}, {3, 0}, {3, 1}});
  EXPECT_EQ(route.At(0.5f), Vec2(2, 0));
  EXPECT_EQ(route.At(0.75f), Vec2(3, 0));
  EXPECT_EQ(route.At(1), Vec2(3, 1));
  EXPECT_EQ(route.At(1.25f), Vec2(3, 2));
}

TEST(Tween, ReadsItsStartAfterTheDelayAtEveryPlay) {
  Dial dial;
  int completions = 0;
  Tween tween = dial.To(10, 1).Delay(0.5f).OnComplete([&] { ++completions; });
  Step(0.25);
  // Changed while the delay still runs. The start is read when the delay ends, so halfway gives 4
  // + (10 - 4) / 2 = 7.
  dial.Value = 4;
  Step(0.25);
  EXPECT_FLOAT_EQ(dial.Value, 4);
  Step(0.5);
  EXPECT_FLOAT_EQ(dial.Value, 7);
  Step(5);
  EXPECT_EQ(dial.Value, 10);
  EXPECT_EQ(completions, 1);

  dial.Value = 0;
  tween.Restart();
  // Restart repeats the delay too: half of this second is waiting, the other half leads from 0 to
  // 5.
  Step(1);
  EXPECT_FLOAT_EQ(dial.Value, 5);
  Step(0.5);
  Step(1);
  EXPECT_EQ(completions, 2);
}

TEST(Tween, StartedWithinASlowFrameBeginsAtItsStart) {
  Dial dial;
  const Action start = [&] { dial.To(10, 1); };
  FrameLoop::Instance().At(FramePhase::Update).Add(start);
  // The tween is made in the middle of a frame of 3 seconds. Were that frame counted, it would be
  // over at once.
  Step(3);
  FrameLoop::Instance().At(FramePhase::Update).Remove(start);
  EXPECT_EQ(dial.Value, 0);
  Step(0.5);
  EXPECT_FLOAT_EQ(dial.Value, 5);
}

TEST(Tween, CompletionMayRestartItKillOthersAndDestroyTheTarget) {
  auto dial = std::make_unique<Dial>();
  Dial other;
  int completions = 0;
  Tween neighbour;
  Tween tween = dial->To(1, 0.1f);
  tween.OnComplete([&] {
    neighbour.Kill();
    if (++completions == 1) {
      tween.Restart();
    } else {
      dial.reset();
    }
  });
  // Assigned before the first step, since the callback above reaches it by reference. Its target
  // must still be 0 at the end, so the kill has to come before the neighbour moves at all.
  neighbour = other.To(1, 0.2f).OnComplete([&] { ADD_FAILURE() << "killed tweens report nothing"; });
  for (int i = 0; i < 5; ++i) Step(0.1);
  EXPECT_EQ(completions, 2);
  EXPECT_EQ(other.Value, 0);
}

TEST(Tween, EndsSilentlyWithItsTargetItsOwnerOrByKillAll) {
  auto gone = std::make_unique<Dial>();
  auto owner = std::make_unique<Dial>();
  Dial stays;
  const Action never = [] { ADD_FAILURE(); };
  gone->To(1, 0.2f).OnComplete(never);
  stays.To(1, 0.2f).Owner(*owner).OnComplete(never);
  Dial killed;
  killed.To(1, 0.2f).OnComplete(never);
  // A second tween of the same target, this one inside a sequence: KillAll must end both, and the
  // sequence must not report completion either.
  Sequence().Interval(0.05f).Append(killed.To(3, 0.1f)).OnComplete(never);
  Step(0.1);
  gone.reset();
  owner.reset();
  Tween::KillAll(killed);
  const float reached = killed.Value;
  Step(1);
  EXPECT_EQ(killed.Value, reached);
}

TEST(Tween, PausesAndLoops) {
  struct Case {
    LoopKind Kind;
    float AtQuarter, InSecondLoop, AtEnd;
  };
  // At 1.25 seconds the second loop is a quarter done: 1 again, 4 - 1 = 3 on the way back, or 4 +
  // 1 = 5 on top. The 9 paused seconds count for nothing.
  for (const Case& c : {Case{LoopKind::Restart, 1, 1, 4}, {LoopKind::Yoyo, 1, 3, 0}, {LoopKind::Add, 1, 5, 8}}) {
    Dial dial;
    int completions = 0;
    Tween tween = dial.To(4, 1).Loops(2, c.Kind).OnComplete([&] { ++completions; });
    Step(0.25);
    EXPECT_FLOAT_EQ(dial.Value, c.AtQuarter);
    tween.Pause();
    Step(9);
    EXPECT_FLOAT_EQ(dial.Value, c.AtQuarter);
    tween.Resume();
    Step(1);
    EXPECT_FLOAT_EQ(dial.Value, c.InSecondLoop);
    Step(0.75);
    EXPECT_FLOAT_EQ(dial.Value, c.AtEnd);
    EXPECT_EQ(completions, 1);
  }
}

TEST(Sequence, RunsItsPartsInOrderWhateverTheFrameLength) {
  for (const double frame : {0.05, 0.3, 10.0}) {
    Dial a, b;
    std::string heard;
    Sequence()
        .Append(a.To(1, 0.2f))
        .Join(b.To(5, 0.1f).OnComplete([&] { heard += "b"; }))
        .Call([&] { heard += a.Value == 1 ? "1" : "x"; })
        .Interval(0.1f)
        .Append(a.To(3, 0.1f))
        .InsertCall(0.05f, [&] { heard += "-"; })
        .OnComplete([&] { heard += a.Value == 3 ? "!" : "x"; });
    for (double t = 0; t < 0.6; t += frame) Step(frame);
    std::sort(heard.begin(), heard.begin() + 2);  // within one frame the tween that began first ends first
    EXPECT_EQ(heard, "-b1!") << frame;
  }
}

TEST(Sequence, LoopsFromTheSameStartOrBackAgain) {
  for (const LoopKind kind : {LoopKind::Restart, LoopKind::Yoyo}) {
    Dial dial;
    dial.Value = 2;
    int calls = 0;
    Sequence sequence;
    sequence.Append(dial.To(4, 1)).Call([&] { ++calls; }).Append(dial.To(0, 1));
    sequence.Loops(TweenRun::Endless, kind);
    // One loop takes 2 seconds: 2 to 4, the call, then 4 to 0. At 2.5 seconds Restart is at 0.5
    // again, which gives 3, while Yoyo has come back to 1.5, which gives 2. At 3.5 they swap. The
    // call counts on the way back as well.
    Step(1.5);
    EXPECT_FLOAT_EQ(dial.Value, 2);
    Step(1);
    EXPECT_FLOAT_EQ(dial.Value, kind == LoopKind::Restart ? 3 : 2);
    Step(1);
    EXPECT_FLOAT_EQ(dial.Value, kind == LoopKind::Restart ? 2 : 3);
    EXPECT_EQ(calls, 2);
    sequence.Kill();
  }
}

TEST(Sequence, EndsWhenAPartToComeHasLostItsTarget) {
  Dial stays;
  auto gone = std::make_unique<Dial>();
  Sequence().Append(stays.To(1, 0.1f)).Append(gone->To(1, 0.1f)).Call([] { ADD_FAILURE(); });
  Step(0.05);
  gone.reset();
  // The living target stays at 0.5 too: the sequence ends as a whole instead of finishing the part
  // it was in.
  Step(1);
  EXPECT_FLOAT_EQ(stays.Value, 0.5f);
}

}  // namespace
}  // namespace Engine
