/*
 * Exercises a vertical scroll view and the list that lays cells out in it, by sending pointer
 * events and stepping frames. The fixture's window is 10 units high and its content 30, so the
 * offset runs from -10 at the upper end to 10 at the lower. Dragging, wheel, gliding, springing
 * back and resizing are checked through that one number. The list tests add sample cells to the
 * same window and record which cells are shown, hidden or animated.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "framework/list/IAPScrollView.h"

namespace Framework {
namespace {

using Engine::Node;
using Engine::Vec2;

void Step(double seconds) { Engine::FrameLoop::Instance().Step(seconds); }

class ScrollTest : public testing::Test {
 protected:
  void SetUp() override {
    LayoutControl::Fit();
    Window = Node::Create("window");
    Content = Window->AddChild("content");
    Content->AddComponent<Engine::SpriteView>();
    Window->AddComponent<Engine::SpriteView>()->SetSize({10, 10});
    // Inactive while it is put together, so the view first runs with its renderer, content and
    // direction in place.
    Window->SetActive(false);
    View = Window->AddComponent<UiScrollView>();
    View->ScrollRenderer = Window->Get<Engine::SpriteView>();
    View->ContentTransform = Content;
    View->Horizontal = false;
    View->DontAutoLayout = true;
    Window->SetActive(true);
    View->SetContentSize({0, 30});
  }
  void TearDown() override {
    Window->DestroyNow();
    // IsDrag is one flag for the whole class; left set, it would reach into the following tests.
    EXPECT_FALSE(UiScrollView::IsDrag) << "whoever begins a drag ends it";
  }

  // Turns units into the pixels that pointer events carry, so the tests can speak of content
  // distances.
  Engine::PointerEvent At(float units) const {
    Engine::PointerEvent event;
    event.Screen = {0, units * Engine::Screen::Instance().PixelsPerUnit()};
    return event;
  }
  float Offset() const { return View->GetContentOffset().Y; }

  Node* Window;
  Node* Content;
  UiScrollView* View;
};

TEST_F(ScrollTest, FollowsTheFingerAndGivesWayPastItsEnds) {
  EXPECT_EQ(Offset(), -10);
  View->OnPointerBeginDrag(At(0));
  View->OnPointerDrag(At(4));
  EXPECT_NEAR(Offset(), -6, 0.001f);
  // The finger is now 1 unit below its start, past the upper end. Beyond an end the content gives
  // way by a fraction: 0.132 instead of 1.
  View->OnPointerDrag(At(-1));
  EXPECT_NEAR(Offset(), -10.132f, 0.001f);
  View->OnPointerEndDrag(At(-1));
  for (int i = 0; i < 120; ++i) Step(1.0 / 60);
  EXPECT_NEAR(Offset(), -10, 0.001f);
  // A jump without animation is cut off at the end instead of giving way.
  View->SetContentOffset({0, 50}, false);
  EXPECT_EQ(Offset(), 10);
}

TEST_F(ScrollTest, TheWheelAndTheBarStopAtTheEnds) {
  Engine::PointerEvent wheel = At(0);
  const auto turn = [&](Vec2 units) {
    wheel.Delta = units * Engine::Screen::Instance().PixelsPerUnit();
    return View->OnPointerScroll(wheel);
  };
  EXPECT_TRUE(turn({0, 2.5f}));
  EXPECT_NEAR(Offset(), -7.5f, 0.001f);
  EXPECT_FALSE(turn({2.5f, 1})) << "it does not move that way";
  // Unlike a drag, the wheel does not go past the end, so the next frame has nothing to spring
  // back from.
  EXPECT_TRUE(turn({0, 99}));
  EXPECT_EQ(Offset(), 10);
  Step(0.1);
  EXPECT_EQ(Offset(), 10);
}

TEST_F(ScrollTest, GlidesOnAfterTheRelease) {
  View->OnPointerBeginDrag(At(0));
  for (int i = 1; i <= 10; ++i) {
    View->OnPointerDrag(At(static_cast<float>(i) * 0.2f));
    Step(i == 9 ? 0 : 1.0 / 60);  // the picture stands still for one frame
  }
  View->OnPointerEndDrag(At(2));
  const float released = Offset();
  Step(1.0 / 60);
  const float speed = (Offset() - released) * 60;
  // 0.2 units per frame of 1/60 second is 12 units a second. The frame without duration must
  // neither spoil that nor cause a division by zero.
  EXPECT_NEAR(speed, 12, 1.5f);
  for (int i = 0; i < 400; ++i) Step(1.0 / 60);
  const float rest = Offset();
  // The speed falls to 0.15 of itself each second, so the way left is speed / -ln(0.15), about 6.3
  // units for 12. From -8 that stops near -1.7, well before the end at 10 could cut it short.
  EXPECT_NEAR(rest - released, speed / -std::log(0.15f), 0.3f);
  Step(1.0 / 60);
  EXPECT_EQ(Offset(), rest);
}

TEST_F(ScrollTest, AStoppedClockAndASwitchInMidDragDoNoHarm) {
  View->OnPointerBeginDrag(At(0));
  View->OnPointerDrag(At(-3));
  // A frame in which no game time passes, in the middle of a drag.
  Engine::GameTime::SetScale(0);
  Step(0.1);
  Engine::GameTime::SetScale(1);
  // Scrolling is switched off while the finger is down. The end of the drag must still clear
  // IsDrag and let the content return from beyond its end.
  View->EnableScroll = false;
  View->OnPointerEndDrag(At(-3));
  EXPECT_FALSE(UiScrollView::IsDrag);
  for (int i = 0; i < 120; ++i) Step(1.0 / 60);
  EXPECT_NEAR(Offset(), -10, 0.001f);
  View->EnableScroll = true;
  // This drag is left open on purpose: TearDown expects the destruction to clear IsDrag.
  View->OnPointerBeginDrag(At(0));  // and the window is destroyed
}

class Cell : public BaseScrollCell {
 public:
  // Shared by all cells, so the order among them can be read; it has to be cleared before use.
  static inline std::string Heard;
  void PlayAnimation() override { Heard += "p"; }
  void OnCellShow() override { Heard += "+"; }
  void OnCellHide() override { Heard += "-"; }
  static void Describe(Engine::TypeBuilder<Cell>& type) { type.Base<BaseScrollCell>(); }
};

TEST_F(ScrollTest, ListsLayTheirCellsOutFromTheTop) {
  auto* list = Window->AddComponent<IAPScrollView>();
  for (const int type : {BaseScrollCellMeta::HeaderType, 1}) {
    Node* sample = Window->AddChild("sample");
    sample->SetActive(false);
    auto* cell = sample->AddComponent<Cell>();
    cell->cellType = type;
    cell->bg = sample->AddComponent<Engine::SpriteView>();
    cell->bg->SetSize({8, type == 1 ? 4.0f : 1.0f});
    list->SampleCells.emplace_back(cell);
  }
  list->ScrollView = View;
  list->Delay = 0.1f;
  // No sample has type 7, so ten records make nine cells.
  IAPScrollView::Metas metas{std::make_shared<BaseScrollCellMeta>(-1), std::make_shared<BaseScrollCellMeta>(7)};
  for (int i = 0; i < 8; ++i) metas.push_back(std::make_shared<BaseScrollCellMeta>(1));
  Cell::Heard.clear();
  list->Init(metas);
  ASSERT_EQ(list->Cells().size(), 9u) << "a record without a cell is left out";
  // One header of 1 unit and eight cells of 4. The second of these has its centre 1 + 4 + 2 = 7
  // below the top.
  const float height = 33;
  EXPECT_EQ(list->Cells()[0]->Owner()->LocalPosition().Y, height / 2 - 0.5f);
  EXPECT_EQ(list->Cells()[2]->Owner()->LocalPosition().Y, height / 2 - 7);
  EXPECT_EQ(Cell::Heard, "++") << "two cells fit below the header, which itself lies above the band";
  // Entrances are 0.1 seconds apart, so after 0.15 seconds both visible cells have had theirs.
  Step(0.05);
  Step(0.1);
  EXPECT_EQ(Cell::Heard, "++pp");
  View->OnPointerBeginDrag(At(0));
  // The window now covers 3.5 to 13.5 below the top. The cell from 1 to 5 is cut off, the one from
  // 9 to 13 is wholly inside.
  View->OnPointerDrag(At(3.5f));
  View->OnPointerEndDrag(At(3.5f));
  EXPECT_EQ(Cell::Heard, "++pp-+") << "one has left at the top, one has come from below";

  // A reference that turns empty when the cell is destroyed, so it shows that new data replaces
  // the old cells.
  const Engine::Ref<BaseScrollCell> old = list->Cells()[0];
  list->UpdateData({std::make_shared<BaseScrollCellMeta>(1)});
  Step(0);
  EXPECT_FALSE(old);
  // A single cell of 4 units is lower than the screen, yet it still starts at the top, as the
  // content counts as at least one screen high.
  EXPECT_NEAR(list->Cells()[0]->Owner()->LocalPosition().Y, LayoutControl::GetScreenSize().Y / 2 - 2, 0.001f);
  list->Release();
  Step(1);
}

TEST_F(ScrollTest, ShowsTheSamePartInAWindowOfAnotherHeight) {
  // With 30 units of content, a window of height h allows offsets up to (30 - h) / 2 either way:
  // 12 for 6, 5 for 20, 10 for 10.
  const auto fit = [this](float height) {
    View->SetViewSize({10, height});
    View->FitContentHeight(30);
    return Offset();
  };
  EXPECT_EQ(fit(6), -12) << "the upper end";
  View->SetContentOffset({0, -11}, false);
  EXPECT_EQ(fit(20), -5) << "as near as it can come";
  // The limit of -5 was forced by the tall window; the wished -11 is remembered and returns once
  // there is room.
  EXPECT_EQ(fit(6), -11);

  View->OnPointerBeginDrag(At(0));
  View->OnPointerDrag(At(4));
  EXPECT_NEAR(fit(10), -7, 0.001f);
  // The first position after a resize counts as the new start of the drag, so the jump from 4 to
  // 50 moves nothing. The next 2 units count again.
  View->OnPointerDrag(At(50));
  EXPECT_NEAR(Offset(), -7, 0.001f) << "the finger has not moved, the window has";
  View->OnPointerDrag(At(52));
  EXPECT_NEAR(Offset(), -5, 0.001f);
  View->OnPointerEndDrag(At(52));

  View->SetContentOffset({0, 9}, true, 1);
  Step(0.5);
  // A resize in mid-animation goes straight to the goal, and the rest of the animation must not
  // move it again.
  EXPECT_EQ(fit(6), 9) << "it was on its way there";
  Step(1);
  EXPECT_EQ(Offset(), 9);
}

TEST_F(ScrollTest, CellsAreNotSeenBeforeTheirEntrance) {
  auto* list = Window->AddComponent<IAPScrollView>();
  Node* sample = Window->AddChild("sample");
  sample->SetActive(false);
  auto* cell = sample->AddComponent<BaseScrollCell>();
  cell->appearing = sample->AddComponent<Engine::TweenComponent>();
  list->SampleCells.emplace_back(cell);
  list->ScrollView = View;
  list->Delay = 0.1f;
  list->Init({std::make_shared<BaseScrollCellMeta>(0), std::make_shared<BaseScrollCellMeta>(0)});
  const auto isSeen = [list](int index) { return list->Cells()[index]->Owner()->ActiveInTree(); };
  EXPECT_FALSE(isSeen(0));
  Step(0.05);
  // The first entrance begins with the first frame, the second 0.1 seconds later; until its turn a
  // cell stays inactive.
  EXPECT_TRUE(isSeen(0));
  EXPECT_FALSE(isSeen(1));
  Step(0.1);
  EXPECT_TRUE(isSeen(1));
}

}  // namespace
}  // namespace Framework
