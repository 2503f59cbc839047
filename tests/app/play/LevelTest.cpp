// What surrounds the play: parts, reports, questions, hints and faults.

#include <gmock/gmock.h>

#include "PlayFixture.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/device/AppEvents.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/host/Host.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/level/LevelManager.h"
#include "game/core/prop/PropClickHandler.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/controller/ScreenshotManager.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/hints/BeginnerGuideHelper.h"
#include "game/view/popups/param/BuyPropPopupParam.h"
#include "game/view/report/GamePlayPlugins.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "kit/features/IKeyDataReport.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/scenes/SceneActions.h"
#include "player/launch/FerruleLaunchModule_Sync.h"

using Engine::Script;
using GameView::BeginnerGuideControl;
using testing::ElementsAre;

namespace {

// Takes the place of the game's reports from its construction on and keeps what concerns levels in
// the order it was sent. Tests create it before the level opens, or they would miss level_enter.
struct Reports : GameCore::HostReports {
  Reports() { SetCurrent(this); }
  void Log(const std::string& name, Engine::Value::Object fields) override {
    if (!name.starts_with("level_")) return;
    // The status is added only where there is one: level_end with the status pass becomes
    // "level_end pass", while level_begin stays as it is.
    const Engine::Value* status = fields.Find("level_status");
    Sent.push_back(name + (status ? " " + status->AsText() : ""));
  }
  void LogAppAction(const std::string& name, int value) override {
    if (name == "level_enter") LoadingTime = value;
    // The prefix tells these from the entries of Log, since both go into the same list.
    if (name == "level_pass" || name == "level_fail") Sent.push_back("app " + name);
  }
  std::vector<std::string> Sent;
  int LoadingTime = 0;
};

// Level 1 with the first part of level 2 behind it. It is built on a copy, so the levels of the
// manager keep their own parts.
GameCore::LevelInfo TwoParts() {
  const auto& levels = GameCore::LevelManager::Instance();
  GameCore::LevelInfo level = *levels.GetLevelInfoByIndex(0);
  level.PartInfos.push_back(levels.GetLevelInfoByIndex(1)->PartInfos.front());
  return level;
}

// A folder there is in the way of every save.
std::filesystem::path SaveObstacle() {
  // Tests create a folder "full" below this path. A folder that is not empty cannot be replaced by
  // a file, and it takes remove_all to clear it away.
  return Engine::Folders::Persistent() / (std::string(Player::FerruleLaunchModule_Sync::FileName) + ".new");
}

}  // namespace

TEST_F(PlayTest, EachPartIsReportedAndTheLastOneWinsTheLevel) {
  BeAt(1);
  const int coins = Player::Ferrule::RootAttr().currency.current_coin;
  Reports reports;
  App::ScreenPlayer player(1);
  App::SceneActions::GotoGameScene(TwoParts());
  player.AwaitBoard();
  // Counts how often the plugins are told of an exit, which must happen once for each of the two
  // parts.
  struct Ends : GameView::IGamePlay {
    explicit Ends(int& count) : Count(count) {}
    void OnWillExit() override { ++Count; }
    int& Count;
  };
  // Lives outside the plugin because the level owns the plugin and may destroy it before the count
  // is read.
  int ends = 0;
  Level().Plugins().Add(std::make_unique<Ends>(ends));
  Level().Owner()->GetInChildren<GameView::CheckerBoardView>()->PartShown.Add([](GameCore::LevelPlayData&) {
    EXPECT_EQ(Level().Replay().RunningCount(), 0u);  // the last match has been seen
  });
  PlayLevel(player);
  FrameLoop::Instance().StepFor(2);
  // Each part enters, begins and ends for itself, but the app hears of a passed level only once,
  // after the last part.
  EXPECT_THAT(reports.Sent, ElementsAre("level_enter", "level_begin", "level_end pass", "level_enter", "level_begin",
                                        "level_end pass", "app level_pass"));
  EXPECT_EQ(ends, 2);
  GoHome(player);
  EXPECT_EQ(Player::Ferrule::RootAttr().level.current_level.Get(), 2);
  EXPECT_GT(Player::Ferrule::RootAttr().currency.current_coin.Get(), coins);
}

// The rules know of a win before the screen has shown the last match. Each round interrupts this
// gap in another way, and in the end the win must have counted exactly once.
TEST_F(PlayTest, AWinIsSavedOnceWhateverHappensWhileItIsShown) {
  const std::filesystem::path obstacle = SaveObstacle();
  auto& story = App::IStoryFeatures::Current();
  enum class While { Celebrating, PutAway, DiskIsFull };
  for (const While moment : {While::Celebrating, While::PutAway, While::DiskIsFull}) {
    SCOPED_TRACE(static_cast<int>(moment));
    BeAt(1);
    App::ScreenPlayer player(1);
    player.OpenLevel();
    const int stars = story.GetStarCount();
    // Level and stars have to move together: expect(0) wants level 1 and the old stars, expect(1)
    // wants level 2 and one star more.
    const auto expect = [&](int won) {
      EXPECT_EQ(Player::Ferrule::RootAttr().level.current_level.Get(), 1 + won);
      EXPECT_EQ(story.GetStarCount(), stars + won);
    };
    PlayLevel(player);
    EXPECT_GT(Level().Replay().RunningCount(), 0u);
    expect(0);  // the last match is not seen yet
    if (moment == While::PutAway) {
      // Going out of sight saves the win at once, as the game may not come back. The same check
      // after the replay shows that it is not counted again.
      Engine::AppEvents::Instance().SetVisible(false);
      expect(1);
      Engine::AppEvents::Instance().SetVisible(true);
    }
    // The obstacle is put up only now, after the win but before the replay ends, so it hits the
    // save of the win and nothing earlier.
    if (moment == While::DiskIsFull) std::filesystem::create_directories(obstacle / "full");
    while (Level().Replay().RunningCount() > 0) FrameLoop::Instance().StepFor(1.0 / 60);
    // A save that failed must leave neither the level nor the star behind in memory.
    expect(moment == While::DiskIsFull ? 0 : 1);
    // The popup comes in all three cases, even when the win could not be written.
    EXPECT_EQ(Script("expect no LevelPassPopup\n wait 2\n expect LevelPassPopup").Play(), "");
    // With the way free again, going home has to bring the win that was held back, which the last
    // check expects.
    std::filesystem::remove_all(obstacle);
    GoHome(player);
    expect(1);
  }
}

// Reports that throw, and a text stored under a key for a duration, must not keep a won level from
// counting.
TEST_F(PlayTest, FailingReportsTakeNoLevelBack) {
  struct BrokenReports : App::IKeyDataReport {
    BrokenReports() { SetCurrent(this); }
    void CheckToReportLevelPass(int) override { throw std::runtime_error("no report"); }
    void CheckToReportGameDuration(int) override { throw std::runtime_error("no report"); }
  } reports;
  BeAt(1);
  Foundation::QVPreferences::SetString("PageDuration_VelmoraPageDuration_duration", "long");
  App::ScreenPlayer player(1);
  player.OpenLevel();
  PlayLevel(player);
  FrameLoop::Instance().StepFor(2);
  EXPECT_EQ(Player::Ferrule::RootAttr().level.current_level.Get(), 2);
  GoHome(player);
}

TEST_F(PlayTest, ALevelReportsItsOwnLoadingTime) {
  BeAt(25);
  Reports reports;
  App::ScreenPlayer player(1);
  // This clock moves only when the test adds to it, so the loading time is exactly the 250
  // milliseconds added between the call and the finished board.
  Engine::SetClock clock(Engine::Clock::Current().UtcMilliseconds());
  Engine::Clock::SetCurrent(&clock);
  App::SceneActions::GotoGameScene(*GameCore::LevelManager::Instance().GetCurrentLevelId());
  clock.Milliseconds += 250;
  player.AwaitBoard();
  // The clock is a local variable, so it must be taken out of use before the test ends and leaves
  // a dangling pointer.
  Engine::Clock::SetCurrent(nullptr);
  EXPECT_EQ(reports.LoadingTime, 250);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(player);
}

TEST_F(PlayTest, ALevelIsLostOnceWhateverIsOpenMeanwhile) {
  BeAt(25);
  const int lives = Lives();
  Reports reports;
  App::ScreenPlayer player(1);
  player.OpenLevel();
  EXPECT_EQ(Script("tap TopBar/Settings\n tap CoreplaySettingsPopup/Content/Quit\n wait 1\n"
                   "expect QuitLevelRetainPopup")
                .Play(),
            "");
  // The new popup has to replace the question that is open, or the player could lose the level a
  // second time by answering it.
  Level().ShowPopup(PartStatus::Disaster);  // a dead end, found while the player hesitates
  EXPECT_EQ(Script("wait 1\n expect Content/TryAgain\n expect no QuitLevelRetainPopup").Play(), "");
  GoHome(player);
  // One life and one level_end for both ways of losing together.
  EXPECT_EQ(Lives(), lives - 1);
  EXPECT_THAT(reports.Sent, ElementsAre("level_enter", "level_end exit"));
}

TEST_F(PlayTest, WhoClosesTheGameInALevelIsAskedFirst) {
  auto& app = Engine::AppEvents::Instance();
  FrameLoop::Instance().StepFor(0.1);  // the home page has looked for a level that the last session left
  BeAt(2);
  const int lives = Lives();
  App::SceneActions::GotoGameScene(*GameCore::LevelManager::Instance().GetCurrentLevelId());
  app.Close();  // the level is on its way in
  // The question waits until the level has come in. Closing it means staying, so the game goes on
  // and no life is lost.
  EXPECT_EQ(
      Script("wait 3\n tap QuitLevelRetainPopup/Content/Card/Close\n wait 1\n expect no QuitLevelRetainPopup").Play(),
      "");
  EXPECT_FALSE(app.IsClosed());
  EXPECT_EQ(Lives(), lives);

  app.Close();
  app.Close();  // a double click: nothing could be read yet
  // The call after 0.8 seconds is still ignored. The one a second later, 1.8 seconds after the
  // question was asked, is taken as the answer: the game closes and the level is lost.
  FrameLoop::Instance().StepFor(0.8);
  app.Close();  // a slow one
  EXPECT_FALSE(app.IsClosed());
  FrameLoop::Instance().StepFor(1);
  app.Close();
  EXPECT_TRUE(app.IsClosed());
  EXPECT_EQ(Lives(), lives - 1);
  EXPECT_EQ(Player::Ferrule::RootAttr().level.state.Get(), Player::LevelState::LevelFailed);
  // AppEvents is shared, so the closed state is taken back before play goes on.
  app.Restart();
  FrameLoop::Instance().StepFor(0.5);

  App::ScreenPlayer player(1);
  Open(player, 1);
  PlayLevel(player);
  // Nothing is left to lose here, so the game closes at the first call without a question.
  app.Close();  // won, though the last match is still on its way to the bar
  EXPECT_TRUE(app.IsClosed());
  app.Restart();
  GoHome(player);
}

TEST_F(PlayTest, ALevelCostsALifeOnceItIsOpen) {
  BeAt(25);
  const auto& state = Player::Ferrule::RootAttr().level.state;
  const GameCore::LevelInfo level = *GameCore::LevelManager::Instance().GetCurrentLevelId();
  GameCore::LevelInfo damaged = level;
  // Only the copy points to the damaged template; the intact level is needed further down.
  damaged.PartInfos[0].PartRawMeta.TemplateId = "damaged";
  // A web page in place of the level, which cannot be read as a board.
  Engine::Files::WriteSafely(GameCore::DataPersistHelper::GetDiskFullPathWithTemplateId("damaged"), "<html>");
  for (int attempt = 0; attempt < 2; ++attempt) {  // the second time the file counts as missing
    App::SceneActions::GotoGameScene(damaged);
    EXPECT_EQ(Script("expect \"This level is still on its way. Please check your network.\"\n wait 4").Play(), "");
    // A level that cannot be opened leaves no scene behind and does not count as played.
    EXPECT_EQ(App::ScreenPlayer::Level(), nullptr);
    EXPECT_EQ(state.Get(), Player::LevelState::NotPlayYet);
  }

  App::SceneActions::GotoGameScene(level);
  // Asking for the level changes nothing yet. The state turns to Playing in the very frame in
  // which the level exists, which the loop of single frames catches.
  EXPECT_EQ(state.Get(), Player::LevelState::NotPlayYet);
  while (!App::ScreenPlayer::Level()) FrameLoop::Instance().StepFor(1.0 / 60);
  EXPECT_EQ(state.Get(), Player::LevelState::Playing);  // at once, though nothing can be tapped yet
  App::ScreenPlayer player(1);
  player.AwaitBoard();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, TwoQuickTapsOpenOneLevel) {
  BeAt(25);
  App::ScreenPlayer player(1);
  const GameCore::LevelInfo level = *GameCore::LevelManager::Instance().GetCurrentLevelId();
  App::SceneActions::GotoGameScene(level);
  App::SceneActions::GotoGameScene(level);
  FrameLoop::Instance().StepFor(1.0 / 60);
  // After one frame the mask must already catch all touches, otherwise a tap could still reach the
  // home page while the level loads.
  EXPECT_EQ(Engine::Things::Touchable(), "FullScreenClickMask");  // nor a story over it
  player.AwaitBoard();
  App::SceneActions::GotoGameScene(level);
  FrameLoop::Instance().StepFor(0.5);
  // Three calls were made, two before the level was there and one after, and still only one level
  // is loaded.
  EXPECT_EQ(Engine::SceneLoader::Loaded().size(), 2u);  // the home scene and the level
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, ADoubleClickOnQuitOnlyAsks) {
  App::ScreenPlayer player(1);
  Open(player, 25);
  const std::string click = "tap 0 -2.8\n";  // "Quit Level", and then "Leave"
  // Both buttons lie at the same point, so the second click of a pair would hit "Leave" at once.
  // It has to be ignored while the question is new; after a second the same click works.
  EXPECT_EQ(Script("tap TopBar/Settings\n wait 1\n" + click + click + "wait 1\n expect QuitLevelRetainPopup").Play(),
            "");
  EXPECT_EQ(Script(click + "expect no QuitLevelRetainPopup").Play(), "");
  GoHome(player);
}

TEST_F(PlayTest, PopupsGoWithTheirLevel) {
  App::ScreenPlayer player(1);
  Open(player, 25);
  const auto param = std::make_shared<GameView::BuyPropPopupParam>();
  param->ShowType = AssetEnum::undo;
  // The callback belongs to a player's answer. A popup that goes with its level has none, so it
  // must stay false.
  bool isTold = false;
  GameView::LevelPopups::Push("BuyPropPopup", param, [&] { isTold = true; });
  EXPECT_EQ(Script("wait 1\n expect BuyPropPopup").Play(), "");
  Level().UnloadScene();
  EXPECT_EQ(Script("wait 1\n expect no BuyPropPopup").Play(), "");
  EXPECT_FALSE(isTold);

  Open(player, 25);  // a strong hint holds tiles of the board
  while (!GameView::BeginnerGuideHelper::GetMatchingTile()) ASSERT_TRUE(player.TapNext());
  player.Settle();
  // The guide takes tiles out of the board to show them above it, and the level is unloaded while
  // it still has them.
  Level().Owner()->GetInChildren<GameView::CheckerBoardView>()->StartGuide(true);
  EXPECT_EQ(Script("expect StrongGuidePopup\n wait 0.5").Play(), "");
  Level().UnloadScene();
  EXPECT_EQ(Script("wait 1\n expect no StrongGuidePopup").Play(), "");
  Open(player, 25);
  player.Settle();
  // The level opened next must show all its tiles where the rules have them, with nothing left
  // over from the guide.
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, TryingAgainOpensAFreshLevel) {
  App::ScreenPlayer player(1);
  Open(player, 25);
  // Tiles are moved into the bag so that the empty bag at the end proves a new start and not a
  // continued level.
  for (int i = 0; i < 5; ++i) player.TapNext();
  Level().ShowOutOfSpacePopupGiveUp();
  EXPECT_EQ(Script("tap Content/TryAgain").Play(), "");
  const Engine::Node* home = Engine::SceneLoader::Find(App::SceneActions::HomeSceneName)->FindRoot("Main Camera");
  // One second, frame by frame: the camera of the home page may not come on even for a single
  // frame between the two levels.
  for (int frame = 0; frame < 60; ++frame) {
    FrameLoop::Instance().StepFor(1.0 / 60);
    EXPECT_FALSE(home->ActiveInTree()) << frame;
  }
  player.AwaitBoard();
  player.Settle();
  ExpectSameOnScreen();
  EXPECT_TRUE(GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles().empty());
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(player);
}

TEST_F(PlayTest, AStrongHintIsFollowedByATap) {
  BeAt(45);
  // Read before play because the count belongs to the player and may not start at 0.
  const int followed = Player::Ferrule::RootAttr().guide.tile_strong_count;
  App::ScreenPlayer player(1);
  player.OpenLevel();
  BeginnerGuideControl::SetAllowed(true);
  const auto& bag = GameManager::GetViewService<GameCore::IBagViewService>();
  const auto& board = GameManager::GetViewService<GameCore::ITileViewService>();
  // Fills the bag without ever completing a match: a tile is taken only while fewer than two of
  // its kind are in the bag. With two of a kind there, the third is passed over, until the bag is
  // full enough for the strong hint.
  while (!GamePlayerViewHelper::IsHighPressureStatus()) {
    const TileList free = board.GetHighlightNormalTiles();
    const auto next = std::find_if(free.begin(), free.end(), [&](const GameCore::TileData* tile) {
      return tile->CanResponseToPointerClick() && bag.GetBagTilesById(tile->GetTileId()).size() < 2;
    });
    // Without a tile to take, the next line would dereference the end of the list, so the test
    // stops here.
    ASSERT_NE(next, free.end());
    player.Tap(**next);
    FrameLoop::Instance().StepFor(0.5);
  }
  const auto match = GameView::BeginnerGuideHelper::GetMatchingTile();
  ASSERT_TRUE(match);
  EXPECT_EQ(Script("expect StrongGuidePopup \"Tap to match 3 tiles\"\n wait 0.5").Play(), "");
  player.Tap(*match->Target);
  FrameLoop::Instance().StepFor(1);
  player.Settle();
  EXPECT_EQ(Script("expect no StrongGuidePopup").Play(), "");
  ExpectSameOnScreen();
  // The hinted tile was the third of its kind, so its match has cleared that kind from the bag.
  EXPECT_TRUE(bag.GetBagTilesById(match->Target->GetTileId()).empty());
  EXPECT_EQ(Player::Ferrule::RootAttr().guide.tile_strong_count.Get(), followed + 1);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(player);
}

TEST_F(PlayTest, APropThatFailsDoesNotBlockTheNextOne) {
  struct Failing : GameCore::PropClickHandler {
    bool CanHandle(GameCore::RuleContext& context, AssetEnum prop) override {
      // Static, so the count goes on even if another handler is made: the very first question
      // throws and each later one gets the real answer.
      static int calls = 0;
      if (calls++ == 0) throw std::runtime_error("a fault of the rules");
      return PropClickHandler::CanHandle(context, prop);
    }
  };
  // Set before the level opens and taken back right after, so that only this level gets the
  // failing handler.
  GameManager::MakePropClickHandler = [] { return std::make_unique<Failing>(); };
  App::ScreenPlayer player(1);
  Open(player, 25);
  GameManager::MakePropClickHandler = nullptr;
  player.TapNext();
  player.Settle();
  Use(AssetEnum::undo, player);
  // The first undo failed and the tile is still in the bag. The second must work, which shows that
  // the fault did not leave the props locked.
  EXPECT_EQ(GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles().size(), 1u);
  Use(AssetEnum::undo, player);
  EXPECT_EQ(GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles().size(), 0u);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(player);
}

TEST_F(PlayTest, AReviveThatCannotBeSavedAsksAgain) {
  App::ScreenPlayer player(1);
  Open(player, 25);
  player.TapNext();
  player.Settle();
  const int coins = Player::Ferrule::RootAttr().currency.current_coin;
  const std::filesystem::path obstacle = SaveObstacle();
  // Put up after the tap has settled, so that the save of the revive is the one that fails.
  std::filesystem::create_directories(obstacle / "full");
  Level().ShowPopup(PartStatus::Failed);
  FrameLoop::Instance().StepFor(1);
  EXPECT_TRUE(player.AnswerPopup(true));
  // The way is free again before the next popup is looked for, so going home can save as usual.
  std::filesystem::remove_all(obstacle);
  EXPECT_EQ(Script("wait 1\n expect OutOfSpaceRetainPopup").Play(), "");
  // The price of the revive must not be lost when the revive itself could not be kept.
  EXPECT_EQ(Player::Ferrule::RootAttr().currency.current_coin.Get(), coins);
  GoHome(player);
}

TEST_F(PlayTest, EveryBoardOfALevelGetsItsPicture) {
  BeAt(1);
  const std::string folder = Folder() / "pictures";
  GameView::ScreenshotManager::Instance().StartLevelScreenshotWithDataList(TwoParts(), folder);
  // Ends as soon as the pictures are done, and after 20 seconds at the latest, so a series that
  // hangs fails the checks instead of blocking the test.
  for (int seconds = 0; seconds < 20 && GameView::ScreenshotManager::Instance().NeedLevelScreenShot(); ++seconds) {
    FrameLoop::Instance().StepFor(1);
  }
  FrameLoop::Instance().StepFor(0.5);
  EXPECT_EQ(App::ScreenPlayer::Level(), nullptr);
  const auto files = std::filesystem::directory_iterator(folder);
  // One picture for each of the two parts.
  EXPECT_EQ(std::distance(begin(files), end(files)), 2);
}

TEST_F(PlayTest, PicturesThatCannotGoOnLeaveTheNextLevelAlone) {
  BeAt(1);
  auto& pictures = GameView::ScreenshotManager::Instance();
  App::ScreenPlayer player(1);
  pictures.StartLevelScreenshotWithDataList(TwoParts(), Folder() / "half");
  player.AwaitBoard();
  // The level goes away in the middle of the series. The request must end with it, or the next
  // level would be photographed instead of played.
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(1);
  EXPECT_FALSE(pictures.NeedLevelScreenShot());

  // A file stands where the folder for the pictures should be, so no picture can be written.
  Engine::Files::WriteSafely(Folder() / "file", "no folder");
  pictures.StartLevelScreenshotWithDataList(TwoParts(), Folder() / "file");
  player.AwaitBoard();
  FrameLoop::Instance().StepFor(4);
  // Here the level has to close by itself, as nobody unloads it.
  EXPECT_EQ(App::ScreenPlayer::Level(), nullptr);
  EXPECT_FALSE(pictures.NeedLevelScreenShot());
}
