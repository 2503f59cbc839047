/*
 * Checks how the board for a level is chosen from its table row, the costs of earlier levels and
 * the number of attempts. Exam levels supply an average cost, and the thresholds in the row turn
 * this into one of three alternative boards. A separate choice picks the variant of the board by
 * attempt.
 */
#include "game/core/level/DupSelectHelper.h"
#include "game/core/level/FeatureValueHelper.h"
#include "game/core/level/LevelFixture.h"
#include "game/core/level/LevelIdSelectHelper.h"

namespace GameCore {
namespace {

class LevelChoiceTest : public LevelTest {
 protected:
  // The functions read the fixture each time they are called, so a test can change Player.Level or
  // PlayCount after the tables were made.
  LevelTables TablesOfPlayer() {
    LevelTables tables = Tables();
    tables.CurrentLevel = [this] { return Player.Level; };
    tables.PlayCount = [this] { return PlayCount; };
    return tables;
  }
  int PlayCount = 0;
};

TEST_F(LevelChoiceTest, AveragesTheCostOfTheLatestExamLevels) {
  MakeTables(std::vector<std::string>(12, "L1"));
  for (int level : {2, 5, 9, 11}) List[level - 1].Dda = Player::DDAType::Exam;
  const LevelTables tables = TablesOfPlayer();
  Player.Costs = {{2, 1000}, {5, 35}, {11, 20}, {7, 500}};
  Player.Level = 12;

  EXPECT_EQ(FeatureValueHelper::GetLastNExamLevelCostInfo(tables).AverageCost, 0) << "off by default";
  Config.Set("dda_level_cost_last_n", 3);
  // Going back from level 12, the exam levels are 11, 9 and 5 with costs 20, 0 and 35, so 55 / 3
  // gives 18. The 500 of level 7 is ignored, as that is no exam.
  const LevelCostInfo info = FeatureValueHelper::GetLastNExamLevelCostInfo(tables);
  EXPECT_EQ(info.ExamLevels, 3);
  EXPECT_EQ(info.SumCost, 55);
  EXPECT_EQ(info.AverageCost, 18) << "a level without a cost lowers it";
  // One exam level is found although three are asked for, and the sum is divided by the number
  // found.
  Player.Level = 2;
  EXPECT_EQ(FeatureValueHelper::GetLastNExamLevelCostInfo(tables).AverageCost, 1000) << "the level itself counts";
  Player.Level = 13;
  EXPECT_EQ(FeatureValueHelper::GetLastNExamLevelCostInfo(tables).ExamLevels, 0) << "beyond the table";
}

TEST_F(LevelChoiceTest, ChoosesTheBoardByTheThresholdsOfTheRow) {
  struct Case {
    Player::DDAType Type;
    const char* Matrix;
    int Cost;
    const char* LevelId;
    int Slot;
  };
  Config.Set("dda_level_cost_last_n", 1);
  using enum Player::DDAType;
  // A cost equal to a threshold stays below it: 30 gives the first board and 31 the second. The
  // unreadable x keeps its place as a threshold that 40 has passed, which leads to the third. An
  // empty text acts as one threshold of 0. Rows of another type keep their own board and slot 0.
  for (const Case& c : {Case{Normal, "30|60", 10, "own", 0}, Case{Exam, "30|60", 10, "own", 0},
                        Case{Player::DDAType{7}, "30|60", 10, "own", 0}, Case{DDA, "30|60", 30, "one", 1},
                        Case{DDA, "30|60", 31, "two", 2}, Case{DDA, "30|60", 61, "three", 3},
                        Case{DDA, "10|x|50", 40, "three", 3}, Case{DDA, "", 0, "one", 1}, Case{DDA, "", 1, "two", 2}}) {
    MakeTables({"own", "exam"});
    List[0].Dda = c.Type;
    List[0].DDAMatrix = c.Matrix;
    List[0].DDALevelId1 = "one";
    List[0].DDALevelId2 = "two";
    List[0].DDALevelId3 = "three";
    List[1].Dda = Exam;
    Player.Level = 2;
    // With one exam level to look at, the average is exactly the cost of the case.
    Player.Costs = {{2, c.Cost}};
    const LevelTables tables = TablesOfPlayer();
    const LevelIdInfo chosen = LevelIdSelectHelper::GetLevelIdInfo(tables, &List[0]);
    EXPECT_EQ(chosen.LevelId, c.LevelId) << c.Matrix << " " << c.Cost;
    EXPECT_EQ(chosen.DDALevelId, c.Slot);
  }
}

TEST_F(LevelChoiceTest, EachAttemptTakesTheNextVariant) {
  const LevelTables tables = TablesOfPlayer();
  LevelTables::Level level;
  // Ten variants have the indexes 0 to 9, and later attempts stay with the last one.
  for (const auto& [count, index] : {std::pair(0, 0), {1, 1}, {9, 9}, {13, 9}}) {
    PlayCount = count;
    EXPECT_EQ(DupSelectHelper::GetDupParaIndex(tables, level), index);
  }
  Config.Set("level_retry_change_dup", false);
  EXPECT_EQ(DupSelectHelper::GetDupParaIndex(tables, level), 0);
  level.RandomType = 1;
  // Makes the random source give the top of its range, which shows that the draw reaches index 9.
  Random.IsHigh = true;
  EXPECT_EQ(DupSelectHelper::GetDupParaIndex(tables, level), 9) << "any of them";
}

}  // namespace
}  // namespace GameCore
