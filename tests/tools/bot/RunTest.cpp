// Whole runs in the rules, their records and their replays.

#include <gmock/gmock.h>

#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "game/core/report/UserActionRecorder.h"
#include "support/FaultRecorder.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/record/LevelBotHistoricUserActionCreator.h"
#include "tools/bot/record/LevelBotRemoteUserActionCreator.h"
#include "tools/bot/run/LevelBotRunnerWithoutView.h"

using Foundation::QVPreferences;
using GameCore::AssetEnum;
using GameCore::CoreTest;
using GameCore::PartStatus;
using Remote::QVDBUtil;
using testing::ElementsAre;
using testing::HasSubstr;

namespace Tools {

// The user database and the bot's switch are reached through static functions and fields, so they
// would outlast a test. The destructor drops the one and turns off the other. The first test
// relies on this when it expects record ids to begin at 1.
class RunTest : public CoreTest {
 protected:
  ~RunTest() override {
    QVDBUtil::RemoveSqLiteConnection(QVDBUtil::UserDbName);
    LevelBotConfig::IsEnabled = false;
  }

  // Two layers, won by any order of taps that keeps to few kinds.
  void StartBoard(const std::string& variant = "") {
    std::vector<Tile> tiles;
    // The second 18 tiles lie one layer up and one cell to the right, each across the tiles
    // beneath. In twelve neighbouring numbers, i * 7 % 12 takes each value from 0 to 11 once, so
    // the four kinds come three times each, nine times in all 36. Tile i = 20, for example, stands
    // at x 5, y 0, layer 1 with 140 % 12 % 4 = 0, which is id 1001.
    for (int i = 0; i < 36; ++i) tiles.push_back({i % 6 * 2 + i / 18, i % 18 / 6 * 2, i / 18, 1001 + i * 7 % 12 % 4});
    Start(tiles);
    // Set after Start, on the board that Start has made. The recorder's LevelDupId ends with this
    // text: "10|3" gives "t_10|3".
    Board().ReportInfo.DupPara = variant;
  }
  // The end must be told exactly once, whether the run is won or breaks off.
  void Run() {
    int ends = 0;
    LevelBotRunnerWithoutView().StartRun([&] { ++ends; });
    EXPECT_EQ(ends, 1);
  }
  static std::vector<UserActionMeta> Rows() {
    return QVDBUtil::GetSqLiteConnection(QVDBUtil::UserDbName)->Select<UserActionMeta>("ORDER BY RecordId");
  }
  // Gives each row as action number, colon, tile numbers and a blank, such as "1:3 ". The rows of
  // all runs share one table, so firstRow skips the runs before the one of interest.
  static std::string Steps(int firstRow = 0) {
    std::string steps;
    const auto rows = Rows();
    for (size_t i = firstRow; i < rows.size(); ++i) {
      steps += std::to_string(rows[i].ActionNum) + ":" + rows[i].TileNums + " ";
    }
    return steps;
  }
  // Does by hand what a run does: actions go from the creator to the handler until the creator has
  // none left. Saving comes last, because Rows and Steps read only what is in the database.
  void Play(IUserActionCreator& creator) {
    LevelBotUserActionRecorder recorder;
    LevelBotUserActionHandlerWithoutView handler(recorder);
    while (const auto action = creator.CreateUserAction()) handler.HandleUserAction(*action);
    recorder.SaveUserActionMeta();
  }
};

// RepeatCount counts the runs of one LevelDupId, while RecordId goes on over all runs. With 36
// rows in each run, the second ends at RecordId 72, and the rows from index 72 on belong to the
// third.
TEST_F(RunTest, WonRunsAreRecordedAndTheSameNumberPlaysTheSame) {
  StartBoard("10|3");
  Run();
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::Success);
  const std::string first = Steps();
  const auto rows = Rows();
  const int count = static_cast<int>(rows.size());
  ASSERT_EQ(count, 36);
  EXPECT_EQ(rows.front().RecordId, 1);
  EXPECT_EQ(rows.back().StepNum, count);
  EXPECT_EQ(rows.back().LevelDupId, "t_10|3");

  StartBoard("10|3");
  Run();
  EXPECT_EQ(Rows().back().RepeatCount, 2);
  EXPECT_EQ(Rows().back().RecordId, 2 * count);

  StartBoard("10|4");  // another variant begins at 1, and here with the same board
  Run();
  EXPECT_EQ(Rows().back().RepeatCount, 1);
  EXPECT_EQ(Steps(2 * count), first);
}

TEST_F(RunTest, RunsThatEndOtherwiseLeaveALineAndNoRows) {
  // The recorder lives for one call, so each case sees only its own faults, and the last of them
  // is the one compared.
  const auto faultOf = [this](const std::vector<GameCore::LevelSaveData>& parts) {
    const TestSupport::FaultRecorder log;
    StartParts(parts);
    Run();
    return log.Faults().empty() ? "" : log.Faults().back();
  };
  std::vector<Tile> kinds;
  // Twelve kinds with one tile each can never match, so the bar fills up until the bot reaches for
  // a magnet.
  for (int i = 0; i < 12; ++i) kinds.push_back({i % 6 * 2, i / 6 * 2, 0, 1001 + i});
  EXPECT_THAT(faultOf({File(kinds)}), HasSubstr("run error t- UseProp too much"));  // the player owns no magnet
  EXPECT_THAT(faultOf({File({{0, 0, 0, Stone}, {4, 0, 0, A}})}), HasSubstr("run error t- "));
  // The three A clear the first part while a second one waits, and the run ends there with a
  // fault.
  const auto part = File({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}});
  EXPECT_THAT(faultOf({part, part}), HasSubstr("run error t- part over"));
  EXPECT_TRUE(Rows().empty());
}

TEST_F(RunTest, ARecordedRunIsReplayed) {
  StartBoard();
  Run();
  const std::string steps = Steps();
  const int count = static_cast<int>(Rows().size());

  // Chooses the run to replay by its RepeatCount; 1 is the run just made. The same board is
  // started again so that the recorded tile numbers fit.
  QVPreferences::SetInt(LevelBotConfig::KeyAutoRunBotReplayRepeatCount, 1);
  StartBoard();
  LevelBotHistoricUserActionCreator creator;
  Play(creator);
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::Success);
  // The replay is recorded as well, behind the first count rows, and must read the same.
  EXPECT_EQ(Steps(count), steps);

  const TestSupport::FaultRecorder log;
  // No run has the number 5, so the creator gives no action and reports one fault.
  QVPreferences::SetInt(LevelBotConfig::KeyAutoRunBotReplayRepeatCount, 5);
  EXPECT_FALSE(LevelBotHistoricUserActionCreator().CreateUserAction());
  EXPECT_THAT(log.Faults(), ElementsAre("AutoTest - No play history levelId: t_ savedRepeatCount: 5||P2"));
}

TEST_F(RunTest, StepsOfAPlayerAreReplayed) {
  const auto setUp = [this] {
    Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, A}, {6, 0, 0, B}, {8, 0, 0, A}, {10, 0, 0, B}});
  };
  Config.Set("user_level_replay_report_switch", true);
  Player.Props[AssetEnum::magneto] = 1;
  Player.TargetCounts[AssetEnum::magneto] = 1;
  setUp();
  GameCore::UserActionRecorder recorder;
  // Tile 2 is a B. The magnet then takes the other two, 4 and 6, which leaves the A tiles 1, 3 and
  // 5 for the taps that win.
  recorder.OnClickTileFinished(Game().OnClickTile(Num(2)).Actions);
  recorder.OnUsePropFinished(AssetEnum::magneto, Game().OnPropClick(AssetEnum::magneto).Actions);
  for (const int number : {1, 3, 5}) recorder.OnClickTileFinished(Game().OnClickTile(Num(number)).Actions);
  ASSERT_EQ(Game().GetPartStatus(), PartStatus::Success);
  recorder.ReportUserRecord();
  const std::string steps = Reports.Sent.back().second.At("replay_info").AsText();

  LevelBotConfig::SetServerHistory(steps);
  // The text is kept though it reads as empty here: the creator below finds it once IsEnabled is
  // true.
  EXPECT_EQ(LevelBotConfig::ServerHistory(), "");  // in the normal game
  LevelBotConfig::IsEnabled = true;
  // The recorded game used up the magnet, so the replay needs another one.
  Player.Props[AssetEnum::magneto] = 1;
  setUp();
  LevelBotRemoteUserActionCreator creator;
  Play(creator);
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::Success) << steps;

  // The text must be set before the creator is made, since the creator reads it in its
  // constructor.
  const auto replay = [this](const std::vector<Tile>& tiles, const char* text) {
    LevelBotConfig::SetServerHistory(text);
    Start(tiles);
    LevelBotRemoteUserActionCreator player;
    Play(player);
  };
  Player.Props[AssetEnum::bag_spring_4] = 1;
  Player.TargetCounts[AssetEnum::bag_spring_4] = 3;
  // Seven kinds fill the bar. A revive sends three of them to the stage, and the player goes on.
  std::vector<Tile> kinds;
  for (int i = 0; i < 9; ++i) kinds.push_back({i * 2, 0, 0, 1001 + i});
  replay(kinds, "1#11|1#12|1#13|1#14|1#15|1#16|1#17|9#107-6-5|1#18");
  EXPECT_EQ(Game().GetPartStatus(), PartStatus::OnGoing);
  // The taps bring 1 to 7 into the bar, the revive takes 5, 6 and 7 out again, and the tap on 8
  // follows.
  EXPECT_EQ(BagText(), "#1 #2 #3 #4 #8");
  // A tap on a tile that had no number, one that is not there any more, and a shuffle.
  replay({{0, 0, 0, A}, {0, 0, 1, B}, {4, 0, 0, C}}, "1#1FFFFFFFF|1#19|1#11|1#13");
  EXPECT_EQ(BagText(), "#3");
  // The last two rows are an action 17 without tiles and the tap on 3. Tile 1 lies beneath tile 2
  // and never reaches the bar.
  EXPECT_THAT(Steps(), testing::EndsWith("17: 1:3 "));

  // A letter for the action, for the first tile or for a later one, and no tile at all: each fails
  // while the creator is made, before an action is asked for.
  for (const char* wrong : {"x#11", "3#y1", "3#11-z", "3#"}) {
    LevelBotConfig::SetServerHistory(wrong);
    EXPECT_ANY_THROW(LevelBotRemoteUserActionCreator()) << wrong;
  }
}

}  // namespace Tools
