#include "EventsFixture.h"
#include "events/rules/engine/ActivityRankingBotController.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/events/records/PersistHelper.h"

using namespace Events;
using testing::ElementsAre;

class CompetitorsTest : public EventsFixture {};

TEST_F(CompetitorsTest, ScoreByTheTimeAndThePlayer) {
  Player::ConfigServerActivityBotStrategyRawMeta row;
  row.InitialValue = 10;
  row.TargetCost = 100;
  row.NormalV = 1;
  row.QuickV = 2;
  row.VerySlowV = 0.25;
  row.SlowV = 0.5;
  const ActivityRankingBot bot(row, 1.5f);
  struct Case {
    int Cups, Cost;
    float Speed;
  };
  for (const Case& c : {Case{9, 149, 1}, {10, 149, 2}, {9, 150, 0.25}, {10, 150, 0.5}}) {
    Player::ActivityRankingBotInfo info;
    bot.UpdateInfo(info, CycleStart, {c.Cups, c.Cost}, 10);
    EXPECT_EQ(info.CupNumber, 10) << "the first update only starts the clock";
    info.CupNumber = 10.7f;
    bot.UpdateInfo(info, CycleStart.AddSeconds(59), {c.Cups, c.Cost}, 10);
    EXPECT_EQ(info.CupNumber, 10.7f);
    bot.UpdateInfo(info, CycleStart.AddMinutes(1), {c.Cups, c.Cost}, 10);
    EXPECT_FLOAT_EQ(info.CupNumber, 10.7f + c.Speed) << c.Cups << " " << c.Cost;
    bot.UpdateInfo(info, CycleStart, {c.Cups, c.Cost}, 10);
    EXPECT_EQ(info.LastTime, CycleStart.AddMinutes(1)) << "a clock set back";
  }
  // Each step sees the score of the one before: 10 minutes in the lead of the player, then 15 behind.
  Player::ActivityRankingBotInfo info;
  bot.UpdateInfo(info, CycleStart, {12, 0}, 10);
  bot.UpdateInfo(info, CycleStart.AddMinutes(25), {12, 0}, 10);
  EXPECT_FLOAT_EQ(info.CupNumber, 10 + 10 * 2 + 15);
  EXPECT_EQ(info.LastTime, CycleStart.AddMinutes(25));
}

TEST_F(CompetitorsTest, ANewEventHasSettingsOfItsOwn) {
  AddRow("config_server_activity", "7,regatta,1,,18,T");
  SetSetting("regatta_difficulty_firstn", "1.7");
  StartGame();
  Player::PersistHelper::Replace(Type::Ladder7, std::make_shared<Player::GoldenCupRecord>());
  EXPECT_EQ(ActivityRankingBotController(Type::Ladder7, 1).GetBotDifficulty(), 1.7f);
}

TEST_F(CompetitorsTest, KeepTheirNamesAndGetHarder) {
  SetSetting("golden_cup_difficulty_firstn", "1|1.1");
  SetSetting("golden_cup_difficulty_random", "1.2|1.3|1.4");
  StartGame();
  std::vector<float> difficulties;
  for (int join = 1; join <= 6; ++join) {
    difficulties.push_back(ActivityRankingBotController(Type::GoldenCup, join).GetBotDifficulty());
  }
  EXPECT_THAT(difficulties, ElementsAre(1, 1.1f, 1.2f, 1.3f, 1.4f, 1.2f));

  const auto names = [] {
    std::set<std::string> names;
    for (const auto* bot : ActivityRankingBotController(Type::GoldenCup, 1).GetBotInfos()) names.insert(bot->Name);
    return names;
  };
  const auto before = names();
  EXPECT_EQ(before.size(), 19u);
  StartGame();
  EXPECT_EQ(names(), before);
}
