/*
 * Checks how LevelManager chooses the level to play, from the player's row in the tables or from a
 * value test that replaces it, and what it does when a level is passed. A test prepares rows and
 * value tests first and then calls Run, which builds a new manager from them. Parts turns the
 * current level into a short text, so one comparison covers both the boards and their order. The
 * stored strings for attempts, test history and test state are compared literally, because a later
 * run has to read them back.
 */
#include <deque>

#include "foundation/events/EventBus.h"
#include "game/core/level/LevelFixture.h"
#include "game/core/level/LevelManager.h"
#include "game/core/level/LevelPlayCounter.h"
#include "player/config/ConfigLevelValueTestRawMeta.h"

namespace GameCore {
namespace {

class LevelManagerTest : public LevelTest {
 protected:
  LevelManagerTest() {
    // Everything is shipped, so nothing is downloaded.
    Ship("AllTemplates.json", R"({"Templates": ["t1", "t2", "t3", "t4", "t5", "t6"]})");
  }
  // The manager was given pointers to Tests and to the table rows, so it is reset before those
  // members are destroyed.
  ~LevelManagerTest() override { LevelManager::Reset(); }

  // A new run of the game with the tables and tests as they are now.
  void Run() {
    LevelManager::Reset();
    // Stored preferences are read afresh, while Player.Level is a plain field and keeps its value.
    Restart();
    std::vector<const Player::ConfigLevelValueTestRawMeta*> tests;
    for (const auto& test : Tests) tests.push_back(&test);
    LevelManager::Instance().Init(Tables(), tests);
  }
  void AddTest(int level, int chance, const std::string& ids) {
    // A deque does not move its elements when one is added at the end, so pointers to earlier
    // tests stay valid.
    auto& test = Tests.emplace_back();
    test.TestLevelIndex = level;
    test.TestLevelIndexProb = chance;
    test.LevelIdList = ids;
  }

  struct RewardHome : HostHome {
    std::string Told;
    // Told collects the calls in order, so a test can compare the sequence as well as the amounts.
    void KeepLevelPassRewardCoin(int coins) override { Told += std::to_string(coins) + " "; }
  };
  std::deque<Player::ConfigLevelValueTestRawMeta> Tests;
  static std::string Parts() {
    const auto level = LevelManager::Instance().GetCurrentLevelId();
    if (!level) return "none";
    std::string text;
    for (const auto& part : level->PartInfos) {
      text += part.PartRawMeta.LevelId + "." + std::to_string(part.DupIndex) + " ";
    }
    return text;
  }
};

TEST_F(LevelManagerTest, BuildsTheCurrentLevelFromItsRow) {
  // The ids of a row are split at the bars. The empty piece and the unknown id in the second row
  // are skipped, which leaves L2 and L4, and the third row has nothing left at all.
  MakeTables({"L1", "L2||L4|gone", "|"});
  List[1].Type = Player::LevelType::SuperHard;
  List[1].LevelCoin = 60;
  List[1].RewardCoinMultiple = 2;
  Run();
  EXPECT_EQ(Parts(), "L1.0 ");
  Player.Level = 2;
  // One recorded attempt makes the DupIndex of both parts 1, where the unplayed first level had 0.
  LevelPlayCounter::RecordPlayCount(2);
  EXPECT_EQ(Parts(), "L2.1 L4.1 ");
  const auto level = LevelManager::Instance().GetCurrentLevelId();
  EXPECT_EQ(level->LevelType, Player::LevelType::SuperHard);
  EXPECT_EQ(level->LevelCoin, 60);
  EXPECT_EQ(level->LevelMultiple, 2);
  Player.Level = 3;
  EXPECT_EQ(Parts(), "none") << "a row without ids";
  // The list ends at level 3, so there is no row for this one.
  Player.Level = 4;
  EXPECT_FALSE(LevelManager::Instance().HasNextLevel());
  EXPECT_EQ(Parts(), "none");
  EXPECT_EQ(LevelManager::Instance().GetLevelTypeByIndex(3), Player::LevelType::Normal);
}

TEST_F(LevelManagerTest, APassedLevelMovesThePlayerOn) {
  MakeTables({"L1", "L2"});
  Run();
  LevelManager& manager = LevelManager::Instance();
  RewardHome home;
  HostHome::SetCurrent(&home);
  Foundation::EventBus::AddListener(LevelManager::LevelFinish,
                                    [&](const Foundation::EventParam*) { home.Told += "finish"; });
  manager.FinishCurrentLevel(5, 20, {});
  // The listener and the current host both refer to the local home, so they are removed before the
  // checks.
  Foundation::EventBus::ClearAllListener(LevelManager::LevelFinish);
  HostHome::SetCurrent(nullptr);
  // The player's reward of 5 + 20 is passed to the home before the finish event goes out.
  EXPECT_EQ(home.Told, "25 finish");
  EXPECT_EQ(manager.GetCurrentLevelIndex(), 2);
  EXPECT_EQ(manager.GetUserAvgCost(), 20);
  EXPECT_EQ(ILevelSequence::Current().GetCurrentLevelIndex(), 2);
}

TEST_F(LevelManagerTest, CountsTheAttemptsAtOneLevel) {
  constexpr const char* Key = "GamePlayLogEnterLevelCount";
  // The stored text is a level and its count joined by three plus signs. Another level, a count
  // that is no number, a third part or an empty text all read as 0 attempts.
  for (const auto& [stored, level, count] :
       {std::tuple("15+++4", 15, 4), {"15+++4", 5, 0}, {"7+++x", 7, 0}, {"7+++1+++2", 7, 0}, {"", 1, 0}}) {
    Engine::StoredSettings::SetText(Key, stored);
    EXPECT_EQ(LevelPlayCounter::GetPlayCount(level), count) << stored;
  }
  Engine::StoredSettings::SetText(Key, "15+++4");
  LevelPlayCounter::RecordPlayCount(15);
  EXPECT_EQ(Engine::StoredSettings::GetText(Key), "15+++5");
  // Only one level is remembered, so recording another one overwrites the old count and starts at
  // 1.
  LevelPlayCounter::RecordPlayCount(5);
  EXPECT_EQ(Engine::StoredSettings::GetText(Key), "5+++1");
}

TEST_F(LevelManagerTest, ATestLevelStaysUntilItIsPassed) {
  Config.Set("level_value_test_switch", true);
  // L2 comes up soon, L9 does not exist; L1 is the player's own level, which may be tried.
  AddTest(1, 150, "L2|L9|L4|L5");
  AddTest(2, -5, "L6");
  AddTest(3, 100, "L4|");
  MakeTables({"L1|L3", "L2", "L3"});
  List[0].LevelCoin = 20;
  Run();
  EXPECT_EQ(Parts(), "L4.0 ");
  EXPECT_TRUE(LevelManager::Instance().IsTestLevel());
  // The row's 20 coins belong to the normal level and are not carried over to the test level.
  EXPECT_EQ(LevelManager::Instance().GetCurrentLevelId()->LevelCoin, 0);

  Random.IsHigh = true;  // a new draw would give L5
  Run();
  EXPECT_EQ(Parts(), "L4.0 ") << "the choice outlives the run";

  LevelManager::Instance().FinishCurrentLevel(0, 0, {});
  EXPECT_EQ(Parts(), "L2.0 ") << "a chance of 0";
  EXPECT_FALSE(LevelManager::Instance().IsTestLevel());
  LevelManager::Instance().FinishCurrentLevel(0, 0, {});
  EXPECT_EQ(Parts(), "L3.0 ") << "L4 was played already";
  // History entries hold the level counted from 0 and the board that was played there. The third
  // level has not been passed yet, so it appears only in the state below.
  EXPECT_EQ(Foundation::QVPreferences::GetString("ValueTestManagerHistoryLevelListV2"), "0:L4|1:L2|");
  EXPECT_EQ(Foundation::QVPreferences::GetString("ValueTestManagerCurrentTestStateKeyV2"), "2:NoNeedToTest");
}

TEST_F(LevelManagerTest, ATestLevelWithoutItsFileGivesWayToTheNormalOne) {
  Config.Set("level_value_test_switch", true);
  AddTest(1, 100, "L4");
  MakeTables({"L1", "L2", "L3"});
  Run();
  EXPECT_EQ(Parts(), "L4.0 ");
  // t4 is the template of board L4. The next query already falls back to the row, without a new
  // run.
  TemplateFileManager::Instance().MarkTemplateFileMissing("t4");
  EXPECT_EQ(Parts(), "L1.0 ");
  EXPECT_FALSE(LevelManager::Instance().IsTestLevel());
}

TEST_F(LevelManagerTest, TheTestHistoryKeepsTheLatestLevels) {
  constexpr const char* Key = "ValueTestManagerHistoryLevelListV2";
  std::string history;
  // These are 29 valid entries, 20 to 48. Malformed pieces are appended to them below.
  for (int i = 20; i < 49; ++i) history += std::to_string(i) + ":L" + std::to_string(i) + "|";
  MakeTables(std::vector<std::string>(60, "L1"));
  Run();
  Player.Level = 50;
  Foundation::QVPreferences::SetString(Key, history + "x:L|7|");
  LevelManager::Instance().FinishCurrentLevel(0, 0, {});
  EXPECT_EQ(Foundation::QVPreferences::GetString(Key), history + "x:L|7|") << "left alone while the tests are off";

  Config.Set("level_value_test_switch", true);
  // The finish above moved the player to 51, so the level is set back to 50, which the history
  // writes as 49.
  Player.Level = 50;
  Run();
  LevelManager::Instance().FinishCurrentLevel(0, 0, {});
  const std::string kept = Foundation::QVPreferences::GetString(Key);
  // Entries 20 to 28 have gone. The new entry directly follows 48, so the malformed pieces no
  // longer stand between them.
  EXPECT_TRUE(kept.starts_with("29:L29|30:")) << kept;
  EXPECT_TRUE(kept.ends_with("48:L48|49:L1|")) << kept;
}

}  // namespace
}  // namespace GameCore
