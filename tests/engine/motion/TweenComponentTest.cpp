/*
 * Runs tweens of each tested kind on one node and checks the values on the way, the replaying, the
 * groups and the automatic start. Add makes a tween that runs evenly for one second, so half a
 * second gives the middle between start and end. A tween starts from what the node has at that
 * time, unless From is set. Tests set the remaining fields before Play and move time on with Step.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

void Step(double seconds) { FrameLoop::Instance().Step(seconds); }

class TweenComponentTest : public testing::Test {
 protected:
  void SetUp() override { Object = Node::Create("tile"); }
  void TearDown() override { Object->DestroyNow(); }

  TweenComponent* Add(TweenKind kind, Value end) {
    auto* tween = Object->AddComponent<TweenComponent>();
    tween->Kind = kind;
    tween->End = std::move(end);
    tween->Duration = 1;
    tween->Ease = Ease::Linear;
    return tween;
  }

  Node* Object;
};

TEST_F(TweenComponentTest, ChangesWhatItsKindSays) {
  auto* picture = Object->AddComponent<SpriteView>();
  picture->SetColor({0, 0, 0, 1});
  picture->SetSize({1, 1});
  struct Case {
    TweenKind Kind;
    Value End;
    std::function<float()> Read;
    float Half;
  };
  // The cases share one node, and each starts where those before it ended. MoveY begins at the 2
  // that Move left, so halfway to 4 it is at 3; ScaleX begins at the 3 of Scale and passes 4.
  for (const Case& c : std::initializer_list<Case>{
           {TweenKind::Move, Value::List{4, 2}, [&] { return Object->LocalPosition().X; }, 2},
           {TweenKind::MoveY, 4, [&] { return Object->LocalPosition().Y; }, 3},
           {TweenKind::MoveWorld, Value::List{0, 0}, [&] { return Object->WorldPosition().X; }, 2},
           {TweenKind::Scale, 3, [&] { return Object->LocalScale().Y; }, 2},
           {TweenKind::ScaleX, 5, [&] { return Object->LocalScale().X; }, 4},
           {TweenKind::Rotate, 720, [&] { return Object->LocalRotation(); }, 360},
           {TweenKind::Fade, 0, [&] { return picture->Alpha(); }, 0.5f},
           {TweenKind::Tint, "#ff0000", [&] { return picture->GetColor().R; }, 0.5f},
           {TweenKind::Resize, Value::List{3, 1}, [&] { return picture->Size().X; }, 2}}) {
    auto* tween = Add(c.Kind, c.End);
    tween->Play();
    Step(0.5);
    EXPECT_FLOAT_EQ(c.Read(), c.Half) << static_cast<int>(c.Kind);
    Step(0.5);
    EXPECT_FALSE(tween->IsPlaying());
  }
  auto* group = Object->AddComponent<GroupAlpha>();
  // The node has both a picture and a group by now, and the fade goes to the group.
  Add(TweenKind::Fade, 0)->Play();
  Step(1);
  EXPECT_EQ(group->Alpha(), 0);
}

TEST_F(TweenComponentTest, PlaysWithPresentOrFormerSettings) {
  auto* tween = Add(TweenKind::MoveX, 2);
  // Otherwise the tween would not be there to play again after its first end.
  tween->IsDiscardedAtEnd = false;
  int ends = 0;
  tween->Completed.Add([&] { ++ends; });
  // There are no former settings yet, so this first run takes the present ones and keeps them.
  tween->Play(false);
  Step(1);
  tween->SetEnd(10.0f);
  tween->Delay = 1;
  Object->SetLocalPosition({0, 0});
  // Uses the settings of the first run: end 2 and no delay, although both have been changed since.
  tween->Play(false);
  Step(1);
  EXPECT_EQ(Object->LocalPosition().X, 2);
  // Takes the present settings: one second of delay, then from 2 to 10, which gives 6 after half a
  // second.
  tween->Play();
  Step(1);
  EXPECT_EQ(Object->LocalPosition().X, 2);
  Step(0.5);
  EXPECT_EQ(Object->LocalPosition().X, 6);
  tween->Play();  // drops the one under way, delay included
  Step(1);
  EXPECT_EQ(Object->LocalPosition().X, 6);
  Step(0.5);
  // Holds the tween at 8, halfway from 6 to 10, so that Resume can bring it to its end.
  tween->Stop(false);
  Step(3);
  EXPECT_EQ(Object->LocalPosition().X, 8);
  tween->Resume();
  Step(0.5);
  EXPECT_EQ(ends, 3);
  tween->Play();
  tween->Stop();
  Step(3);
  // The third end is that of the resumed run; tweens dropped by Play or Stop report none.
  EXPECT_EQ(ends, 3);
}

TEST_F(TweenComponentTest, PlaysItsGroupTogether) {
  Add(TweenKind::MoveX, 2)->Group = "show";
  Add(TweenKind::MoveY, 2)->Group = "show";
  Add(TweenKind::Rotate, 90)->Group = "hide";
  TweenComponent::PlayGroup(*Object, "show");
  Step(1);
  EXPECT_EQ(Object->LocalPosition(), Vec2(2, 2));
  EXPECT_EQ(Object->LocalRotation(), 0);
}

TEST_F(TweenComponentTest, GoesOnWhileHiddenAndStartsWhenAskedTo) {
  auto* tween = Add(TweenKind::MoveX, 2);
  tween->IsAutomatic = true;
  tween->From = 1;
  // IsAutomatic was set when the node was already active, so it is switched off and on to start
  // the tween. The value of From is there at once, before any step.
  Object->SetActive(false);
  Object->SetActive(true);
  EXPECT_EQ(Object->LocalPosition().X, 1);
  Object->SetActive(false);
  Step(1);
  EXPECT_EQ(Object->LocalPosition().X, 2);
}

}  // namespace
}  // namespace Engine
