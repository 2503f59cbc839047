/*
 * Checks a paging view that goes round endlessly and also turns by itself. The fixture replaces
 * the clock with one it sets by hand and moves that and the frame loop together, because the
 * turning depends on both. Page changes are collected as digits in one string, which the tests
 * read and empty. Horizontal swipes stand for the user.
 */
#include <gtest/gtest.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/page/UiPageView.h"

namespace Framework {
namespace {

using Engine::Node;

class PageViewTest : public testing::Test {
 protected:
  void SetUp() override {
    const std::filesystem::path package = std::filesystem::path(testing::TempDir()) / "pages";
    Engine::ComponentTypes::Register<UiPageViewCell>("UiPageViewCell");
    Engine::Files::WriteSafely(package / "templates/Page.json", R"({"UiPageViewCell": {}})");
    Engine::Folders::SetPackage(package);
    Engine::Log::SetPrinting(false);
    // The clock points into this fixture, so TearDown has to take it away before the fixture is
    // gone.
    Engine::Clock::SetCurrent(&Time);

    Root = Node::Create("pages");
    Root->AddComponent<Engine::SpriteView>();
    Node* window = Root->AddChild("window");
    window->SetActive(false);
    Scroll = window->AddComponent<UiScrollView>();
    Scroll->ScrollRenderer = window->AddComponent<Engine::SpriteView>();
    Scroll->ScrollRenderer->SetSize({11.7f, 5});
    Scroll->ContentTransform = window->AddChild("content");
    Scroll->Vertical = false;
    Scroll->DontAutoLayout = true;
    window->SetActive(true);
    View = Root->AddComponent<UiPageView>();
    View->ScrollView = Scroll;
    View->OnPageChanged = [this](int page) { Heard += std::to_string(page); };
    View->Init(5, 2, 0);
  }
  void TearDown() override {
    // One test destroys the root itself; the reference is then empty. The steps after it give
    // leftover work its time while the test clock is still set.
    if (Root) Root->DestroyNow();
    Step(2);
    Engine::Clock::SetCurrent(nullptr);
    Engine::Log::SetPrinting(true);
  }

  void Show(int count) {
    UiPageView::Metas metas;
    for (int i = 0; i < count; ++i) metas.push_back(std::make_shared<UiPageViewMeta>("Page"));
    View->UpdateCells(metas);
  }
  void Step(double seconds) {
    // The small limit keeps a rounding rest from adding a further frame.
    for (double left = seconds; left > 0.001; left -= 0.1) {
      Time.Milliseconds += 100;
      Engine::FrameLoop::Instance().Step(0.1);
    }
  }
  // By a part of a page, to the left when it is positive.
  void Swipe(float pages) {
    Engine::PointerEvent event;
    Scroll->OnPointerBeginDrag(event);
    event.Screen.X = -pages * 11.7f * Engine::Screen::Instance().PixelsPerUnit();
    Scroll->OnPointerDrag(event);
    Scroll->OnPointerEndDrag(event);
    // Time enough for the page to settle, whether it turns or springs back.
    Step(0.6);
  }
  std::string Take() { return std::exchange(Heard, ""); }

  Engine::SetClock Time;
  Engine::Ref<Node> Root;
  UiScrollView* Scroll;
  UiPageView* View;
  std::string Heard;
};

TEST_F(PageViewTest, GoesRoundInBothDirections) {
  Show(3);
  // Three pages and one more at each end, so that a swipe past the last or first has something to
  // show.
  EXPECT_EQ(Scroll->GetContentTransform()->ChildCount(), 5);
  EXPECT_EQ(Take(), "0");
  Swipe(0.1f);
  EXPECT_EQ(Take(), "") << "a short one springs back";
  // To the right from page 0, which leads round to page 2.
  Swipe(-0.25f);
  EXPECT_EQ(Take(), "2");
  Swipe(0.8f);
  EXPECT_EQ(Take(), "0");
}

TEST_F(PageViewTest, TurnsByItself) {
  Show(3);
  Take();
  Step(16);
  EXPECT_EQ(Take().substr(0, 4), "1201");
  // An hour back: a turn that waited for the old time to come again would not happen within these
  // 5 seconds.
  Time.Milliseconds -= 3'600'000;
  Step(5);
  EXPECT_NE(Take(), "") << "the clock was set back";
  Root->SetActive(false);
  Step(0.6);  // a turn that has begun ends
  Take();
  Step(5);
  EXPECT_EQ(Take(), "") << "nobody sees it";
  Root->SetActive(true);
  Show(1);
  Take();
  // With a single page there is nowhere to go, by hand or by itself.
  EXPECT_FALSE(Scroll->EnableScroll);
  Step(5);
  EXPECT_EQ(Take(), "");
}

TEST_F(PageViewTest, KeepsItsPageAmongWiderOnes) {
  Show(3);
  Swipe(0.8f);
  Take();
  View->SetWidthOffset(20);
  const auto pages = Scroll->GetContentTransform()->Children();
  // Page 1 is the third child, since an extra page stands in front. It stays in the middle while
  // its neighbour moves to 11.7 + 20 = 31.7, and no change of page is reported.
  EXPECT_NEAR(pages[2]->WorldPosition().X, 0, 0.001f);
  EXPECT_NEAR(pages[3]->WorldPosition().X, 31.7f, 0.001f);
  EXPECT_EQ(Take(), "");
  Step(3);
  EXPECT_EQ(Take(), "2");
}

TEST_F(PageViewTest, MayBeDestroyedWithoutRelease) {
  Show(3);
  Take();
  Root->DestroyNow();
  // Long enough for a turn to fall due, which must not reach the destroyed view.
  Step(6);
  EXPECT_EQ(Take(), "");
}

}  // namespace
}  // namespace Framework
