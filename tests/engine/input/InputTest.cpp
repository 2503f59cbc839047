/*
 * Sends presses, moves, keys, wheel turns and typed text to the one Input and checks which nodes
 * hear of them. Tests build boxes below Root and give them small handlers that write their calls
 * into the shared list Calls. Input is told first and a frame of FrameLoop follows, after which
 * Take hands over the list and empties it. Hit asks for the topmost box directly, without events
 * or frames. Points are given in world units and turned into pixels on the way.
 */
#include <gmock/gmock.h>

#include "engine/base/FrameLoop.h"
#include "engine/draw/Mask.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxArea.h"
#include "engine/input/Input.h"
#include "engine/input/SecondClickGuard.h"
#include "engine/input/TapByKey.h"
#include "engine/input/TextField.h"
#include "engine/scene/Node.h"

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Shared by all handlers and tests of the file, so what one step leaves here would show up in the
// next unless Take is called.
std::vector<std::string> Calls;
std::vector<std::string> Take() { return std::exchange(Calls, {}); }

struct Clickable : Component, IPointerPress, IPointerRelease, IPointerClick {
  void OnPointerPress(const PointerEvent&) override { Calls.push_back("press " + Owner()->Name()); }
  void OnPointerRelease(const PointerEvent&) override { Calls.push_back("release " + Owner()->Name()); }
  void OnPointerClick(const PointerEvent&) override { Calls.push_back("click " + Owner()->Name()); }
};

// The way moved is kept in Moved and not in Calls, so the expected lists do not depend on how many
// drag events a frame brings.
struct Draggable : Component, IPointerBeginDrag, IPointerDrag, IPointerEndDrag {
  Vec2 Moved;
  void OnPointerBeginDrag(const PointerEvent&) override { Calls.push_back("begin " + Owner()->Name()); }
  void OnPointerDrag(const PointerEvent& event) override { Moved = event.World - event.PressWorld; }
  void OnPointerEndDrag(const PointerEvent&) override { Calls.push_back("end " + Owner()->Name()); }
};

// Returning false passes the wheel on to the next handler above. With IsAcross set, a Delta of {0,
// 20} is refused and {20, 0} is taken.
struct Wheeled : Component, IPointerScroll {
  bool IsAcross = false;
  bool OnPointerScroll(const PointerEvent& event) override {
    if ((event.Delta.X != 0) != IsAcross) return false;
    Calls.push_back("wheel " + Owner()->Name());
    return true;
  }
};

// Wants to know of drags, but is moved by none.
struct Follower : Component, IPointerBeginDrag, IPointerSelect {
  void OnPointerBeginDrag(const PointerEvent&) override { Calls.push_back("begin " + Owner()->Name()); }
  void OnSelect(const PointerEvent&) override { Calls.push_back("select " + Owner()->Name()); }
  void OnUpdateSelected(const PointerEvent&) override { ++Frames; }
  int Frames = 0;
};

// Adds nothing to Drawn; it is there to give a node a place in the drawing order.
struct Picture : Drawn {
  static void Describe(TypeBuilder<Picture>& type) { type.Base<Drawn>(); }
};

class InputTest : public testing::Test {
 protected:
  // Drops whatever calls an earlier test left behind.
  InputTest() { Take(); }
  ~InputTest() override {
    Root->DestroyNow();
    // Input and FrameLoop outlive the test, so one empty frame runs after the nodes are gone and
    // before the next test begins.
    FrameLoop::Instance().Step(0);
  }

  Node* Box(const std::string& name, Node* parent, Vec2 at, Vec2 size) {
    Node* node = parent->AddChild(name);
    node->SetLocalPosition(at);
    node->AddComponent<BoxArea>()->SetSize(size);
    return node;
  }
  static Vec2 Pixel(Vec2 world) { return Screen::Instance().ToPixels(world); }
  // Presses in one frame and moves and releases in the next, so firstFrame is how long the finger
  // stays down. Points far enough apart make it a drag.
  static void Tap(Vec2 from, Vec2 to, double firstFrame = 0.1) {
    Input::Instance().Press(Pixel(from));
    FrameLoop::Instance().Step(firstFrame);
    Input::Instance().Move(Pixel(to));
    Input::Instance().Release(Pixel(to));
    FrameLoop::Instance().Step(0.1);
  }
  static std::string Hit(Vec2 world) {
    const Node* node = Input::HitTest(Pixel(world));
    return node ? node->Name() : "";
  }

  Node* Root = Node::Create("Root");
};

TEST_F(InputTest, OnlyTheTopmostIsHitAndTheNearestHandlerAboveIsTold) {
  Node* button = Box("Button", Root, {0, 0}, {2, 2});
  button->AddComponent<Clickable>();
  button->AddComponent<Clickable>();
  // Icon has no handler of its own, so its hits go up to Button, where both Clickables are told of
  // each step.
  Box("Icon", button, {0, 0}, {1, 1});
  Tap({0, 0}, {0, 0});
  EXPECT_THAT(Take(), ElementsAre("press Button", "press Button", "release Button", "release Button", "click Button",
                                  "click Button"));

  // Added last, Cover lies on top. It has no handler and neither has Root, and the hit does not
  // fall through to Button below.
  Node* cover = Box("Cover", Root, {0, 0}, {9, 9});
  Tap({0, 0}, {0, 0});
  EXPECT_THAT(Take(), IsEmpty());
  cover->SetInputLayer(InputLayer::IgnoreRaycast);
  // The release still goes to Button, which was pressed, but there is no click, as the finger has
  // left it.
  Tap({0, 0}, {3, 3});  // released elsewhere
  EXPECT_THAT(Take(), ElementsAre("press Button", "press Button", "release Button", "release Button"));
}

TEST_F(InputTest, ADragOfTheListTakesTheClickFromItsCell) {
  Node* list = Box("List", Root, {0, 0}, {8, 8});
  auto* drag = list->AddComponent<Draggable>();
  Node* cell = Box("Cell", list, {0, 0}, {2, 2});
  cell->AddComponent<Clickable>();
  cell->AddComponent<Follower>();
  // 0.05 units are too little for a drag, so this is still a click.
  Tap({0, 0}, {0.05f, 0});
  EXPECT_THAT(Take(), ElementsAre("press Cell", "select Cell", "release Cell", "click Cell"));
  Tap({0, 0}, {0.5f, 0.5f});
  // Cell is released without a click as soon as the drag begins. Its Follower hears no begin,
  // because the drag goes to the nearest node that takes IPointerDrag, which is List. It hears no
  // second select either, being selected already.
  EXPECT_THAT(Take(), ElementsAre("press Cell", "release Cell", "begin List", "end List"));
  EXPECT_NEAR(drag->Moved.X, 0.5f, 1e-4f);
}

TEST_F(InputTest, ASecondClickIsForThePageThatWasThere) {
  Node* list = Box("List", Root, {0, 0}, {8, 8});
  list->AddComponent<Draggable>();
  const auto button = [this](const char* name, Node* parent) {
    Node* node = Box(name, parent, {0, 0}, {2, 2});
    node->AddComponent<Clickable>();
    return node;
  };
  Node* below = button("Below", list);
  Node* tile = button("Tile", Root);
  // Gives the last call of a tap. A whole click ends in "click", a drag in "end", and an empty
  // answer means that not even the press was told.
  const auto tap = [](Vec2 from, Vec2 to, double firstFrame = 0.1) {
    Tap(from, to, firstFrame);
    const auto calls = Take();
    return calls.empty() ? "" : calls.back();
  };
  EXPECT_EQ(tap({0, 0}, {0, 0}), "click Tile");
  tile->SetActive(false);
  EXPECT_EQ(tap({0, 0}, {0, 0}), "click Below") << "whatever is no page takes every click";

  // Page opens right where Below was clicked a moment ago, so the next quick tap there was meant
  // for what it now covers.
  Node* page = button("Page", Root);
  page->AddComponent<SecondClickGuard>();
  EXPECT_EQ(tap({0.2f, 0}, {0.2f, 0}), "");
  EXPECT_EQ(tap({0.2f, 0}, {0.2f, 0}), "") << "a third click as quick is caught as well";
  EXPECT_EQ(tap({0.9f, 0}, {0.9f, 0}), "click Page") << "another place is another click";
  page->SetActive(false);
  EXPECT_EQ(tap({0.9f, 0}, {2, 0}), "end List") << "a drag is no click";
  // The press comes about 0.2 seconds after the click on Page, and then the frame takes 0.35. The
  // time of the press has to count, not the end of that frame.
  EXPECT_EQ(tap({0.9f, 0}, {0.9f, 0}, 0.35), "") << "it came early in a long frame";
  EXPECT_EQ(tap({0.9f, 0}, {0.9f, 0}), "click Below");

  // Page is hidden while it moves, so this tap lands on List, which hears drags but no clicks. It
  // still counts as the tap before the next one.
  page->SetLocalPosition({3, 3});
  EXPECT_EQ(tap({3, 3}, {3, 3}), "");
  page->SetActive(true);
  EXPECT_EQ(tap({3, 3}, {3, 3}), "") << "it has opened by itself below a finger that went on tapping";
  below->SetActive(false);
  EXPECT_EQ(tap({0, 0}, {0, 0}), "");
  below->SetActive(true);
  page->SetActive(false);
  EXPECT_EQ(tap({0, 0}, {0, 0}), "click Below") << "the first tap came while the page was closing";
}

TEST_F(InputTest, TheWheelMovesTheNearestThatGoesThatWay) {
  Node* list = Box("List", Root, {0, 0}, {8, 8});
  list->AddComponent<Wheeled>();
  Node* strip = Box("Strip", list, {0, 0}, {8, 2});
  strip->AddComponent<Wheeled>()->IsAcross = true;
  Box("Cell", strip, {0, 0}, {2, 2})->AddComponent<Clickable>();
  // Both turns arrive in one frame and are told in order. Cell takes no wheel, so Strip is asked
  // first; it refuses the upright one, which goes on to List.
  Input::Instance().Scroll(Pixel({0, 0}), {0, 20});
  Input::Instance().Scroll(Pixel({0, 0}), {20, 0});
  FrameLoop::Instance().Step(0.1);
  EXPECT_THAT(Take(), ElementsAre("wheel List", "wheel Strip"));
}

TEST_F(InputTest, AKeyTapsItsObjectWhereAFingerCould) {
  Node* button = Box("Button", Root, {2, 0}, {2, 2});
  button->AddComponent<Clickable>();
  button->AddComponent<TapByKey>()->Key = "Escape";
  // The key goes down and up in frames of their own, as a finger would in Tap.
  const auto press = [](const char* key) {
    Input::Instance().PressKey(key);
    FrameLoop::Instance().Step(0.1);
    Input::Instance().ReleaseKey(key);
    FrameLoop::Instance().Step(0.1);
    return Take();
  };
  EXPECT_THAT(press("Escape"), ElementsAre("press Button", "release Button", "click Button"));
  EXPECT_THAT(press("Return"), IsEmpty());
  // Cover reaches 4.5 units from the middle and so lies over all of Button, which ends at 3. A
  // finger could not reach it there, so the key may not either.
  Box("Cover", Root, {0, 0}, {9, 9});
  EXPECT_THAT(press("Escape"), IsEmpty());
}

TEST_F(InputTest, HitsFollowTheDrawingOrder) {
  Node* below = Box("Below", Root, {0, 0}, {2, 2});
  Node* above = Box("Above", Root, {0, 0}, {2, 2});
  EXPECT_EQ(Hit({0, 0}), "Above");
  below->SetLastSibling();
  EXPECT_EQ(Hit({0, 0}), "Below");

  // A group is one unit, whatever the orders inside; a picture gives its box its place.
  above->AddChild("Picture")->AddComponent<Picture>()->SetOrder(5);
  EXPECT_EQ(Hit({0, 0}), "Above");
  // Seen from outside, Above now stands at 1 and the 5 within it no longer counts, so the 3 of
  // Below wins.
  above->AddComponent<SortingGroup>()->SetOrder(1);
  below->AddComponent<Picture>()->SetOrder(3);
  EXPECT_EQ(Hit({0, 0}), "Below");
  // The layer goes before the order: Above is in front again although 1 is less than 3.
  above->Get<SortingGroup>()->SetLayer(DrawLayer::Ui);
  EXPECT_EQ(Hit({0, 0}), "Above");
  above->SetActive(false);
  EXPECT_EQ(Hit({0, 0}), "Below");
}

TEST_F(InputTest, BoxesTurnWithTheirNodesAndMasksCutThemOff) {
  Node* view = Root->AddChild("View");
  Node* bar = Box("Bar", view, {0, 0}, {4, 1});
  // Turned by 90 degrees, the box of 4 x 1 reaches 2 units up but only half a unit sideways.
  bar->SetLocalRotation(90);
  EXPECT_EQ(Hit({0, 1.9f}), "Bar");
  EXPECT_EQ(Hit({1.9f, 0}), "");
  // The mask reaches 1 unit from the middle, so 0.9 is still hit and 1.9 is cut off.
  view->AddComponent<Mask>()->SetSize({2, 2});
  EXPECT_EQ(Hit({0, 0.9f}), "Bar");
  EXPECT_EQ(Hit({0, 1.9f}), "");
  // A box scaled to nothing holds no point, not even its own middle.
  bar->SetLocalScale(0);
  EXPECT_EQ(Hit({0, 0}), "");
}

TEST_F(InputTest, OnlyTheFieldThatWasPressedLastTakesText) {
  auto* first = Box("first", Root, {0, 0}, {2, 2})->AddComponent<TextField>();
  auto* second = Box("second", Root, {3, 0}, {2, 2})->AddComponent<TextField>();
  // Press, release and text wait for the same frame, so they have to be worked off in the order in
  // which they came.
  const auto click = [](Vec2 at, int finger) {  // faster than a frame
    Input::Instance().Press(Pixel(at), finger);
    Input::Instance().Release(Pixel(at), finger);
    Input::Instance().Type("x");
    FrameLoop::Instance().Step(0.1);
  };
  click({0, 0}, 0);
  click({3, 0}, 0);
  click({3.5f, 0}, 1);
  // No field lies here, so this x goes nowhere. That leaves one for the first field and two for
  // the second, whichever finger pressed.
  click({0, 4}, 0);
  EXPECT_EQ(first->Text(), "x");
  EXPECT_EQ(second->Text(), "xx");
}

}  // namespace
