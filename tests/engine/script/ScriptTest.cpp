/*
 * Plays small scripts against a page of four nodes and compares the outcome. Play returns an empty
 * text on success, otherwise a message with the line, the step and the reason. The components
 * below turn taps and drags into something a script can see: a changed text or a node that
 * disappears. The page is read as a template, and the tests work on a copy of it.
 */
#include <gmock/gmock.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/FrameLoop.h"
#include "engine/input/Pointer.h"
#include "engine/input/TextField.h"
#include "engine/scene/Node.h"
#include "engine/script/Script.h"
#include "engine/template/ComponentTypes.h"
#include "engine/text/TextView.h"

using namespace Engine;

namespace {

// Shows what becomes of it.
struct Reporter : Component, IPointerClick, IPointerDrag, IPointerEndDrag {
  void OnPointerClick(const PointerEvent&) override { StartRoutine(ShowLate("tapped")); }
  void OnPointerDrag(const PointerEvent&) override {}
  void OnPointerEndDrag(const PointerEvent& event) override {
    // Down means let go more than 1 unit below the press, so the script's drag by -2 counts.
    Show(event.World.Y - event.PressWorld.Y < -1 ? "dragged down" : "dragged");
  }
  // The text is taken by value because it has to outlast the 2 seconds of waiting.
  Routine ShowLate(std::string text) {
    co_await Seconds(2);
    Show(std::move(text));
  }
  void Show(std::string text) { Owner()->Get<TextView>()->SetText(std::move(text)); }
};

struct Closes : Component, IPointerClick {
  void OnPointerClick(const PointerEvent&) override { Owner()->SetActive(false); }
};

struct ClosesPopup : Component, IPointerClick {
  // Sits on a button inside the popup and hides the node above it, the popup with all its content.
  void OnPointerClick(const PointerEvent&) override { Owner()->Parent()->SetActive(false); }
};

class ScriptTest : public testing::Test {
 protected:
  ScriptTest() {
    RegisterEngineComponents();
    ComponentTypes::Register<Reporter>("Reporter");
    ComponentTypes::Register<Closes>("Closes");
    ComponentTypes::Register<ClosesPopup>("ClosesPopup");
    // Behind and Cover share one place, and Cover is the larger, so a tap on Behind meets Cover.
    Node* page = Catalogue::ReadTemplate(R"({"children": {
      "Window": {"Reporter": {}, "TextView": "Hello there", "BoxArea": [3, 3]},
      "Behind": {"at": [0, 4], "BoxArea": 1},
      "Cover": {"at": [0, 4], "BoxArea": 2, "Closes": {}},
      "Name": {"at": [0, -4], "BoxArea": 2, "TextView": "", "TextField": {"View": ".", "Limit": 4}}
    }})",
                                         "Page");
    Root = page->Copy();
    page->DestroyNow();
  }
  ~ScriptTest() override {
    Root->DestroyNow();
    FrameLoop::Instance().Step(0);
  }

  Node* Root;
};

TEST_F(ScriptTest, StepsPlayTheGameAndWaitForWhatTheyName) {
  auto* name = Root->Find("Name")->Get<TextField>();
  std::string heard;
  name->Submitted.Add([&] { heard += "sent "; });
  name->Ended.Add([&] { heard += "ended "; });
  // The first expect has to wait about two seconds for its text. The limit of 4 counts letters,
  // not bytes, so "grüßen" becomes "grüß", and Backspace takes off the whole ß. Return submits and
  // ends the input, so the later x goes nowhere. Tapping Name starts a new input, which the tap
  // elsewhere ends without submitting: one "sent", two "ended".
  EXPECT_EQ(Script(R"(
    tap "Hello there"            # shows it two seconds later
    expect Page/Window "tapped"
    expect no "Hello there"
    drag Window 0 -2
    expect Window "dragged down"
    tap Name
    type grüßen
    expect Name "grüß"
    key Backspace
    key Return
    wait 0.1
    type x
    tap Name
    tap Window                   # elsewhere
  )")
                .Play(),
            "");
  EXPECT_EQ(name->Text(), "grü");
  EXPECT_EQ(heard, "sent ended ended ");
}

TEST_F(ScriptTest, UncoversWhatItIsToldToTap) {
  // Under this name uncover can get rid of the node, which hides itself when tapped. The next step
  // then reaches Behind.
  Root->Find("Cover")->SetName("Close");
  EXPECT_EQ(Script("uncover Behind\ntap Behind").Play(), "");
  // Compares only the beginning of the message, as more may follow the reason.
  EXPECT_EQ(Script("uncover Nobody").Play().find("line 1: uncover Nobody: it is not there"), 0u);
}

TEST_F(ScriptTest, UncoversWhatLiesBelowSeveralPopups) {
  Node* popups = Catalogue::ReadTemplate(R"({"children": {
    "Shop": {"BoxArea": 20, "children": {"Close": {"at": [5, 5], "BoxArea": 1, "ClosesPopup": {}}}},
    "Thanks": {"BoxArea": 20, "children": {"Close": {"at": [5, -5], "BoxArea": 1, "ClosesPopup": {}}}}
  }})",
                                         "Popups");
  popups->SetParent(Root);
  // Both popups are large enough to lie over Name, so a single uncover has to close one after the
  // other.
  EXPECT_EQ(Script("uncover Name\ntap Name").Play(), "");
}

TEST_F(ScriptTest, AFailureNamesItsLineAndReason) {
  // Play stops at the first failing step; lines count from 1.
  EXPECT_EQ(Script("wait 0.1\ntap Behind\ntap Window").Play(), "line 2: tap Behind: Page/Cover lies over it");
  EXPECT_EQ(Script("expect Nobody").Play(),
            "line 1: expect Nobody: it is not there; what can be tapped: Cover, Name, Window");
  EXPECT_EQ(Script("expect Window \"Bye\"").Play(), "line 1: expect Window \"Bye\": it shows \"Hello there\"");
  EXPECT_EQ(Script("jump Window").Play(), "line 1: jump Window: there is no such step");
  EXPECT_EQ(Script("wait long").Play(), "line 1: wait long: long is no number");
}

}  // namespace
