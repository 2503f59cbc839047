/*
 * Races the player against four competitors whose points grow with the clock, and checks rank,
 * prize and state. SetSpeeds has to write their table before Join, which starts the game and
 * enters the race on day 11 at 8 o'clock. After that each WinLevel(2) gives the player 3 points,
 * and the hours gone by give the competitors theirs. The goal is 15 points, or five such wins.
 */
#include "EventsFixture.h"
#include "events/rules/race/WaterRaceSystem.h"

using namespace Events;
using testing::ElementsAre;

class WaterRaceTest : public EventsFixture {
 protected:
  static WaterRaceSystem& Race() { return Get<WaterRaceSystem>(Type::WaterRace); }

  // points: of the four competitors in each hour.
  void SetSpeeds(const std::vector<int>& points) {
    std::string rows =
        "BotUserId,ActivityType,InitialValue,TargetCost,NormalV,QuickV,VerySlowV,SlowV\n"
        "int,int,int,int,float,float,float,float\n\n";
    int id = 1;
    for (const int point : points) {
      // Points per minute, the same in all four speed columns, so the pace does not depend on
      // which one is used. 15 becomes 0.25; 1 becomes 0.016667, which makes 1.00002 in an hour and
      // so reaches a whole point.
      const std::string speed = std::to_string(point / 60.0);
      rows += std::to_string(id++) + ",6,0,1000000," + speed + "," + speed + "," + speed + "," + speed + "\n";
    }
    Engine::Files::WriteSafely(Folder / "tables/config_server_activity_bot_strategy.csv", rows);
  }
  void Join() {
    StartGame();
    GoHome(11, 8);
    // A failed ASSERT leaves this helper only, and the calling test goes on.
    ASSERT_EQ(StateOf(Type::WaterRace), State::CanJoin);
    Do("claim_reward", Type::WaterRace, WaterRaceSystem::JoinTaskID, 0);
    ASSERT_EQ(StateOf(Type::WaterRace), State::Active);
  }
  static std::vector<std::pair<int, int>> Scores() {
    std::vector<std::pair<int, int>> scores;
    for (const auto& racer : Race().GetAllPlayers()) {
      // LastScore is the score at the look before. After 12 points the first call gives 0 and 12,
      // the next one 12 and 12.
      scores.emplace_back(static_cast<int>(racer.LastScore), racer.GetClientNowScore());
    }
    return scores;
  }
};

TEST_F(WaterRaceTest, TheThirdPlaceIsPaidAndTheNextRaceBeginsAfresh) {
  AddRow("config_server_activity_pvp_reward", "1,6,water_race,1,3,900|100_33");
  SetSpeeds({15, 15, 1, 0});
  Join();
  EXPECT_TRUE(Race().NeedShowFlow());
  Do("open_activity", Type::WaterRace);
  EXPECT_FALSE(Race().NeedShowFlow());
  EXPECT_EQ(Scores()[0], std::pair(0, 0));
  for (int i = 0; i < 4; ++i) WinLevel(2);
  EXPECT_EQ(Scores()[0], std::pair(0, 12));
  EXPECT_EQ(Scores()[0], std::pair(12, 12));

  GoHome(11, 10);  // the two fast ones have arrived, and wait
  EXPECT_EQ(StateOf(Type::WaterRace), State::Active);
  GoHome(11, 11);
  StartGame();
  WinLevel(2);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Completed);
  EXPECT_EQ(Race().GetCurrentPlayer().Rank, 3);
  EXPECT_EQ(Race().GetFinishReward(), "900|100_33");
  // A win after the finish adds nothing beyond 15.
  WinLevel(2);
  EXPECT_EQ(Race().GetCurrentPlayer().GetClientNowScore(), 15);

  Do("claim_reward", Type::WaterRace, WaterRaceSystem::FinishTaskID, 0);
  EXPECT_EQ(StateOf(Type::WaterRace), State::CanJoin);
  Do("claim_reward", Type::WaterRace, WaterRaceSystem::JoinTaskID, 0);
  const auto lanes = Race().GetAllPlayers();
  ASSERT_EQ(lanes.size(), 5u);
  EXPECT_TRUE(lanes[0].IsCurrentPlayer());
  for (size_t lane = 0; lane < lanes.size(); ++lane) {
    EXPECT_EQ(lanes[lane].NowScore, 0);
    // Lane 0 is the player's. No competitor may stand in the lane whose number is its own id.
    EXPECT_TRUE(lane == 0 || lanes[lane].Id != static_cast<int>(lane));
  }
  WinLevel(0);
  EXPECT_EQ(Race().GetCurrentPlayer().Rank, 1);  // not by the times of the first race
}

TEST_F(WaterRaceTest, WhoeverArrivesInTheSameUpdateStandsBehindThePlayer) {
  SetSpeeds({15, 15, 15, 15});
  Join();
  for (int i = 0; i < 4; ++i) WinLevel(2);
  // All four have 15 points by now, but the clock is moved without a visit home, so their arrival
  // is first noticed together with the win.
  SetTime(CycleStart.AddDays(10).AddHours(9));
  WinLevel(2);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Completed);
  EXPECT_EQ(Race().GetCurrentPlayer().Rank, 1);
}

TEST_F(WaterRaceTest, ThreeOthersEndItWithoutAPrize) {
  SetSpeeds({15, 15, 15, 0});
  Join();
  // Drops the events of joining, so that those below come from the end of the race.
  Analytics.Take();
  GoHome(11, 9);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Completed);
  EXPECT_EQ(Race().GetFinishReward(), "");
  GoTo(CycleStart.AddDays(12).AddHours(8));
  EXPECT_EQ(StateOf(Type::WaterRace), State::Expired);
  Do("claim_reward", Type::WaterRace, WaterRaceSystem::FinishTaskID, 0);
  EXPECT_EQ(StateOf(Type::WaterRace), State::NotEnable);
  EXPECT_THAT(Analytics.TakeActivities(),
              testing::IsSupersetOf({"activity_complete_task water_race 1", "activity_end water_race 1",
                                     "activity_finish water_race 1"}));
}

TEST_F(WaterRaceTest, AWrongClockEndsItOnlyWhenItIsDecided) {
  SetSpeeds({1, 1, 1, 1});
  Join();
  for (int i = 0; i < 4; ++i) WinLevel(2);
  GoHome(14, 9);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Expired);
  GoHome(11, 9);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Active);
  // Each competitor has 1 point for the hour since 8 o'clock. The days the clock was ahead have
  // added none.
  EXPECT_THAT(Scores(), testing::Contains(std::pair(0, 1)).Times(4));
  WinLevel(2);
  EXPECT_EQ(Race().GetCurrentPlayer().Rank, 1);

  // The prize waits.
  const std::string prize = Race().GetFinishReward();
  // The race is decided now, so this visit to day 14 ends it for good, and setting the clock back
  // does not reopen it.
  GoHome(14, 9);
  GoHome(11, 10);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Expired);
  EXPECT_EQ(Race().GetFinishReward(), prize);
}

TEST_F(WaterRaceTest, TooFewCompetitorsShowNoRace) {
  SetSpeeds({1, 1});
  Join();
  // Two competitors are too few for a race. The list is empty, without even the player, yet the
  // rank can still be asked for.
  EXPECT_TRUE(Race().GetAllPlayers().empty());
  WinLevel();
  EXPECT_EQ(Race().GetCurrentPlayer().Rank, 1);
}
