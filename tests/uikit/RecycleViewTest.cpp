/*
 * Drives a list that shows thousands of items with a few reused views, by drags, taps, the wheel,
 * a scroll bar and direct jumps. The adapter makes and binds cards, and each card remembers the
 * item it was last bound to, so the tests can compare what lies in the window with what should.
 * Scroll area, list and adapter are built first; the adapter's count has to be set before the list
 * is set up. The pager tests put another layout on the same list, with pages that snap into place
 * and go round.
 */
#include <gmock/gmock.h>

#include <numeric>

#include "CanvasStage.h"
#include "engine/draw/Mask.h"
#include "uikit/input/MgrInput.h"
#include "uikit/list/PageLayoutManager.h"
#include "uikit/list/RecycleBtnToTop.h"
#include "uikit/list/RecycleView.h"
#include "uikit/list/ScrollRectFaster.h"

namespace UiKit {
namespace {

using Engine::Node;
using Engine::Vec2;
using testing::ElementsAre;
using testing::IsEmpty;

class Card : public ViewHolder {
 public:
  // Stays at -1 until the adapter binds the card, which no expected row of items contains.
  int Shown = -1;
  // Returns the extent along the scrolling direction, so the same card serves both directions.
  float GetSize(const Engine::Value&) override {
    return Rect()->Owner()->GetInParent<ScrollRectFaster>()->Horizontal ? Rect()->Size().X : Rect()->Size().Y;
  }
};

// Every third item is a small one.
class Cards : public RecycleAdapter {
 public:
  int Count = 0;
  // Counts created views only. Binding an old view to a new item leaves it alone, and so it
  // measures how well views are reused.
  int Made = 0;
  std::vector<int> Opened;
  Vec2 Large{400, 100};
  Vec2 Small{400, 50};

  int GetItemCount() override { return Count; }
  // Positions 2, 5, 8 and so on are type 1. Three items in a row take 100 + 100 + 50 = 250, just
  // the height of the window.
  int GetItemViewType(int position) override { return position % 3 == 2; }
  ViewHolder* OnCreateView(Node* parent, int viewType) override {
    ++Made;
    Node* node = parent->AddChild("Card");
    auto* box = node->AddComponent<Engine::CanvasBox>();
    box->SetAnchorMin({0, 1});
    box->SetAnchorMax({0, 1});
    box->SetSize(viewType == 1 ? Small : Large);
    // Anchored to the upper left corner and moved by half its size, the card begins exactly in
    // that corner.
    box->SetAnchoredPosition({box->Size().X / 2, -box->Size().Y / 2});
    // Gives the card an area that touches can hit.
    node->AddComponent<Engine::BoxArea>();
    auto* card = node->AddComponent<Card>();
    // The position is read at the moment of the tap. A number kept from creation would be wrong
    // once the view is reused for another item.
    MgrInput::Get(node)->onClick = Engine::Bind(this, [this, card](Node*) { Opened.push_back(card->Position); });
    return card;
  }
  void OnBindView(ViewHolder* view, int position) override { static_cast<Card*>(view)->Shown = position; }
};

class RecycleViewTest : public CanvasStage {
 protected:
  // 500 by 250, in the middle of the screen.
  void Build(bool isHorizontal) {
    auto* list = AddBox("List", Root, {0, 0}, {500, 250});
    auto* viewport = AddBox("Viewport", list->Owner(), {0, 0}, {500, 250});
    viewport->Owner()->AddComponent<Engine::Mask>();
    viewport->Owner()->AddComponent<Engine::BoxArea>();
    auto* content = AddBox("Content", viewport->Owner(), {0, 0}, {500, 250});
    content->SetAnchorMin({0, 1});
    content->SetAnchorMax({0, 1});
    // The content hangs from its upper left corner, so its anchored Y is the distance scrolled
    // down.
    content->SetPivot({0, 1});
    Scroll = list->Owner()->AddComponent<ScrollRectFaster>();
    Scroll->Horizontal = isHorizontal;
    Scroll->Vertical = !isHorizontal;
    List = list->Owner()->AddComponent<RecycleView>();
    Adapter = list->Owner()->AddComponent<Cards>();
  }
  void Open(int count) {
    Build(false);
    Show(count);
  }
  void Show(int count) {
    // The count comes first because the setup already fills the window.
    Adapter->Count = count;
    List->Init(Scroll, Adapter, 0, 0);
  }

  // Items of which something is visible, from the beginning of the list on, twice when two views lie there.
  std::vector<int> Visible() const {
    const Engine::Rect view = Engine::BoundsOf(Scroll->Viewport->WorldCorners());
    std::vector<int> items;
    for (const Card* card : Scroll->Content->Owner()->GetAllInChildren<Card>()) {
      const Engine::Rect rect = Engine::BoundsOf(card->Rect()->WorldCorners());
      // Shrunk by 0.01 on each side, so that an item which merely touches the edge of the window
      // does not count as visible.
      const Engine::Rect inner{rect.X + 0.01f, rect.Y + 0.01f, rect.Width - 0.02f, rect.Height - 0.02f};
      if (inner.Overlaps(view)) items.push_back(card->Shown);
    }
    std::ranges::sort(items);
    return items;
  }
  static std::vector<int> From(int first, int count) {
    std::vector<int> items(static_cast<size_t>(count));
    std::iota(items.begin(), items.end(), first);
    return items;
  }

  RecycleView* List;
  ScrollRectFaster* Scroll;
  Cards* Adapter;
};

TEST_F(RecycleViewTest, TenThousandItemsScrollWithTheViewsOfOneWindow) {
  for (const bool isHorizontal : {false, true}) {
    Build(isHorizontal);
    if (isHorizontal) {
      Adapter->Large = {100, 200};
      Adapter->Small = {50, 200};
    }
    Show(10'000);
    const Vec2 way = isHorizontal ? Vec2{-200, 0} : Vec2{0, 200};
    // Starts half the way before the centre, so a drag runs evenly across it: from -100 to 100 for
    // a way of 200.
    const Vec2 from = way * -0.5f;
    for (int i = 0; i < 5; ++i) Drag(from, from + way, 4);
    // Five drags and a second of rest get the list past its start; only views made after this
    // point count against reuse.
    StepFor(1);
    const int made = Adapter->Made;
    for (int i = 0; i < 30; ++i) {
      Drag(from, from + way, 2);
      StepFor(0.2);
      const auto items = Visible();
      // The row must have no gap and no item twice, whichever item it begins with.
      ASSERT_EQ(items, From(items.front(), static_cast<int>(items.size())));
    }
    EXPECT_GT(Visible().front(), 50);
    for (int i = 0; i < 10; ++i) Drag(from + way, from, 2);
    // Turning round may need a few more views, but the total stays below 25 for ten thousand
    // items.
    EXPECT_LE(Adapter->Made, made + 3);
    EXPECT_LT(Adapter->Made, 25);
    StepFor(20);
    // The next pass builds another list under the same name.
    Root->Find("List")->DestroyNow();
  }
}

TEST_F(RecycleViewTest, ADragThatBeginsOnACardScrollsAndATapOpensIt) {
  Open(50);
  EXPECT_EQ(Visible(), From(0, 3));
  // The window reaches up to 125, so this point lies 25 below its top, on item 0.
  Tap({0, 100});
  EXPECT_THAT(Adapter->Opened, ElementsAre(0));
  Step(0.1);
  // Moves more than the 100 of the first item. Because the touch turned into a drag, the card
  // under it must not open.
  Drag({0, 0}, {0, 110}, 20);
  EXPECT_THAT(Adapter->Opened, ElementsAre(0));
  EXPECT_GT(Visible().front(), 0);
  StepFor(1);

  // A tap on the gliding list only stops it.
  Drag({0, -100}, {0, 100}, 3);
  // Proves that the list is really gliding, otherwise the tap below would test nothing.
  ASSERT_GT(Scroll->Velocity().Y, 1000);
  StepFor(0.1);
  Tap({0, 0});
  EXPECT_EQ(Scroll->Velocity().Y, 0);
  const auto stopped = Visible();
  StepFor(0.2);
  EXPECT_EQ(Visible(), stopped);
  EXPECT_EQ(Adapter->Opened.size(), 1u);
  // The list rests now, so the same tap does open a card.
  Tap({0, 0});
  EXPECT_EQ(Adapter->Opened.size(), 2u);
}

TEST_F(RecycleViewTest, TheWheelMovesAsFarAsItTurnsEvenFromBeyondTheEnd) {
  Open(50);
  const auto turn = [&](float way) {
    // The input takes pixels, so the way is converted as the difference between two points.
    Engine::Input::Instance().Scroll(Pixel({0, 0}), Pixel({0, way}) - Pixel({0, 0}));
    StepFor(0.05);
  };
  const auto moved = [&] { return Scroll->Content->AnchoredPosition().Y; };
  // Turning back at the start must not leave a debt that the next turn would have to make up
  // first.
  turn(-100);
  EXPECT_NEAR(moved(), 0, 0.01f);
  turn(0.5f);  // a touchpad
  turn(2000);  // a wheel that spins on
  StepFor(2);
  // 0.5 + 2000: small and large turns add up without loss or limit.
  EXPECT_NEAR(moved(), 2000.5f, 0.1f);
  // Three items take 250, so 2000 is eight such groups and the window begins at item 24.
  EXPECT_EQ(Visible().front(), 24);
  // The list is only 16 * 250 + 200 = 4200 long, so this goes far past the end and has to stop at
  // the last item.
  turn(9000);
  EXPECT_EQ(Visible().back(), 49);
  EXPECT_LT(Adapter->Made, 12);
}

TEST_F(RecycleViewTest, ABarLeadsThroughTheWholeList) {
  Build(false);
  auto* way = AddBox("Bar", Scroll->Owner(), {240, 0}, {20, 250});
  way->Owner()->AddComponent<Engine::SpriteView>();
  way->Owner()->AddComponent<Engine::BoxArea>();
  auto* handle = way->Owner()->AddChild("Handle")->AddComponent<Engine::SpriteView>();
  auto* bar = way->Owner()->AddComponent<Framework::ScrollBar>();
  bar->Handle = handle;
  Node* list = Scroll->Owner();
  Scroll->DestroyNow();
  // The list is off while its new scroll area is set up, so that this starts with the bar and its
  // settings in place.
  list->SetActive(false);
  Scroll = list->AddComponent<ScrollRectFaster>();
  Scroll->Horizontal = false;
  Scroll->VerticalScrollbar = bar;
  Scroll->VerticalScrollbarVisibility = ScrollbarVisibility::AutoHideAndExpandViewport;
  Scroll->VerticalScrollbarSpacing = 5;
  list->SetActive(true);
  // With the pivot on the left the viewport can only shrink on its right side; the left edge is
  // compared below.
  Scroll->Viewport->SetPivot({0, 1});
  const auto left = [&] { return Engine::BoundsOf(Scroll->Viewport->WorldCorners()).X; };
  const float leftBefore = left();
  Show(3000);
  Step();
  // 500 less the bar's 20 and the spacing of 5.
  EXPECT_EQ(Scroll->Viewport->Size(), Vec2(475, 250));
  EXPECT_FLOAT_EQ(left(), leftBefore);
  // Here 1 is the beginning of the list and 0 its end.
  EXPECT_FLOAT_EQ(Scroll->NormalizedPosition().Y, 1);

  const int made = Adapter->Made;
  Press({240, 95});
  MoveTo({240, 0});
  // The handle is taken near the top and pulled to the middle of the bar, which is about half of
  // 3000 items.
  EXPECT_NEAR(Visible().front(), 1500, 40);
  // Pulled far beyond the bar, the handle stops at its end and the list at its last three items.
  MoveTo({240, -900});
  Release({240, -900});
  EXPECT_EQ(Visible(), From(2997, 3));
  EXPECT_FLOAT_EQ(Scroll->NormalizedPosition().Y, 0);
  EXPECT_LT(handle->Owner()->LocalPosition().Y, -90);
  // A touch on the bar above the handle leads back to the beginning.
  Tap({240, 120});
  EXPECT_EQ(Visible(), From(0, 3));
  EXPECT_LE(Adapter->Made, made + 5);

  // Two items are 200 high and fit into 250, so the bar hides and the viewport gets its full width
  // back.
  Show(2);
  Step();
  EXPECT_FALSE(way->Owner()->IsActive());
  EXPECT_EQ(Scroll->Viewport->Size(), Vec2(500, 250));
}

TEST_F(RecycleViewTest, ASecondSetUpShowsNothingOfBefore) {
  Open(50);
  List->ScrollToIndex(20, true);
  // Leaves the list far down and gliding, so both place and speed have to be dropped by the next
  // setup.
  Drag({0, -100}, {0, 100}, 3);
  Show(1);
  EXPECT_THAT(Visible(), ElementsAre(0));
  // Not just out of sight: no card of the earlier list may remain under the content.
  EXPECT_EQ(Scroll->Content->Owner()->GetAllInChildren<Card>().size(), 1u);
  Show(0);
  EXPECT_THAT(Visible(), IsEmpty());
  // The count grows without a new setup, and the jump alone has to take it in.
  Adapter->Count = 10;
  List->ScrollToIndex(0, true);
  EXPECT_EQ(Visible(), From(0, 3));
}

TEST_F(RecycleViewTest, GoesToItems) {
  Open(0);
  // All items are 100 high now, which makes the positions below easy to reckon.
  Adapter->Small = Adapter->Large;
  Adapter->Count = 30;
  auto* layout = List->GetLayoutManager();
  layout->ScrollToPosition(12, false, true);
  EXPECT_EQ(Visible().front(), 12);
  EXPECT_EQ(static_cast<Card*>(layout->FindViewByPosition(13))->Shown, 13);
  EXPECT_EQ(layout->FindViewByPosition(20), nullptr);
  layout->ScrollToAnchoredPosition({0, 330}, false);
  // From 330 to 580 the window touches items 3, 4 and 5.
  EXPECT_EQ(Visible(), From(3, 3));
  layout->ScrollToPosition(29, false, true);
  // Item 29 cannot reach the top, since the content ends at 3000 and the window stops at 2750. It
  // shows 27 to 29, and just one view more is kept before them.
  EXPECT_EQ(layout->FindViewByPosition(25), nullptr);
  EXPECT_NE(layout->FindViewByPosition(26), nullptr);  // three before the last one
}

TEST_F(RecycleViewTest, TheMarginBeforeTheListShowsItemsElsewhere) {
  Build(false);
  Adapter->Count = 50;
  List->Init(Scroll, Adapter, 130, 0);
  // The margin leaves 250 - 130 = 120, enough for item 0 and a strip of item 1.
  EXPECT_EQ(Visible(), From(0, 2));
  List->ScrollToIndex(20, true);
  // Item 20 begins 130 below the top. Above it lie item 19 with 100 and 30 of item 18, below it
  // the 50 of item 20 itself and 70 of item 21.
  EXPECT_EQ(Visible(), From(18, 4));
  // The item in the margin is not the one that it has gone to.
  List->GetLayoutManager()->ScrollToPosition(18, false, true);
  // Item 18 was in sight before, but in the margin. Had the list taken that as arrived and stayed,
  // item 21 would still have its view.
  EXPECT_EQ(List->GetLayoutManager()->FindViewByPosition(21), nullptr);
}

TEST_F(RecycleViewTest, TwoFingersDoNotScroll) {
  Open(50);
  Press({0, 0});
  // The second finger has its own number, and while both are down the first must not move the
  // list.
  Press({100, 0}, 1);
  Step();
  MoveTo({0, 120});
  EXPECT_EQ(Visible().front(), 0);
  Release({100, 0}, 1);
  Release({0, 120});
}

// Pages as wide as the list, five of them, three times over.
class PagerTest : public RecycleViewTest {
 protected:
  PagerTest() {
    Build(true);
    // One item fills the window, so a visible row of two means that the list rests between pages.
    Adapter->Large = Adapter->Small = {500, 250};
    Pager = List->Owner()->AddComponent<PageLayoutManager>();
    List->SetLayoutManager(Pager);
    Show(15);
    Pager->SetAutoMoveSpeed(5);
    Pager->RefreshSet(true, 5, true);
    // Listening begins after the setup, so only what the test itself causes is collected.
    Pager->SettledDown.Add([this](int page) { Settled.push_back(page); });
    Pager->MovedToNewCycle.Add([this] { ++Cycles; });
  }

  PageLayoutManager* Pager;
  std::vector<int> Settled;
  int Cycles = 0;
};

TEST_F(PagerTest, SettlesOnWholePagesAndGoesRound) {
  // Going round starts in the middle one of the three sets, items 5 to 9, which leaves room on
  // both sides.
  EXPECT_THAT(Visible(), ElementsAre(5));
  // Less than half a page, but quick, and that is enough to go on to the next one.
  Drag({100, 0}, {-100, 0}, 4);
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(6));
  // Slowly, and not as far as the middle.
  Drag({100, 0}, {-100, 0}, 4);
  StepFor(1);
  Press({100, 0});
  MoveTo({0, 0});
  MoveTo({-100, 0});
  // Holding still for a second takes the speed away. What is left is the way, which is too short,
  // so page 7 settles a second time.
  StepFor(1);
  Release({-100, 0});
  StepFor(1);
  EXPECT_THAT(Settled, ElementsAre(6, 7, 7));

  for (int i = 0; i < 7; ++i) {
    Drag({100, 0}, {-100, 0}, 4);
    StepFor(1);
  }
  // After 9 comes item 10, which shows the same page as 5 and is reported as 5. This step is the
  // one new cycle.
  EXPECT_THAT(Settled, ElementsAre(6, 7, 7, 8, 9, 5, 6, 7, 8, 9));
  EXPECT_EQ(Cycles, 1);
  Pager->AutoMoveToNextPage();
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(5));
  Drag({-100, 0}, {100, 0}, 4);
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(9));
  // Once forwards from 9 to 5 and once back from 5 to 9: both directions count.
  EXPECT_EQ(Cycles, 3);

  // Sent elsewhere while it glides, it stays there.
  Drag({100, 0}, {-100, 0}, 4);
  List->ScrollToIndex(9, false);
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(9));
  // Under the finger, it still comes to rest on a whole page.
  Press({100, 0});
  MoveTo({0, 0});
  List->ScrollToIndex(9, false);
  MoveTo({-100, 0});
  StepFor(1);
  Release({-100, 0});
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(9));
  // The wheel moves it by less than half a page, and it has to return.
  Engine::Input::Instance().Scroll(Pixel({0, 0}), Pixel({100, 0}) - Pixel({0, 0}));
  StepFor(1);
  EXPECT_THAT(Visible(), ElementsAre(9));

  Pager->RefreshSet(true, 16, true);
  EXPECT_THAT(Visible(), ElementsAre(9));
  Pager->UseAutoMove(false);
  Drag({100, 0}, {-100, 0}, 4);
  StepFor(1);
  // Without the automatic movement the list stays where the drag leaves it, between two pages.
  EXPECT_EQ(Visible().size(), 2u);
}

TEST_F(PagerTest, GoesOnElsewhereWithTheDrag) {
  Pager->RefreshSet(false, 0, true);
  std::vector<float> parts;
  // Jumps away in the very moment in which the drag ends, before the pager has settled.
  Pager->EndDrag.Add([&] { Pager->ScrollToPosition(10, true, true, MoveDirection::DecreasingPosition); });
  Pager->Moving.Add([&](int, float part) { parts.push_back(part); });
  // Slowly, and not as far as the middle.
  Press({100, 0});
  MoveTo({0, 0});
  MoveTo({-100, 0});
  StepFor(1);
  // A fifth of a page of 500 is 100, the second of the two moves.
  EXPECT_FLOAT_EQ(parts.back(), 0.2f);
  Release({-100, 0});
  // The jump keeps the part of the page already dragged, so item 11 shows as well until the pager
  // settles on 10.
  EXPECT_THAT(Visible(), ElementsAre(10, 11));
  StepFor(1);
  EXPECT_THAT(Settled, ElementsAre(10));
  Drag({100, 0}, {-100, 0}, 4);
  StepFor(1);
  EXPECT_THAT(Settled, ElementsAre(10, 11));
  Pager->ScrollToPosition(99, true, true, MoveDirection::Default);
  // A position beyond the end is limited to the last item.
  EXPECT_THAT(Visible(), ElementsAre(14));

  Drag({-100, 0}, {100, 0}, 4);
  // Set up anew while it still glides: the old movement must not report a page of the longer list.
  Show(1);
  Settled.clear();
  StepFor(1);
  EXPECT_THAT(Settled, ElementsAre()) << "on a page of the list before";
  parts.clear();
  Press({100, 0});
  MoveTo({-100, 0});
  // A single page cannot move, yet listeners are still told, with a part of 0.
  EXPECT_THAT(parts, testing::Each(0));
  EXPECT_FALSE(parts.empty());
  Release({-100, 0});
}

TEST_F(RecycleViewTest, AButtonLeadsBackToTheTop) {
  Open(200);
  auto* box = AddBox("ToTop", Root, {0, 0}, {100, 100});
  box->Owner()->AddComponent<Engine::BoxArea>();
  auto* button = box->Owner()->AddComponent<RecycleBtnToTop>();
  // Of the two heights 700 is where the button shows and 1100 where it hides; at the top of the
  // list it hides.
  button->Init(Scroll, List, 700, 1100);
  StepFor(0.5);
  EXPECT_NEAR(box->AnchoredPosition().Y, 1100, 0.1f);

  List->ScrollToIndex(100, true);
  StepFor(0.1);
  // Dragging back towards the beginning is what brings the button out.
  Drag({0, 100}, {0, -100}, 10);
  StepFor(0.5);
  EXPECT_NEAR(box->AnchoredPosition().Y, 700, 0.1f);
  // The tap goes to the button's place on show, and once the list is at the top again the button
  // leaves.
  Tap({0, 700});
  StepFor(0.5);
  EXPECT_EQ(Visible().front(), 0);
  EXPECT_NEAR(box->AnchoredPosition().Y, 1100, 0.1f);
}

}  // namespace
}  // namespace UiKit
