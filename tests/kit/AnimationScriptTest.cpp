/*
 * Plays groups of animation steps on a hand-driven clock and compares a written trace of when
 * steps begin and groups end. Note makes the steps, Group arranges them, Play starts the coroutine
 * and Pass runs the frames that carry it on. The callbacks read the time that Pass moves, so
 * moments can be checked to the tenth.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/AnimationScriptCreator.h"
#include "kit/animation/AnimationScriptGroup.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "kit/animation/StageNumber.h"

namespace App {
namespace {

using Engine::Node;

class AnimationScriptTest : public testing::Test {
 protected:
  // The steps' callbacks hold this fixture, so their node goes at once, while the trace they write
  // to still exists.
  ~AnimationScriptTest() override { _screen->DestroyNow(); }

  // A step that notes its moment, as "b0.5 ", and then takes `seconds`.
  AnimationScriptBase* Note(char name, float seconds = 0) {
    Node* node = _screen->AddChild(std::string(1, name));
    auto* step = node->AddComponent<AnimationScriptWait>();
    step->timeOut = seconds;
    step->Started = [this, name] { _trace += name + Engine::Invariant::ToFixed(_now, 1) + " "; };
    return step;
  }

  void Play(AnimationScriptBase* root) { Foundation::CoroutineUtil::StartCoroutine(root->Play()); }

  // The time moves before the frame runs, so what starts in the first frame is noted as 0.1. The
  // limit of 0.001 swallows the rounding of repeated subtraction, which could otherwise add a
  // frame.
  void Pass(float seconds) {
    for (float left = seconds; left > 0.001f; left -= 0.1f) {
      _now += 0.1f;
      Engine::FrameLoop::Instance().Step(0.1);
    }
  }

  AnimationScriptGroup* Group(AsgPlayType type, float nextDelay, AnimationScriptGroupBuilder::Steps steps) {
    AnimationScriptGroupBuilder builder(*_screen);
    return (type == AsgPlayType::Serial ? builder.Sequence(steps) : builder.Concurrence(steps))
        .SetNextDelay(nextDelay)
        .OnEnd([this] { _trace += "end" + Engine::Invariant::ToFixed(_now, 1); })
        .BuildComplete();
  }

  Node* _screen = Node::Create("Screen");
  std::string _trace;
  float _now = 0;
};

TEST_F(AnimationScriptTest, SerialStepsPauseAfterEachEnd) {
  Play(Group(AsgPlayType::Serial, 0.5f, {Note('a', 0.2f), nullptr, Note('b', 0.2f)}));
  Pass(3);
  // From a to b pass 1.3 seconds: a's 0.2, two pauses of 0.5 and a frame. So the null entry is
  // skipped but still costs a pause, and none follows the last step.
  EXPECT_EQ(_trace, "a0.1 b1.4 end1.7");
}

TEST_F(AnimationScriptTest, ParallelStepsStartInTurnAndTheLastEndCounts) {
  Play(Group(AsgPlayType::Parallel, 0.2f, {Note('a', 1), Note('b', 0.1f)}));
  Pass(2);
  EXPECT_EQ(_trace, "a0.1 b0.3 end1.2");
}

TEST_F(AnimationScriptTest, AStepEndsWhenItsObjectIsSwitchedOffOrDestroyed) {
  auto* off = Note('a', 60);
  auto* gone = Note('b', 60);
  Play(Group(AsgPlayType::Parallel, 0, {off, gone}));
  Pass(0.5f);
  off->Owner()->SetActive(false);
  EXPECT_EQ(_trace.find("end"), std::string::npos);
  gone->Owner()->Destroy();
  Pass(0.1f);
  EXPECT_NE(_trace.find("end"), std::string::npos);
}

TEST_F(AnimationScriptTest, SkippingContinuingAndKilling) {
  // A time of -1 keeps a step running until it is told to end, so b and c begin through Skip and
  // Continue alone.
  auto* group = Group(AsgPlayType::Serial, 0, {Note('a', -1), Note('b', -1), Note('c', -1)});
  Play(group);
  Pass(1);
  group->Skip();
  Pass(1);
  group->Continue();
  Pass(1);
  EXPECT_EQ(_trace, "a0.1 b1.1 c2.1 ");
  group->Kill();
  EXPECT_EQ(_trace, "a0.1 b1.1 c2.1 end3.0");
}

TEST_F(AnimationScriptTest, AKilledGroupStartsNothingMore) {
  auto* delayed = Group(AsgPlayType::Serial, 0, {Note('a')});
  delayed->delay = 0.5f;
  delayed->isNeedDestroy = false;
  auto* parallel = Group(AsgPlayType::Parallel, 0.5f, {Note('b', 1), Note('c', 1)});
  parallel->isNeedDestroy = false;
  Play(delayed);
  Play(parallel);
  Pass(0.2f);
  delayed->Kill();
  parallel->Kill();
  Pass(1);
  // Killed at 0.2, the first group is still in its delay of 0.5, and c is not due before 0.6.
  EXPECT_EQ(_trace, "b0.1 end0.2end0.2");
}

TEST_F(AnimationScriptTest, AGroupPlacedOnAScreenPlaysAgain) {
  AnimationScriptGroup* group = _screen->AddComponent<AnimationScriptGroup>();
  group->asList = {Note('a', 0.1f), Note('b', 0.1f)};
  for (int i = 0; i < 2; ++i) {
    Play(group);
    Pass(1);
    EXPECT_TRUE(group->IsCompleted());
  }
  EXPECT_EQ(_trace, "a0.1 b0.4 a1.1 b1.4 ");
}

TEST_F(AnimationScriptTest, ProgressCountsItsShareOfTheTimeAndReportsNonsense) {
  auto* progress = _screen->AddComponent<AnimationScriptProgress>();
  progress->wholeDuration = 2;
  // The goal of 120 is held to 100, so the way is 70 of 100 and takes 0.7 of 2 seconds, 1.4.
  progress->SetProgressInfo(30, 120, 100);
  EXPECT_FLOAT_EQ(progress->Duration(), 1.4f);
  Play(progress);
  Pass(0.8f);
  EXPECT_GT(progress->NowProgress(), 50);
  EXPECT_LT(progress->NowProgress(), 80);
  Pass(1);
  EXPECT_EQ(progress->NowProgress(), 100);
  progress->SetProgressInfo(50, 50, 100);
  Play(progress);
  Pass(0.1f);
  EXPECT_TRUE(progress->IsCompleted());
}

TEST(StageNumber, StepsToItsEnd) {
  StageNumber number(100, 200, 3);
  // Thirds of 100 are cut to 133 and 166, yet the last stage is exactly 200, not the 199 that
  // adding 33 three times would give.
  EXPECT_EQ(number.GetNextStateNum(), 133);
  EXPECT_EQ(number.GetNextStateNum(), 166);
  EXPECT_EQ(number.GetNextStateNum(), 200);
  EXPECT_EQ(number.GetNextStateNum(), 200);
}

}  // namespace
}  // namespace App
