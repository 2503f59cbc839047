/*
 * Checks how a text is bent onto an arc and how its letters grow one after another, by measuring
 * the corners of the characters. The fixture puts a label and three steps on one node: one lets
 * the letters arise, one bends the line, and the third combines the two. Pass runs frames of 0.05
 * seconds, the same as the delay between letters, and Play notes the time of each end.
 */
#include <gtest/gtest.h>

#include <numbers>

#include "engine/base/FrameLoop.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/LineToArcHelper.h"
#include "kit/animation/TextSteps.h"

namespace App {
namespace {

using Engine::Vec2;

TEST(LineToArcTest, TheMiddleGoesToTheTopAndTheEndsAreAsFarAlongTheArcAsAlongTheLine) {
  for (const float length : {3.0f, 40.0f, 100.0f}) {  // the last goes around more than half the circle
    const Vec2 center{0, -20};
    const LineToArcHelper arc({-length / 2, 0}, {length / 2, 0}, center, {});
    const Vec2 middle = arc.MapLinePoint({0, 0});
    EXPECT_LT(middle.Length(), 0.001f) << length;
    for (const float side : {-1.0f, 1.0f}) {
      // An arc's angle is its length divided by the radius, here 20 and measured from the top: 50
      // along the line gives 2.5 radians.
      const float angle = side * length / 2 / 20;
      const Vec2 expected = center + Vec2{std::sin(angle), std::cos(angle)} * 20;
      EXPECT_LT(Vec2::Distance(arc.MapLinePoint({side * length / 2, 0}), expected), 0.001f) << length;
    }
  }
}

class TextStepsTest : public testing::Test {
 protected:
  TextStepsTest() {
    _label->SetText("ab cdefghi");
    _arise->textLabel = _curve->textLabel = _both->textLabel = _label;
    _arise->nextDelay = 0.05f;
    _arise->oneWordDuration = 0.3f;
    _both->ariseAni = _arise;
    _both->curveAni = _curve;
    _curve->radius = 15;
  }
  ~TextStepsTest() override { _node->DestroyNow(); }

  void Play(AnimationScriptBase* step) {
    step->Ended = [this] { _ends.push_back(_now); };
    step->PlayNow();
  }
  void Pass(float seconds) {
    for (float left = seconds; left > 0.001f; left -= 0.05f) {
      _now += 0.05f;
      Engine::FrameLoop::Instance().Step(0.05);
    }
  }
  float WidthOf(size_t letter) { return Vec2::Distance(Corner(letter, 0), Corner(letter, 1)); }
  Vec2 Corner(size_t letter, size_t corner) { return _label->Characters()[letter].Corners[corner]; }

  Engine::Node* _node = Engine::Node::Create("Title");
  Engine::TextView* _label = _node->AddComponent<Engine::TextView>();
  AnimationScriptTextArise* _arise = _node->AddComponent<AnimationScriptTextArise>();
  AnimationScriptTextCircleCurve* _curve = _node->AddComponent<AnimationScriptTextCircleCurve>();
  AnimationScriptTextCurveArise* _both = _node->AddComponent<AnimationScriptTextCurveArise>();
  std::vector<float> _ends;
  float _now = 0;
};

TEST_F(TextStepsTest, LettersGrowOneAfterAnotherAndStay) {
  // Measured before the first frame, after which the letters have no width until they are played.
  const float whole = WidthOf(4);
  Pass(0.1f);
  EXPECT_EQ(WidthOf(0), 0);
  Play(_arise);
  Pass(0.25f);
  EXPECT_GT(WidthOf(0), 0);
  // The fifth character begins after 0.2, so about 0.05 of its 0.3 seconds have passed, a sixth.
  // The tenth needs about 0.45 + 0.3 = 0.75, so the end is awaited between 0.75 and 0.95.
  EXPECT_LT(WidthOf(4), whole / 4);
  Pass(0.5f);
  EXPECT_TRUE(_ends.empty());
  Pass(0.2f);
  EXPECT_EQ(_ends.size(), 1u);
  EXPECT_FLOAT_EQ(WidthOf(4), whole);
}

TEST_F(TextStepsTest, TheyGrowOnTheirArcAndStandOnItWhenTheAnimationIsCutShort) {
  const float whole = WidthOf(9);
  Play(_both);
  Pass(0.2f);
  // At 0.2 the last letter has not begun; killing must still leave it at full width in its place.
  _both->Kill();
  Pass(0.1f);
  EXPECT_NEAR(WidthOf(9), whole, 0.0001f);
  EXPECT_GT(Corner(0, 1).Y, Corner(0, 0).Y) << "the first letter leans to the left";
  EXPECT_LT(Corner(9, 1).Y, Corner(9, 0).Y);
}

TEST_F(TextStepsTest, ATitleWithoutADurationIsThereAtOnce) {
  const float whole = WidthOf(9);
  _arise->nextDelay = _arise->oneWordDuration = 0;
  Play(_both);
  Pass(0.1f);
  EXPECT_EQ(_ends.size(), 1u);
  // A width that is not a number, as from 0 / 0, would fail here too.
  EXPECT_NEAR(WidthOf(9), whole, 0.0001f);
}

}  // namespace
}  // namespace App
