// The level bot in the real game: on the screen, and on every board that ships.

#include <gmock/gmock.h>

#include "app/play/PlayFixture.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Json.h"
#include "engine/script/Script.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/host/Host.h"
#include "game/core/level/LevelInfoUtils.h"
#include "game/core/level/LevelManager.h"
#include "game/core/report/UserActionRecorder.h"
#include "game/core/service/IReviveViewService.h"
#include "kit/scenes/SceneActions.h"
#include "remote/config/QVDBUtil.h"
#include "support/TestSettings.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"
#include "tools/bot/record/UserActionMeta.h"
#include "tools/bot/run/LevelBotRunnerWithoutView.h"

using Foundation::QVPreferences;
using Remote::QVDBUtil;

namespace Tools {

namespace {

// Makes itself the current receiver of reports and keeps the steps of the latest replay report; an
// earlier one is overwritten. It has to exist before the run whose steps are wanted.
struct ReplayReports : GameCore::HostReports {
  ReplayReports() { SetCurrent(this); }
  void Log(const std::string& name, Engine::Value::Object fields) override {
    if (name == "user_level_replay") Steps = fields.At("replay_info").AsText();
  }
  void LogAppAction(const std::string&, int) override {}
  std::string Steps;
};

// Selects by the number of the run alone, not by level, so it suits tests that record a single
// level.
std::vector<UserActionMeta> RowsOfRun(int repeatCount) {
  return QVDBUtil::GetSqLiteConnection(QVDBUtil::UserDbName)
      ->Select<UserActionMeta>("WHERE RepeatCount = ? ORDER BY RecordId", {repeatCount});
}

std::string StepsOfRun(int repeatCount) {
  std::string steps;
  for (const UserActionMeta& row : RowsOfRun(repeatCount)) {
    steps += std::to_string(row.ActionNum) + ":" + row.TileNums + " ";
  }
  return steps;
}

}  // namespace

class BotPlayTest : public PlayTest {
 protected:
  ~BotPlayTest() override { LevelBotConfig::IsEnabled = false; }

  // Opens the level and looks on until nothing moves any more; whether it was won.
  static bool Watch(LevelBotPlayerMode mode, const GameCore::LevelInfo& level) {
    // Mode and switch are set before the scene opens. A run that is still going after 200 steps of
    // one second counts as lost.
    LevelBotConfig::SetIsInLevelBotMode(true);
    LevelBotConfig::SetLevelBotMode(mode);
    App::ScreenPlayer hand(1);
    App::SceneActions::GotoGameScene(level);
    hand.AwaitBoard();
    for (int seconds = 0; seconds < 200 && !LevelBotUtils::IsLevelFinished(); ++seconds) {
      FrameLoop::Instance().StepFor(1);
    }
    // Read before the extra three seconds, in which the game may move on from the finished level.
    const bool isWon = LevelBotUtils::IsLevelFinished();
    FrameLoop::Instance().StepFor(3);
    // A level that was not won is still open and has to be given up before the way home.
    if (!isWon) Level().ShowOutOfSpacePopupGiveUp();
    GoHome(hand);
    return isWon;
  }
};

TEST_F(BotPlayTest, ItPlaysOnTheScreenAndRepeatsRuns) {
  BeAt(3);
  const auto& levels = GameCore::LevelManager::Instance();
  GameCore::LevelInfo level = *levels.GetLevelInfoByIndex(2);
  // The copy gets one more part, so the recorded steps also have to carry over from one part to
  // the next.
  level.PartInfos.push_back(levels.GetLevelInfoByIndex(0)->PartInfos.front());
  LevelBotConfig::IsEnabled = true;
  ReplayReports reports;
  {
    TestSettings settings;
    settings.Set("user_level_replay_report_switch", true);
    ASSERT_TRUE(Watch(LevelBotPlayerMode::AutoRun, level));
  }
  // The mode falls back to None when a run is over, so Watch sets it anew each time.
  EXPECT_EQ(LevelBotConfig::GetLevelBotMode(), LevelBotPlayerMode::None);
  const std::string steps = StepsOfRun(1);
  ASSERT_FALSE(steps.empty());

  QVPreferences::SetInt(LevelBotConfig::KeyAutoRunBotReplayRepeatCount, 1);
  EXPECT_TRUE(Watch(LevelBotPlayerMode::LocalHistoryRun, level));
  // A replay is recorded as a run of its own: the local one becomes run 2, the one from the
  // reported steps run 3. Both must match run 1 step by step.
  EXPECT_EQ(StepsOfRun(2), steps);

  LevelBotConfig::SetServerHistory(reports.Steps);
  EXPECT_TRUE(Watch(LevelBotPlayerMode::ServerHistoryRun, level)) << reports.Steps;
  EXPECT_EQ(StepsOfRun(3), steps);
}

TEST_F(BotPlayTest, ARecordedReviveGoesOnWithoutAQuestion) {
  BeAt(100);
  GameCore::LevelInfo level;
  level.PartInfos = {GameCore::LevelInfoUtils::CreateLevelManually("t0100", 30, 1, 100, 1)};
  ReplayReports reports;
  const auto bar = [] { return GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles().size(); };
  {
    // Somebody fills the bar with pictures that do not match, revives and takes one more.
    TestSettings settings;
    settings.Set("user_level_replay_report_switch", true);
    Player::Ferrule::DoAction("gain_reward", "511_1");
    ASSERT_TRUE(GameManager::Instance().InitGame(level));
    GameCore::UserActionRecorder recorder;
    const auto tap = [&] {
      const TileList free = GameManager::GetViewService<GameCore::ITileViewService>().GetHighlightNormalTiles();
      // Only kinds with fewer than two tiles in the bar fit. No tap can then complete three, so
      // the bar fills up and the loop below ends.
      const auto fits = std::ranges::find_if(free, [](const auto* tile) {
        return GameManager::GetViewService<GameCore::IBagViewService>().GetBagTilesById(tile->GetTileId()).size() < 2;
      });
      recorder.OnClickTileFinished(GameManager::Instance().OnClickTile(**fits).Actions);
    };
    while (GameManager::Instance().GetPartStatus() == PartStatus::OnGoing) tap();
    const auto revive = GameManager::GetViewService<GameCore::IReviveViewService>().TryRevive(AssetEnum::bag_spring_1);
    // The revive is handed to the recorder like any other prop, between the taps, so that the
    // replay finds it in its place.
    recorder.OnUsePropFinished(revive.ReviveProp, revive.ActionModels);
    tap();
    recorder.ReportUserRecord();
  }
  // Counted now, because the scene opened below starts a new game in the same manager.
  const size_t tilesInBar = bar();
  ASSERT_EQ(GameManager::Instance().GetPartStatus(), PartStatus::OnGoing);

  LevelBotConfig::IsEnabled = true;
  LevelBotConfig::SetServerHistory(reports.Steps);
  LevelBotConfig::SetIsInLevelBotMode(true);
  LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode::ServerHistoryRun);
  App::ScreenPlayer hand(1);
  App::SceneActions::GotoGameScene(level);
  hand.AwaitBoard();
  FrameLoop::Instance().StepFor(20);
  // Still going on means that the replay revived by itself: the filled bar would otherwise have
  // ended the part. The same number of tiles shows that the last tap came too.
  EXPECT_EQ(GameManager::Instance().GetPartStatus(), PartStatus::OnGoing) << reports.Steps;
  EXPECT_EQ(bar(), tilesInBar);
  EXPECT_EQ(Engine::Script("expect no OutOfSpacePopup").Play(), "");
  ExpectSameOnScreen();
  LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode::None);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(hand);
}

// The mode is set but IsEnabled is not, and that alone must keep the bot out: after three seconds
// no tile has moved. The magnet then costs the player one as usual.
TEST_F(BotPlayTest, SwitchedOffItLeavesTheLevelToThePlayer) {
  BeAt(3);
  LevelBotConfig::SetIsInLevelBotMode(true);
  LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode::AutoRun);
  App::ScreenPlayer hand(1);
  hand.OpenLevel();
  const size_t tiles = TilesInPlay().size();
  FrameLoop::Instance().StepFor(3);
  EXPECT_EQ(TilesInPlay().size(), tiles);
  EXPECT_TRUE(GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles().empty());
  const auto& props = GameManager::GetViewService<GameCore::IPropViewService>();
  const int magnets = props.GetPropLeftCount(AssetEnum::magneto);
  GameManager::Instance().OnPropClick(AssetEnum::magneto);
  EXPECT_EQ(props.GetPropLeftCount(AssetEnum::magneto), magnets - 1);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(hand);
}

TEST_F(BotPlayTest, ItsPanelOpensAnyVariant) {
  BeAt(3);
  Engine::Node* overlay = Engine::Catalogue::Create("Debug/Overlay");
  // The first tap on AutoRun comes while TowerLucky is still empty and must leave the panel open.
  // Only the second one, after 100 is typed, starts the level. Play returns an empty text when
  // every line of the script went through.
  EXPECT_EQ(Engine::Script(R"(
    tap Switch
    tap AllButtons/LevelBotPanel
    tap LevelBotPanel/TemplateId
    type t0001
    tap LevelBotPanel/TileTypeCount
    type 3
    tap LevelBotPanel/TileTypeCountB
    type 1
    tap LevelBotPanel/RandomSeed
    type 7
    tap LevelBotPanel/AutoRun
    expect LevelBotPanel/AutoRun
    tap LevelBotPanel/TowerLucky
    type 100
    tap LevelBotPanel/AutoRun
  )")
                .Play(),
            "");  // nothing opens while a number is missing
  App::ScreenPlayer hand(1);
  hand.AwaitBoard();
  // The variant is put together in another order than the fields were filled: 3 kinds, seed 7,
  // tower luck 100, and 1 from TileTypeCountB.
  EXPECT_EQ(LevelBotUtils::GetLevelDupIdFromLevelPlayData(LevelBotUtils::RunningBoard()), "t0001_3|7|100|1");
  overlay->DestroyNow();
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(hand);
}

TEST_F(BotPlayTest, EveryShippedBoardComesToAnEnd) {
  BeAt(100);
  const auto list = Engine::Json::Parse(Engine::Resources::Text("VelmoraLevelData/AllTemplates").value_or(""));
  int wins = 0;
  int boards = 0;
  for (const auto& id : list["Templates"].AsList()) {
    SCOPED_TRACE(id.AsText());
    Player::Ferrule::DoAction("gain_reward", "503_30");
    GameCore::LevelInfo level;
    level.PartInfos = {GameCore::LevelInfoUtils::CreateLevelManually(id.AsText(), 5, 1, 100, 5)};
    ASSERT_TRUE(GameManager::Instance().InitGame(level));
    // Returns when the board is won or the run breaks off, so a board on which the bot never
    // stopped would hang the test here.
    LevelBotRunnerWithoutView().StartRun();
    wins += LevelBotUtils::IsLevelFinished();
    ++boards;
  }
  // Goes into the test report, so that the number of wins can be followed even while the test
  // passes.
  RecordProperty("won", std::to_string(wins) + " of " + std::to_string(boards));
  // More than half must be won: of 101 boards at least 51. An empty list fails too, since 0 is not
  // greater than 0.
  EXPECT_GT(wins, boards / 2);
}

}  // namespace Tools
