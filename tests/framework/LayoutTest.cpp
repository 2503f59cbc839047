/*
 * Checks how a window's pixels become layout units and how objects are moved or sized to suit. The
 * design is 11.7 by 25.32 units, which is 1170 by 2532 pixels at 100 to the unit. The tests set a
 * pixel size, fit the layout, and compare positions with hand-calculated ones. The screen is
 * shared by the whole process, so the fixture puts the design's size back after each test.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/device/DeviceProfile.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "framework/layout/AutoLayout.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {
namespace {

class LayoutTest : public testing::Test {
 protected:
  void TearDown() override { Fit(1170, 2532); }
  static void Fit(int width, int height) {
    Engine::Screen::Instance().SetPixelSize(width, height);
    LayoutControl::Fit();
  }
};

TEST_F(LayoutTest, TheDesignsWidthFillsEveryUprightScreen) {
  struct Case {
    int Width, Height;
    float VisibleWidth, VisibleHeight;
    bool IsShort;
  };
  // Upright windows keep the width of 11.7, and the height follows the pixels: 11.7 * 2340 / 1080
  // = 25.35. The wide one is 19.5 high instead, and twice that in width.
  for (const Case& c : {Case{1080, 2340, 11.7f, 25.35f, false},
                        {1080, 1920, 11.7f, 20.8f, true},
                        {1536, 2048, 11.7f, 15.6f, true},
                        {2000, 1000, 39, 19.5f, true}}) {
    Fit(c.Width, c.Height);
    EXPECT_NEAR(LayoutControl::GetScreenSize().X, c.VisibleWidth, 0.001f);
    EXPECT_NEAR(LayoutControl::GetScreenSize().Y, c.VisibleHeight, 0.001f);
    EXPECT_EQ(LayoutControl::IsShortScreen(), c.IsShort);
    // The design's full height maps to the visible height, whatever that is.
    EXPECT_NEAR(LayoutControl::GetLayoutY(25.32f), c.VisibleHeight, 0.001f);
  }
}

TEST_F(LayoutTest, ObjectsKeepTheirDistanceFromAnEdge) {
  Fit(1170, 3000);  // 30 units high
  struct Case {
    bool Top, Bottom, Centre;
    float Y, Wanted;
  };
  // The screen's half height is 15 and the design's 12.66, so an edge lies 2.34 further out: 10
  // becomes 12.34 at the top. Without a flag the position is stretched, 10 * 30 / 25.32 = 11.848.
  // With all three flags the top wins.
  for (const Case& c : {Case{true, false, false, 10, 12.34f},
                        {false, true, false, -10, -12.34f},
                        {false, false, true, 10, 10},
                        {false, false, false, 10, 11.848f},
                        {true, true, true, 10, 12.34f}}) {
    Engine::Node* node = Engine::Node::Create("bar");
    // Inactive until the flags are set, so the component does not start with its defaults.
    node->SetActive(false);
    node->SetLocalPosition({3, c.Y});
    auto* layout = node->AddComponent<AutoLayout>();
    layout->IsFixedTop = c.Top;
    layout->IsFixedBottom = c.Bottom;
    layout->IsFixedCenter = c.Centre;
    node->SetActive(true);
    // Activation alone does not move the node; the first frame does.
    EXPECT_EQ(node->LocalPosition().Y, c.Y);
    EXPECT_NEAR(layout->GetAdjustedPosition().Y, c.Wanted, 0.001f);
    Engine::FrameLoop::Instance().Step(0);
    EXPECT_EQ(node->LocalPosition(), layout->GetAdjustedPosition());
    node->DestroyNow();
  }
}

TEST_F(LayoutTest, ASceneFitsTheWindowAsItIsNow) {
  Fit(1170, 3000);
  Engine::Node* camera = Engine::Node::Create("camera");
  camera->AddComponent<LayoutControl>();
  Engine::Node* node = Engine::Node::Create("bar");
  node->SetLocalPosition({3, -10});
  node->AddComponent<AutoLayout>()->IsFixedBottom = true;
  Engine::FrameLoop::Instance().Step(0);
  // Fit is not called here. The LayoutControl on the camera has to notice the new size in the next
  // frame. The lower edge is now 7.8 below the centre instead of 12.66, so -10 becomes -5.14.
  Engine::Screen::Instance().SetPixelSize(1536, 2048);  // 15.6 units high
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_NEAR(node->LocalPosition().Y, -5.14f, 0.001f);
  node->SetActive(false);
  Fit(1170, 3000);
  // A node that has already run is placed anew as soon as it is activated, without a frame.
  node->SetActive(true);
  EXPECT_NEAR(node->LocalPosition().Y, -12.34f, 0.001f);
  node->DestroyNow();
  camera->DestroyNow();
}

TEST_F(LayoutTest, AWideWindowKeepsThePartOfThePictureThatCounts) {
  Fit(2000, 1000);  // 39 units wide, 19.5 high
  for (const bool isOnPage : {false, true}) {
    Engine::Node* node = Engine::Node::Create("background");
    node->SetActive(false);
    auto* view = node->AddComponent<Engine::SpriteView>();
    view->SetSprite(std::make_shared<Engine::Sprite>(Engine::Sprite{"bay", nullptr, 0, 0, 100, 200, {}, {}, {}}));
    auto* layout = node->AddComponent<AutoLayout>();
    layout->AspectType = ViewAspectType::AspectFill;
    layout->Focus = 1;
    layout->IsOnPage = isOnPage;
    node->SetActive(true);
    // The picture is twice as high as wide. At 39 wide it is 78 high and its centre goes to (78 -
    // 19.5) / 2 = 29.25; on a page it is 11.7 wide, 23.4 high, and the centre goes to 1.95.
    const float width = isOnPage ? 11.7f : 39;
    EXPECT_NEAR(view->Size().X, width, 0.001f);
    EXPECT_NEAR(layout->GetAdjustedPosition().Y, (width * 2 - 19.5f) / 2,
                0.001f);  // its lower edge lies on the screen's
    node->DestroyNow();
  }
}

TEST_F(LayoutTest, InsetsComeFromTheDevice) {
  Engine::DeviceProfile device;
  device.SafeAreaTop = 100;
  Engine::DeviceProfile::SetCurrent(device);
  EXPECT_EQ(LayoutControl::GetSafeArea().Top(), 0);
  EXPECT_EQ(LayoutControl::GetSafeArea().Bottom(), 1);
  // The profile is shared by the process, so it must not outlast the test.
  Engine::DeviceProfile::Reset();
}

}  // namespace
}  // namespace Framework
