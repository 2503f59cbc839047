/*
 * Plays taps, presses and box moves on a test canvas and checks which control answers, how a
 * pressed one shrinks and recovers, and when one reports leaving the screen. Buttons append their
 * node's name to a list shared by the fixture, so accepted clicks can be read in order. Time is
 * moved by hand, through the clock's milliseconds or by stepping frames, and several checks depend
 * on how much passes between inputs.
 */
#include <gmock/gmock.h>

#include "CanvasStage.h"
#include "engine/draw/SpriteView.h"
#include "uikit/input/MgrInput.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/screen/ScreenRectBehaviour.h"

namespace UiKit {
namespace {

using Engine::Node;
using Engine::Vec2;
using testing::ElementsAre;

class TouchTest : public CanvasStage {
 protected:
  Node* AddButton(const char* name, Vec2 at) {
    Node* node = AddBox(name, Root, at, {200, 100})->Owner();
    node->AddComponent<Engine::BoxArea>();
    MgrInput::Get(node)->onClick = [this](Node* clicked) { Clicks.push_back(clicked->Name()); };
    return node;
  }

  std::vector<std::string> Clicks;
};

TEST_F(TouchTest, OfTapsWithinATenthOfASecondOnlyTheFirstCounts) {
  AddButton("A", {0, 200});
  AddButton("B", {0, -200});
  Tap({0, 200});
  // B is another button, yet its tap is dropped, so the limit is shared by the controls and not
  // kept for each.
  Tap({0, -200});
  EXPECT_THAT(Clicks, ElementsAre("A"));
  Clock.Milliseconds += 100;
  Tap({0, -200});
  EXPECT_THAT(Clicks, ElementsAre("A", "B"));

  // What was tapped during a standstill was meant for what lay there before.
  Clock.Milliseconds += 1000;
  Press({0, 200});
  Engine::Input::Instance().Release(Pixel({0, 200}));
  // The clock has just moved a whole second, so the tap limit cannot be what drops this click. It
  // is the long frame: 0.15 s swallows it, while 0.1 s below does not.
  Step(0.15);
  EXPECT_EQ(Clicks.size(), 2u);
  Press({0, 200});
  Engine::Input::Instance().Release(Pixel({0, 200}));
  Step(0.1);
  EXPECT_EQ(Clicks.size(), 3u);
}

TEST_F(TouchTest, AControlIsLiftedAboveACoverAndPutBack) {
  Node* button = AddButton("A", {0, 0});
  Node* cover = AddBox("Cover", Root, {0, 0}, {1080, 1920})->Owner();
  cover->AddComponent<Engine::BoxArea>();
  cover->AddComponent<Engine::SortingGroup>()->SetOrder(80);
  auto* hub = MgrInput::Get(button);
  const auto top = [&] { return Engine::Input::HitTest(Pixel({0, 0})); };
  EXPECT_EQ(top(), cover);
  hub->OverrideUIOrderIndex(true, false);
  EXPECT_EQ(top(), button);
  // With the second flag the button has order 83, above the cover's 80, and still the cover takes
  // the hit: lifted, but out of reach of touches.
  hub->OverrideUIOrderIndex(true, true);
  EXPECT_EQ(top(), cover);
  EXPECT_EQ(button->Get<Engine::SortingGroup>()->Order(), 83);
  hub->OverrideUIOrderIndex(false, false);
  EXPECT_EQ(button->Get<Engine::SortingGroup>(), nullptr);
  cover->SetActive(false);
  EXPECT_EQ(top(), button);
}

TEST_F(TouchTest, APressedControlShrinksWithItsNodesAndComesBack) {
  Node* button = AddButton("A", {0, 0});
  button->Get<Engine::CanvasBox>()->SetPivot({0, 0});
  Node* shine = AddBox("Shine", Root, {0, 300}, {50, 50})->Owner();
  shine->SetLocalScale(2);
  auto* zoom = button->AddComponent<TodayTouchZoom>();
  zoom->Init(0.9f, 0.1f, false, false, {{shine, true}});
  Step();
  const auto corners = button->Get<Engine::CanvasBox>()->WorldCorners();
  const auto isAtRest = [&] {
    return button->LocalScale() == Vec2{1, 1} && shine->LocalScale() == Vec2{2, 2} &&
           Vec2::Distance(button->Get<Engine::CanvasBox>()->WorldCorners()[0], corners[0]) < 1e-4f;
  };
  // The factor applies to the scale each node has at rest: 1 becomes 0.9 and the shine's 2 becomes
  // 1.8.
  const auto isPressed = [&] {
    return std::abs(button->LocalScale().X - 0.9f) < 1e-4f && std::abs(shine->LocalScale().X - 1.8f) < 1e-4f;
  };

  Press({50, 50});
  StepFor(0.2);
  EXPECT_TRUE(isPressed());
  Release({50, 50});
  StepFor(0.2);
  EXPECT_TRUE(isAtRest());
  EXPECT_EQ(button->Get<Engine::CanvasBox>()->Pivot(), Vec2(0, 0));

  // Whatever interrupts the press.
  const std::pair<const char*, std::function<void(bool)>> interruptions[] = {
      {"component", [&](bool isOn) { zoom->SetEnabled(isOn); }}, {"node", [&](bool isOn) { button->SetActive(isOn); }}};
  for (const auto& [name, set] : interruptions) {
    Press({50, 50});
    StepFor(0.08);
    set(false);
    // The finger is still down, so the control must get back to rest without a release. The late
    // release after switching on again must not disturb it either.
    StepFor(0.3);
    EXPECT_TRUE(isAtRest()) << name;
    set(true);
    Release({50, 50});
    StepFor(0.3);
    EXPECT_TRUE(isAtRest()) << name;
  }

  // A click's animation ends by itself.
  zoom->ClickZoom();
  zoom->SetEnabled(false);
  StepFor(0.1);
  EXPECT_FALSE(isAtRest());
  StepFor(0.3);
  EXPECT_TRUE(isAtRest());
}

class Watched : public ScreenRectBehaviour {
 public:
  std::vector<bool> Changes;

 protected:
  void OnScreenVisibleChange(bool inScreen) override { Changes.push_back(inScreen); }
  Vec2 GetScreenExtendOffset() override { return {0, 0}; }
};

TEST_F(TouchTest, ControlsTellWhenTheyLeaveTheScreen) {
  for (const Vec2 size : {Vec2{1170, 2532}, Vec2{1080, 1920}, Vec2{1536, 2048}, Vec2{540, 960}}) {
    ResizeScreen(static_cast<int>(size.X), static_cast<int>(size.Y));
    Root->Get<Engine::ScreenBox>()->Fit();
    const Vec2 canvas = _Global::CanvasSize();
    EXPECT_NEAR(canvas.X / canvas.Y, size.X / size.Y, 1e-4f);
    // The canvas covers at least 1080 by 1920 with one side exact: a 1536 by 2048 screen gives
    // 1440 by 1920.
    EXPECT_NEAR(std::min(canvas.X / 1080, canvas.Y / 1920), 1, 1e-4f);

    auto* box = AddBox("Watched", Root, {0, 0}, {100, 100});
    auto* watched = box->Owner()->AddComponent<Watched>();
    Step();
    EXPECT_TRUE(watched->InScreen());
    for (const Vec2 way : {Vec2{1, 0}, Vec2{-1, 0}, Vec2{0, 1}, Vec2{0, -1}}) {
      watched->Changes.clear();
      // Half the box is 50, so here it just touches the screen's edge. On a canvas 1080 wide that
      // is x = 590: at 580 a strip is still inside, at 600 nothing is.
      const Vec2 edge = way * (canvas / 2 + Vec2{50, 50});
      box->SetAnchoredPosition(edge - way * 10);
      Step();
      EXPECT_THAT(watched->Changes, ElementsAre());
      box->SetAnchoredPosition(edge + way * 10);
      // Two frames outside may record only one false, since staying out is no change.
      Step();
      Step();
      box->SetAnchoredPosition({0, 0});
      Step();
      EXPECT_THAT(watched->Changes, ElementsAre(false, true));
    }
    box->Owner()->DestroyNow();
  }
  ResizeScreen(1080, 1920);
}

}  // namespace
}  // namespace UiKit
