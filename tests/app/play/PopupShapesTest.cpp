// Every popup in windows of every shape.

#include "PlayFixture.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Json.h"
#include "engine/draw/Shapes.h"
#include "engine/input/BoxArea.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupBase.h"
#include "kit/component/PopupWindow.h"

namespace {

using Engine::Node;
using Engine::Rect;

// Builds popups straight from the catalogue, without opening them through the game, in a window of
// any size. The screen is shared by all tests of the program, so the destructor brings the usual
// size back.
class PopupShapesTest : public PlayTest {
 protected:
  static void SetWindow(int width, int height) {
    Engine::Screen::Instance().SetPixelSize(width, height);
    Framework::LayoutControl::Fit();
  }
  ~PopupShapesTest() override { SetWindow(1170, 2532); }

  // As it is when it is shown, without what its own code does.
  static Node* Open(const std::string& address) {
    Node* popup = Engine::Catalogue::Create(address, nullptr);
    for (auto* window : popup->GetAllInChildren<App::PopupWindow>()) window->Arrange();
    // A frame in which no time passes, so that nodes can settle before the content is fitted to
    // them.
    Engine::FrameLoop::Instance().Step(0);
    if (auto* base = popup->Get<Framework::PopupBase>()) base->FitContent();
    return popup;
  }
};

}  // namespace

TEST_F(PopupShapesTest, CanBeClosedInEveryWindow) {
  constexpr int Windows[][2] = {{960, 1030},  {1030, 960},  {1920, 1080}, {1080, 1920},
                                {1170, 2532}, {1536, 2048}, {1000, 1000}, {3000, 600}};
  // A list of names and addresses, so a popup added there is tested without a change here.
  const Engine::Value popups = Engine::Json::Parse(*Engine::Resources::Text("popups"));
  int count = 0;
  for (const auto& [width, height] : Windows) {
    SetWindow(width, height);
    const Rect window = Rect::Around({}, Framework::LayoutControl::GetScreenSize());
    for (const auto& [name, address] : popups.AsObject()) {
      Node* popup = Open(address.AsText());
      for (const auto* area : popup->GetAllInChildren<Engine::BoxArea>(true)) {
        if (area->Owner()->Name() != "Close") continue;
        ++count;
        const Rect close = Engine::BoundsOf(CornersOf(area->LocalRect(), area->Owner()->World()));
        // Both corners of the button's bounds lie in the window, so the whole button does. One
        // that is cut off in part can't pass.
        EXPECT_TRUE(window.Contains({close.X, close.Y}) && window.Contains({close.Right(), close.Top()}))
            << name << " at " << width << " x " << height << ": " << close.Top() << " of " << window.Top();
      }
      // The popup was created without a parent, so nothing else removes it before the next one is
      // opened.
      popup->DestroyNow();
    }
  }
  // Keeps the test from passing with nothing tested, say if no area were named Close any more.
  // Over 8 windows this asks for more than 25 buttons in each on average.
  EXPECT_GT(count, 200);
}
