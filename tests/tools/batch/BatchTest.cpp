// A whole batch, with the steps of the start that it has for itself.

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Things.h"
#include "remote/config/QVDBUtil.h"
#include "support/FaultRecorder.h"
#include "support/WholeGame.h"
#include "tools/Project.h"
#include "tools/bot/batch/LevelBotBatchRunLauncher.h"
#include "tools/bot/batch/LevelBotBatchRunManager.h"
#include "tools/bot/batch/LevelBotBatchUtil.h"
#include "tools/bot/record/UserActionMeta.h"

using Engine::FrameLoop;
using testing::AllOf;
using testing::Contains;
using testing::HasSubstr;

namespace Tools {

// One started game runs three batches in turn: a list with good and bad rows, one whose command
// fails, and an empty one. The order matters, since the later checks look at what earlier batches
// left behind.
TEST(BatchTest, PlaysTheListInItsOrderAndShowsWhatCameOfIt) {
  TestSupport::WholeGame game;
  // Lies in the game's test folder, so it is removed together with it.
  Project::Folder = std::string(game.Folder / "project");
  std::filesystem::create_directories(Project::Folder / "assets/Editor");
  std::filesystem::copy(std::filesystem::path(TestSupport::SourceFolder()) / "assets/Editor/AutoBot",
                        LevelBotBatchUtil::AssetsFolder(), std::filesystem::copy_options::recursive);
  // Two lines of dashes follow the column names, so the rows themselves begin on the fourth line.
  const auto setList = [](const std::string& rows) {
    Engine::Files::WriteSafely(LevelBotBatchUtil::AssetsFolder() / "autobot.csv",
                               "TemplateId,TileTypeRange,RandomSeedRange,TowerLuckyRange,TileTypeCountBRange,PlayTimes,"
                               "ExpandOneInBag\n-\n-\n" +
                                   rows);
  };
  const auto start =
      Engine::RoutineRunner::Shared().Start(App::GameStart::RunWith(std::make_shared<LevelBotBatchRunLauncher>()));
  while (start.IsRunning()) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    FrameLoop::Instance().Step(0.05);
  }
  const auto run = [] {
    testing::internal::CaptureStdout();
    Engine::SceneLoader::Load(LevelBotBatchRunManager::SceneName);
    // Steps once before it asks, so that the loaded scene has had a frame when IsRunning is first
    // read.
    do FrameLoop::Instance().Step(0.05);
    while (LevelBotBatchRunManager::IsRunning());
    return testing::internal::GetCapturedStdout();
  };

  // Made only after the start, so the list holds what the batches report and nothing from loading.
  const TestSupport::FaultRecorder log;
  // The first row spans two tile type values with two plays each, which makes four runs. The
  // second has "5" where a range belongs, the third names a level that does not exist, the fourth
  // is good for one run, and the last has "x" for its number of plays.
  setList(
      "t0001,3-4,7-7,100-100,1-1,2,0-0\nt0002,5,0-0,100-100,1-1,1,0-0\nmissing,3-3,0-0,100-100,1-1,1,0-0\n"
      "t0002,3-3,0-0,100-100,1-1,1,0-0\nt0003,3-3,0-0,100-100,1-1,x,0-0\n");
  const std::string shown = run();
  const auto recorded = [] {
    std::vector<std::string> runs;
    // Taking only the first step of each run gives one row per run, and the order by RecordId
    // shows the order of play.
    for (const UserActionMeta& step : Remote::QVDBUtil::GetSqLiteConnection(Remote::QVDBUtil::UserDbName)
                                          ->Select<UserActionMeta>("WHERE StepNum = 1 ORDER BY RecordId")) {
      runs.push_back(step.LevelDupId + " " + std::to_string(step.RepeatCount));
    }
    return runs;
  };
  // In "t0001_3|7|100|1 2" the parts are the template, tile type value 3, seed 7, lucky value 100,
  // count 1 and, after the space, the second play.
  EXPECT_THAT(recorded(), testing::ElementsAre("t0001_3|7|100|1 1", "t0001_3|7|100|1 2", "t0001_4|7|100|1 1",
                                               "t0001_4|7|100|1 2", "t0002_3|0|100|1 1"));
  EXPECT_THAT(log.Faults(), Contains(HasSubstr("AutoRunBot autobot.csv error t0002,5,0-0,100-100,1-1,1,0-0")));
  EXPECT_THAT(log.Faults(), Contains(HasSubstr("AutoRunBot autobot.csv error t0003,")));
  EXPECT_THAT(log.Faults(), Contains(HasSubstr("RunNextLevelFail")));
  EXPECT_THAT(shown, AllOf(HasSubstr("execute py "), HasSubstr("t0001_3|7|100|1")));
  const Engine::Node* progress = Engine::Things::Find("Batch/Progress");
  ASSERT_TRUE(progress);
  EXPECT_EQ(Engine::Things::TextOf(*progress), "0%");
  EXPECT_FALSE(std::filesystem::is_empty(LevelBotBatchUtil::GetAutoBotOutputDir()));

  // Without level_data the command is expected to fail, yet the run itself is still recorded.
  std::filesystem::remove(LevelBotBatchUtil::AssetsFolder() / "level_data");
  setList("t0001,3-3,7-7,100-100,1-1,1,0-0\n");
  // Captured out here because run only captures the standard output.
  testing::internal::CaptureStderr();
  run();
  EXPECT_THAT(testing::internal::GetCapturedStderr(), HasSubstr("command execute error"));
  EXPECT_THAT(recorded(), testing::ElementsAre("t0001_3|7|100|1 1"));  // and nothing of the first batch

  // Leaves just the three heading lines, which must be reported as the latest fault.
  setList("");
  run();
  EXPECT_THAT(log.Faults().back(), HasSubstr("Batch run fail, msg: autobot.csv is empty or error"));
  EXPECT_FALSE(std::filesystem::is_empty(LevelBotBatchUtil::GetAutoBotOutputDir()));  // of the last batch
}

}  // namespace Tools
