/*
 * Checks an advert service that plays its adverts inside the engine. Scripts in JSON say what
 * becomes of each load, the fixture turns each notice into a line of text, and the tests step the
 * frame loop to let time pass. Small UI scripts tap the buttons of an advert and look for its
 * parts. Network, drawing and scene belong to the whole engine, so what a test changes there is
 * put back for the next one.
 */
#include <gmock/gmock.h>

#include "app/adverts/SimulatedAdverts.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Json.h"
#include "engine/base/MainThread.h"
#include "engine/device/AppEvents.h"
#include "engine/device/DeviceProfile.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxArea.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/script/Script.h"
#include "engine/sound/SoundDevice.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "kit/KitComponents.h"
#include "support/Folders.h"
#include "uikit/UiKitComponents.h"

namespace {

using namespace Engine;
using testing::ElementsAre;

// Counts the presses that get through to the game, which shows whether a page in front of it lets
// any pass.
struct Tile : Component, IPointerPress {
  void OnPointerPress(const PointerEvent&) override { ++Touches; }
  int Touches = 0;
};

class SimulatedAdvertsTest : public testing::Test {
 protected:
  // Runs once, before the first fixture is built, so the component types are known by the time any
  // test creates nodes or adverts.
  static void SetUpTestSuite() {
    Folders::SetPackage(TestSupport::BuildFolder() + "/package");
    RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    UiKit::RegisterUiKitComponents();
    App::RegisterKitComponents();
    App::SimulatedAdverts::Register();
  }

  SimulatedAdvertsTest() {
    // A load without a network is answered with -1009, so there has to be one before the first
    // test asks.
    SetNetwork(NetworkKind::LocalNetwork);
    // A unit takes its entries in turn: "int" is filled after one second, and its next load fails
    // with 204 after two.
    Adverts.SetScripts(Json::Parse(R"({
      "int": [{"Seconds": 1, "Network": "Reef", "Revenue": 0.02, "Length": 4}, {"Seconds": 2, "Error": 204}],
      "rew": [{"Seconds": 0, "Network": "Bay", "Revenue": 0.03, "Length": 8}],
      "odd": [{"Seconds": 0, "Network": "Bay", "Fate": "Fails"}, {"Seconds": 0, "Network": "Bay", "Fate": "Vanishes"}],
      "ban": [{"Seconds": 1, "Network": "Reef", "Revenue": 0.001}]})"));
    Adverts.Happened.Add([this](const AdEvent& event) {
      // The kind is the index, so the names must keep the order of the enum. A kind after the
      // ninth would read past the table.
      static const char* const kinds[] = {"request", "loaded", "load failed", "shown", "show failed",
                                          "clicked", "closed", "rewarded",    "paid"};
      std::string line = event.UnitId + " " + kinds[static_cast<int>(event.Is)];
      if (event.ErrorCode != 0) line += " " + std::to_string(event.ErrorCode);
      // No expected line has this ending, so a notice that arrives on the main thread makes a
      // comparison fail.
      if (MainThread::Is()) line += " on the main thread";
      Notices.push_back(line);
    });
  }
  // The profile belongs to the whole program and would hand the network of this test on to others.
  ~SimulatedAdvertsTest() override { DeviceProfile::Reset(); }

  void SetNetwork(NetworkKind network) {
    DeviceProfile profile;
    profile.Network = network;
    DeviceProfile::SetCurrent(profile);
  }
  std::vector<std::string> After(double seconds) {
    FrameLoop::Instance().StepFor(seconds);
    return std::exchange(Notices, {});
  }
  // Loads the unit and answers the notices of its show until the steps are done.
  std::vector<std::string> Show(AdFormat format, const std::string& unit, const std::string& steps) {
    Adverts.Load(format, unit);
    // Waits for the load and drops its notices, so that the answer of this helper begins with the
    // show.
    After(1.1);
    EXPECT_TRUE(Adverts.IsReady(format, unit));
    Adverts.Show(format, unit, "place");
    // Showing uses the advert up at once, before its page is closed.
    EXPECT_FALSE(Adverts.IsReady(format, unit));
    EXPECT_EQ(Script(steps).Play(), "");
    // A few more frames let the last notices arrive after the steps are done.
    return After(0.1);
  }

  App::SimulatedAdverts Adverts;
  std::vector<std::string> Notices;
};

TEST_F(SimulatedAdvertsTest, AnswersByItsScripts) {
  Adverts.Load(AdFormat::Interstitial, "int");
  // A load of a unit that is already under way is passed over: one request and one answer follow.
  Adverts.Load(AdFormat::Interstitial, "int");
  // Nothing is told within the call itself; even the request is noticed only once frames pass.
  EXPECT_TRUE(Notices.empty());
  EXPECT_THAT(After(0.9), ElementsAre("int request"));
  EXPECT_THAT(After(0.2), ElementsAre("int loaded"));
  EXPECT_TRUE(Adverts.IsReady(AdFormat::Interstitial, "int"));
  // The unit is ready only in the format it was loaded for.
  EXPECT_FALSE(Adverts.IsReady(AdFormat::Rewarded, "int"));
  // Gets the failing second entry, which also proves that the doubled call above used up none.
  Adverts.Load(AdFormat::Interstitial, "int");
  EXPECT_THAT(After(2.1), ElementsAre("int request", "int load failed 204"));
  Adverts.Load(AdFormat::Rewarded, "");
  EXPECT_THAT(After(0.1), ElementsAre(" request", " load failed 204"));
  // Without a network the script is not waited for: the answer comes within a tenth of a second,
  // though both entries take a second or more.
  SetNetwork(NetworkKind::None);
  Adverts.Load(AdFormat::Interstitial, "int");
  EXPECT_THAT(After(0.1), ElementsAre("int request", "int load failed -1009"));
}

TEST_F(SimulatedAdvertsTest, NothingOfTheGameMovesBehindAPage) {
  // A tile under the very spot that the presses below hit.
  Node* node = Node::Create("tile");
  auto* area = node->AddComponent<BoxArea>();
  area->SetSize({3, 3});
  auto* tile = node->AddComponent<Tile>();
  Adverts.Load(AdFormat::Interstitial, "int");
  After(1.1);

  const double before = GameTime::Now();
  Adverts.Show(AdFormat::Interstitial, "int", "place");
  // Pressed before any frame has run since Show, so even a touch this early must be kept from the
  // tile.
  Input::Instance().Press(Screen::Instance().ToPixels({}));
  FrameLoop::Instance().Step(0.01);
  Input::Instance().Release(Screen::Instance().ToPixels({}));
  // The advert is 4 seconds long, so after 2 there is no Close yet. The tap then lands on the
  // page, not on the tile.
  EXPECT_EQ(Script("expect Advert\nwait 2\nexpect no Advert/Close\ntap 0 0\nwait 1").Play(), "");
  EXPECT_EQ(tile->Touches, 0);
  // Three seconds of frames have passed, but the time of the game has stood still.
  EXPECT_EQ(GameTime::Now(), before);
  EXPECT_TRUE(SoundDevice::Instance().IsPaused());
  EXPECT_TRUE(!AppEvents::Instance().HasFocus() && AppEvents::Instance().IsVisible());

  // This second completes the 4 of the advert, so End and Close are there. Once the page is gone,
  // the last tap reaches the tile, which makes its single touch.
  EXPECT_EQ(
      Script("tap Page/Praise\nwait 1\nexpect Advert/End\ntap Advert/Close\nwait 1\nexpect no Advert\ntap 0 0").Play(),
      "");
  EXPECT_THAT(After(0), ElementsAre("int shown", "int paid", "int clicked", "int closed"));
  EXPECT_EQ(tile->Touches, 1);
  EXPECT_GT(GameTime::Now(), before);
  EXPECT_FALSE(SoundDevice::Instance().IsPaused());
  EXPECT_TRUE(AppEvents::Instance().HasFocus());
  // Removed at once, so that no later test finds the tile in the scene.
  node->DestroyNow();
}

TEST_F(SimulatedAdvertsTest, ARewardComesForAnAdvertWatchedToItsEnd) {
  // The advert is 8 seconds long: closing it after 7 brings no reward, while staying for 8.1 does,
  // even before it is closed.
  EXPECT_THAT(Show(AdFormat::Rewarded, "rew", "wait 7\ntap Advert/Close"),
              ElementsAre("rew shown", "rew paid", "rew closed"));
  EXPECT_THAT(Show(AdFormat::Rewarded, "rew", "wait 8.1\nexpect Advert/End"),
              ElementsAre("rew shown", "rew paid", "rew rewarded"));
  EXPECT_EQ(Script("tap Advert/Close").Play(), "");
  EXPECT_THAT(After(0.1), ElementsAre("rew closed"));
  // Without drawing there is nobody to tap Close, so the advert has to close by itself after its
  // reward.
  Screen::Instance().SetDrawing(false);
  EXPECT_THAT(Show(AdFormat::Rewarded, "rew", "wait 8.1\nexpect no Advert"),
              ElementsAre("rew shown", "rew paid", "rew rewarded", "rew closed"));
  Screen::Instance().SetDrawing(true);
  // The two fates of "odd": one show fails with a notice, the other ends without any, as a service
  // that falls silent would.
  EXPECT_THAT(Show(AdFormat::Rewarded, "odd", "expect no Advert"), ElementsAre("odd show failed -4205"));
  EXPECT_THAT(Show(AdFormat::Rewarded, "odd", "wait 9\nexpect no Advert"), ElementsAre());
  // Time must run again even after the show that told nothing of its end.
  EXPECT_EQ(GameTime::Scale(), 1);
}

TEST_F(SimulatedAdvertsTest, ABannerLoadsAnewWhileItIsOnTheScreen) {
  Adverts.CreateBanner("ban");
  // A banner that is not on the screen loads once and then rests, however long it waits.
  EXPECT_THAT(After(40), ElementsAre("ban request", "ban loaded"));
  EXPECT_EQ(Script("expect no Picture").Play(), "");
  Adverts.ShowBanner("ban");
  // The revenue is told when the banner is seen, not when it has loaded.
  EXPECT_THAT(After(20), ElementsAre("ban paid"));
  Adverts.HideBanner("ban");
  EXPECT_THAT(After(20), ElementsAre());
  Adverts.ShowBanner("ban");
  // A new load comes within twelve seconds of being shown again. Neither the 20 seconds on the
  // screen before nor the 20 hidden ones had brought one.
  EXPECT_THAT(After(12), ElementsAre("ban request", "ban loaded", "ban paid"));

  // The tap takes the focus from the game for about a second, as if another app had opened.
  EXPECT_EQ(Script("tap Picture/Praise").Play(), "");
  EXPECT_FALSE(AppEvents::Instance().HasFocus());
  EXPECT_THAT(After(1.1), ElementsAre("ban clicked"));
  EXPECT_TRUE(AppEvents::Instance().HasFocus());

  // The banner is still on the screen, but sixty seconds bring no further load.
  Adverts.StopBannerRefresh("ban");
  EXPECT_THAT(After(60), ElementsAre());
  Adverts.DestroyBanner("ban");
  EXPECT_EQ(Script("expect no Picture").Play(), "");
}

}  // namespace
