/*
 * Shows native dialogs and works them with scripts, which return an empty text when each step
 * succeeded. The fixture registers the components and dialogs once for the suite, and Show counts
 * the presses of the button in Presses. One test covers links and closing by hand, the other a
 * dialog that appears while drawing is off.
 */
#include <gtest/gtest.h>

#include "app/dialogs/GameDialogs.h"
#include "engine/base/Files.h"
#include "engine/draw/Screen.h"
#include "engine/script/Script.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "kit/KitComponents.h"
#include "support/Folders.h"
#include "support/Outside.h"
#include "uikit/UiKitComponents.h"

using Engine::Script;

namespace {

class DialogTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    Engine::Folders::SetPackage(TestSupport::BuildFolder() + "/package");
    Engine::RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    UiKit::RegisterUiKitComponents();
    App::RegisterKitComponents();
    App::GameDialogs::Register();
  }
  void Show(const std::string& message) {
    Engine::NativeDialogs::Current().Show({"Title", message, "OK"}, [this] { ++Presses; });
  }
  int Presses = 0;
};

TEST_F(DialogTest, LinksOpenPagesAndOnlyTheButtonCloses) {
  TestSupport::Browser browser;
  // The second link goes over several lines.
  Show(
      "Read <a href=\"https://a.example/?x=1&y=2\">this </a>or <a href=\"https://b.example\">"
      "that, which is so long that it needs more than a single line of the dialog</a>.  ");
  // Neither link nor the tap beside them may close the dialog, and the long wait shows that time
  // does not close it either while the screen is drawn.
  EXPECT_EQ(Script("expect Message \"Read\"\ntap Link1\ntap Link2\ntap 0 9\nwait 9\nexpect Dialog").Play(), "");
  EXPECT_EQ(browser.Opened, (std::vector<std::string>{"https://a.example/?x=1&y=2", "https://b.example"}));
  EXPECT_EQ(Presses, 0);
  EXPECT_EQ(Script("tap \"OK\"\nexpect no Dialog").Play(), "");
  EXPECT_EQ(Presses, 1);
}

TEST_F(DialogTest, OneThatNobodyCanSeeClosesItself) {
  // The screen is shared by all tests, so drawing is switched on again at the end.
  Engine::Screen::Instance().SetDrawing(false);
  Show("Hello");
  // The dialog is still there after 2 seconds and gone after 4, and this counts as a press of OK.
  EXPECT_EQ(Script("wait 2\nexpect Dialog\nwait 2\nexpect no Dialog").Play(), "");
  EXPECT_EQ(Presses, 1);
  bool isUnseen = false;
  // With a fourth field the unseen dialog calls that instead of the press callback, so Presses
  // stays at 1.
  Engine::NativeDialogs::Current().Show({"Title", "Yes?", "OK", [&] { isUnseen = true; }}, [this] { ++Presses; });
  EXPECT_EQ(Script("wait 4\nexpect no Dialog").Play(), "");
  EXPECT_TRUE(isUnseen && Presses == 1);
  Engine::Screen::Instance().SetDrawing(true);
}

}  // namespace
