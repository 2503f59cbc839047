/*
 * Loads pictures into views from a local HTTP server, from memory, from files and from the
 * package, and checks what is shown, which callbacks run and how many requests the server sees. A
 * view is given an address and a target file, then frames are run until it is no longer loading.
 * Two clocks matter: the game time that each step adds and the real time in which the server
 * answers. The icon cache, the downloads and the session are singletons, so the fixture resets
 * them after each test.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "framework/FrameworkComponents.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"
#include "uikit/UiKitComponents.h"
#include "uikit/image/CacheImage.h"
#include "uikit/network/CaptivePortalWatchDog.h"
#include "uikit/screen/_Global.h"

namespace UiKit {
namespace {

using Engine::Node;
using Engine::Texture;
using TestSupport::HttpAnswer;

// The pictures are of one colour; the tests tell them apart by their width.
std::string Png(int width, int height) {
  return Engine::PictureFile::WritePng(Engine::Pixels::Filled(width, height, 0xFF0000FF));
}

class PictureTest : public testing::Test {
 protected:
  // Component types are registered once for the suite, and before any fixture writes or uses a
  // template that names one.
  static void SetUpTestSuite() {
    Engine::RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    RegisterUiKitComponents();
  }

  PictureTest() {
    Engine::Folders::SetPackage(Folder / "package");
    // A minimal template for the loading indicator, with nothing in it but the component.
    Engine::Files::WriteSafely(Folder / "package/templates/BellwortBase/Prefab/uGUI/_Common/Loading.json",
                               R"({"CacheImageDefaultLoading": {}})");
    // The size matters to the test that moves a view off the screen and back.
    Engine::Screen::Instance().SetPixelSize(1080, 1920);
    Engine::Screen::Instance().Fit();
    Root = Node::Create("UIRoot");
    Root->AddComponent<Engine::ScreenBox>();
    _Global::Init();
    Foundation::QVFAppInfo::Init();
    Icons.Init();
    Server.Answer("/good.png", HttpAnswer{.Body = Png(40, 30)});
  }
  // The views go first, then two frames run while the managers still exist, and only after that
  // are these reset. In another order a late answer could reach a manager that is gone.
  ~PictureTest() override {
    Root->DestroyNow();
    Frames(2);
    QVIconManager::Reset();
    Foundation::QVDownloadManager::Reset();
    Foundation::QVFSessionMgr::Reset();
    Foundation::QVFAppInfo::Reset();
    Engine::Folders::SetPackage({});
  }

  // The picture component is added last, when the box and the "bg" child are already in place.
  CacheImage* AddView() const {
    Node* node = Root->AddChild("Picture");
    node->AddComponent<Engine::CanvasBox>();
    node->AddChild("bg")->AddComponent<Engine::SpriteView>();
    return node->AddComponent<CacheImage>();
  }
  // Each frame is 0.01 seconds of game time but at least one millisecond of real time. Without the
  // sleep the server's threads would hardly get a chance to answer.
  void Frames(int count) {
    for (int i = 0; i < count; ++i) {
      Engine::FrameLoop::Instance().Step(0.01);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }
  LoadingStatus EndOf(const CacheImage& view) {
    // Runs at least one frame, even if the view has finished already. There is no upper limit, so
    // a load that does not end hangs the test.
    do Frames(1);
    while (view.GetLoadingStatus() == LoadingStatus::Loading);
    return view.GetLoadingStatus();
  }
  // Success adds "+" and failure "-" to the common string, so it shows the outcomes in order.
  LoadingStatus Load(CacheImage& view, const std::string& url, const std::string& des) {
    view.SetNewInfo(
        url, Folder / des, [this] { Heard += "+"; }, [this] { Heard += "-"; });
    return EndOf(view);
  }

  TestSupport::TestFolder Folder;
  TestSupport::HttpServer Server;
  QVIconManager& Icons = QVIconManager::Instance();
  Node* Root;
  std::string Heard;
};

TEST_F(PictureTest, ComesFromAServerThenFromMemoryFromItsFileAndFromThePackage) {
  CacheImage& view = *AddView();
  std::vector<bool> indicator;
  view.LoadingIconStatusChangeAction = [&](bool isShown) { indicator.push_back(isShown); };
  EXPECT_EQ(Load(view, Server.Address("/good.png"), "good"), LoadingStatus::FinishWithSuccess);
  EXPECT_EQ(view.GetDisplayTexture()->Width(), 40);
  // The indicator is told once to appear and once to go, not again on each frame.
  EXPECT_EQ(indicator, (std::vector<bool>{true, false}));
  // The same address and file are answered from memory inside the call: the callback has run
  // before any frame has passed.
  view.SetNewInfo(view.URL(), view.Des(), [this] { Heard += "again"; });
  EXPECT_EQ(Heard, "+again");

  // Switched off it lets go of the picture, and has it back at once.
  view.Owner()->SetActive(false);
  EXPECT_EQ(view.GetDisplayTexture(), nullptr);
  view.Owner()->SetActive(true);
  EXPECT_NE(view.GetDisplayTexture(), nullptr);

  view.ClearCachedTexture();
  // With memory cleared and no address given, only the file can supply the picture. The request
  // count below is still 1.
  EXPECT_EQ(Load(view, "", "good"), LoadingStatus::FinishWithSuccess);
  EXPECT_EQ(Server.Requests().size(), 1u);

  Engine::Files::WriteSafely(Folder / "package/content/a.png", Png(8, 8));
  view.SetNewInfo(Engine::FileAddress(Folder / "package/content/a.png"), Folder / "a.png");
  EXPECT_EQ(view.GetLoadingStatus(), LoadingStatus::FinishWithFail);  // it is copied first
  while (view.GetLoadingStatus() != LoadingStatus::FinishWithSuccess) Frames(1);
  EXPECT_EQ(view.GetDisplayTexture()->Width(), 8);
}

TEST_F(PictureTest, AViewMayKeepItsPictureForItself) {
  CacheImage& view = *AddView();
  // A picture kept by its view does not enter the shared cache, which is why it also survives
  // switching the node off.
  view.KeepTexture();
  view.NeedLoadingUi(false);
  EXPECT_EQ(Load(view, Server.Address("/good.png"), "good"), LoadingStatus::FinishWithSuccess);
  view.Owner()->SetActive(false);
  EXPECT_NE(view.GetDisplayTexture(), nullptr);
  EXPECT_EQ(Icons.GetCachedTexture(view.URL(), view.Des()), nullptr);
  // Without the loading display no such child is created.
  EXPECT_EQ(view.Owner()->Find("Loading"), nullptr);
}

TEST_F(PictureTest, WhateverAServerDoesTheNextPictureComes) {
  // A normal answer whose body is not a picture, as a sign-in page of a public network gives it.
  Server.Answer("/page", HttpAnswer{.Body = "<html>Sign in</html>"});
  // The connection breaks after 100 bytes, in the middle of the picture.
  Server.Answer("/cut", HttpAnswer{.Body = Png(400, 300), .BreakAfter = 100});
  Server.Answer("/silent", HttpAnswer{.DelaySeconds = 60});
  for (const std::string path : {"/missing", "/page", "/cut", "/silent"}) {
    CacheImage& failing = *AddView();
    // Each failing view gets a good one behind it, which must not be held up.
    CacheImage& good = *AddView();
    Heard.clear();
    failing.SetNewInfo(Server.Address(path), Folder / path.substr(1), nullptr, [this] { Heard += "failed"; });
    good.SetNewInfo(Server.Address("/good.png"), Folder / ("good behind " + path.substr(1)));
    // Game time jumps by 301 seconds a step, so the view gives up without the test waiting for the
    // 60 real seconds of the server.
    while (path == "/silent" && failing.GetLoadingStatus() == LoadingStatus::Loading) {
      Engine::FrameLoop::Instance().Step(301);  // seconds
    }
    EXPECT_EQ(EndOf(good), LoadingStatus::FinishWithSuccess) << path;
    EXPECT_EQ(EndOf(failing), LoadingStatus::FinishWithFail) << path;
    // The failure is reported exactly once.
    EXPECT_EQ(Heard, "failed") << path;
  }
}

TEST_F(PictureTest, AFailedPictureIsTriedAgainWhenItComesBackAndWithTheNetwork) {
  CacheImage& view = *AddView();
  Node& node = *view.Owner();
  // The server does not know this address yet, so the first try has to fail.
  EXPECT_EQ(Load(view, Server.Address("/late.png"), "late"), LoadingStatus::FinishWithFail);
  const Engine::Vec2 home = node.LocalPosition();
  node.SetLocalPosition({5'000, 0});
  // One frame with the view far outside the 1080 pixels of the screen lets it notice that it has
  // left. Coming back then starts the second try.
  Frames(1);
  node.SetLocalPosition(home);
  EXPECT_EQ(EndOf(view), LoadingStatus::FinishWithFail);
  EXPECT_EQ(Server.Requests("/late.png").size(), 2u);

  Server.Answer("/late.png", HttpAnswer{.Body = Png(40, 30)});
  // The news that the network is back makes the failed view try again on its own, without new
  // information being set: two failures, then a success.
  CaptivePortalWatchDog::Instance().NetworkReachableEvent();
  EXPECT_EQ(EndOf(view), LoadingStatus::FinishWithSuccess);
  EXPECT_EQ(Heard, "--+");
}

TEST_F(PictureTest, AnswersForAnEarlierPictureChangeNothing) {
  Server.Answer("/slow.png", HttpAnswer{.Body = Png(80, 80), .DelaySeconds = 0.03});
  CacheImage& view = *AddView();
  view.SetNewInfo(Server.Address("/slow.png"), Folder / "slow", [this] { Heard += "slow"; });
  // Three frames let the slow request get under way before the view is given another picture.
  Frames(3);
  EXPECT_EQ(Load(view, Server.Address("/good.png"), "good"), LoadingStatus::FinishWithSuccess);
  // Forty frames take at least 40 milliseconds, longer than the 30 of the slow answer. It arrives
  // within this time, and must change neither the width of 40 nor call "slow".
  Frames(40);
  EXPECT_EQ(view.GetDisplayTexture()->Width(), 40);
  EXPECT_EQ(Heard, "+");
}

TEST_F(PictureTest, AFailingViewKeepsNobodyWaiting) {
  TestSupport::FaultRecorder recorder;
  CacheImage& other = *AddView();
  // Both views wait for the same address and file and share one request. The first one's callback
  // throws, which is recorded as one fault, and the second still gets its picture.
  AddView()->SetNewInfo(Server.Address("/good.png"), Folder / "good",
                        []() -> void { throw std::runtime_error("broken"); });
  other.SetNewInfo(Server.Address("/good.png"), Folder / "good");
  EXPECT_EQ(EndOf(other), LoadingStatus::FinishWithSuccess);
  EXPECT_EQ(recorder.Faults().size(), 1u);
  EXPECT_EQ(Server.Requests().size(), 1u);
  // Nor does one that is answered from memory.
  EXPECT_NO_THROW(
      AddView()->SetNewInfo(other.URL(), other.Des(), []() -> void { throw std::runtime_error("broken"); }));
}

TEST_F(PictureTest, APictureThatIsFetchedAsAFileIsReadFromIt) {
  // The delay keeps the file download running while the view asks for the same picture. The view
  // then waits for that file and sends no request of its own.
  Server.Answer("/both.png", HttpAnswer{.Body = Png(40, 30), .DelaySeconds = 0.03});
  const auto file = std::make_shared<Foundation::QVFileDownloader>();
  file->SetUrl(Server.Address("/both.png"), Folder / "both");
  file->Start();
  EXPECT_EQ(Load(*AddView(), file->Url(), "both"), LoadingStatus::FinishWithSuccess);
  EXPECT_EQ(Server.Requests().size(), 1u);
}

TEST_F(PictureTest, TheCacheIsTrimmedButKeepsWhatIsShown) {
  // Holding these pointers is what makes the first 15 textures count as in use.
  std::vector<Texture::Ptr> shown;
  const auto count = [&] {
    int cached = 0;
    // Looks up all 101 names, from "0" to "100", and counts those that are still cached.
    for (int i = 0; i <= 100; ++i) cached += Icons.GetCachedTexture("", std::to_string(i)) != nullptr;
    return cached;
  };
  for (int i = 0; i < 100; ++i) {
    const auto texture = Texture::FromPixels(Engine::Pixels::Filled(1, 1, 0));
    if (i < 15) shown.push_back(texture);
    Icons.AddCachedImage("", std::to_string(i), texture);
  }
  EXPECT_EQ(count(), 100);
  Icons.AddCachedImage("", "100", Texture::FromPixels(Engine::Pixels::Filled(1, 1, 0)));
  // A hundred fit. The next one trims the cache to half of that, not just by one.
  EXPECT_EQ(count(), 50);
  Engine::AppEvents::Instance().SetFocus(false);
  // Coming back to the foreground trims again, below 50, but the 15 that are held must still be
  // the same textures.
  Engine::AppEvents::Instance().SetFocus(true);
  EXPECT_LT(count(), 50);
  for (int i = 0; i < 15; ++i) EXPECT_EQ(Icons.GetCachedTexture("", std::to_string(i)), shown[i]);
  shown.clear();
  Icons.ClearCache();
  // With nothing in use any more, clearing still leaves ten behind.
  EXPECT_EQ(count(), 10);
}

}  // namespace
}  // namespace UiKit
