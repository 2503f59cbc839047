/*
 * Plays through the two events with a ranking, the cup and the flowers, from joining to the prize,
 * with clocks that jump, games that restart and grants or saves that fail. A level won inside the
 * window adds to the player's count, the end of the window fixes the rank, and a claim pays and
 * closes the event. Claims name a task: 0 is the reward for joining, 1 the prize for the rank.
 * GoHome moves the clock, runs a frame and goes to the home screen, whereas SetTime alone leaves
 * the game unaware until something asks for the time.
 */
#include "EventsFixture.h"
#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/leaderboard/FlowerFestivalSystem.h"
#include "events/rules/leaderboard/GoldenCupSystem.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/events/records/PersistHelper.h"

using namespace Events;
using Player::TaskRewardState;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

class LeaderboardTest : public EventsFixture {
 protected:
  // Asks for the system at each call, because StartGame resets the manager and a kept reference
  // would not outlive that.
  static GoldenCupSystem& Cup() { return Get<GoldenCupSystem>(Type::GoldenCup); }
  static FlowerFestivalSystem& Flowers() { return Get<FlowerFestivalSystem>(Type::FlowerFestival); }

  // Turns "activity_begin golden_cup 0" into "activity_begin 0". Each call empties the recorder,
  // reports of other events included, so a test sees only what came since its last call.
  std::vector<std::string> ReportsOf(const std::string& event) {
    std::vector<std::string> lines;
    for (const std::string& line : Analytics.TakeActivities()) {
      if (line.find(event) != line.npos) lines.push_back(Engine::Invariant::Replace(line, " " + event, ""));
    }
    return lines;
  }

  // The competitors as the test wants them: they stand still.
  void SetBots(const std::vector<std::string>& rows) {
    // The table needs its two header lines and the empty line before the rows. Call this before
    // StartGame. The callers' rows have 0 in the four columns ending in V, so a competitor keeps
    // its InitialValue.
    Engine::Files::WriteSafely(Folder / "tables/config_server_activity_bot_strategy.csv",
                               "BotUserId,ActivityType,InitialValue,TargetCost,NormalV,QuickV,VerySlowV,SlowV\n"
                               "int,int,int,int,float,float,float,float\n\n" +
                                   Engine::Invariant::Join(rows, "\n"));
  }
};

// A whole window of the cup, with the game closed in between.
TEST_F(LeaderboardTest, ThePlayerJoinsCollectsAndIsPaidOnce) {
  StartGame();
  GoHome(1, 9);
  WinLevel(1);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Active);
  // A win of level type 1 brings 2 cups, one of type 2 brings 5 and one of type 0 a single cup.
  // The 30 wins below therefore lead to 2 + 30 * 5 = 152.
  EXPECT_EQ(Cup().GetCupCount(), 2);
  EXPECT_EQ(Cup().GetJoinReward().GetTaskRewardState(), TaskRewardState::Available);
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 0, 0, Cup().GetJoinReward().GetTaskReward()));
  EXPECT_EQ(Cup().GetJoinReward().GetTaskRewardState(), TaskRewardState::Claimed);
  for (int i = 0; i < 30; ++i) WinLevel(2);
  EXPECT_THAT(ReportsOf("golden_cup"),
              ElementsAre("activity_begin 0", "activity_complete_task 0", "activity_get_reward 0"));

  SetTime(CycleStart.AddDays(5));
  StartGame();
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Expired);
  EXPECT_EQ(Cup().GetCupCount(), 152);
  EXPECT_EQ(Cup().GetCurrentRank(), 0);
  // The game began at level 40 and 31 levels were won, so the cup ended at 71. The win that
  // follows counts for neither the cups nor this number.
  EXPECT_EQ(Cup().GetLevelAtEndActivity(), 71);
  WinLevel(2);
  EXPECT_EQ(Cup().GetCupCount(), 152);
  // Another start after the end, to show that the end is reported once and not at each start.
  StartGame();
  EXPECT_THAT(ReportsOf("golden_cup"), ElementsAre("activity_complete_task 1", "activity_end 1"));

  const auto& reward = Cup().GetCurrentRankReward();
  EXPECT_EQ(reward.GetTaskRewardState(), TaskRewardState::Available);
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, reward.GetTaskReward()));
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
  EXPECT_EQ(Cup().GetCupCount(), 0);
  EXPECT_EQ(Cup().GetLevelAtEndActivity(), 71);
  // The second claim of the same prize leaves no report, so the list below has one reward and one
  // finish.
  Do("claim_reward", Type::GoldenCup, 1, 0);
  EXPECT_THAT(ReportsOf("golden_cup"), ElementsAre("activity_get_reward 1", "activity_finish 1"));
}

TEST_F(LeaderboardTest, AWrongClockEndsTheCupOnlyForWhoIsPaid) {
  StartGame();
  GoHome(8, 9);
  WinLevel();
  // With the clock a day back the cup looks expired, but nobody has claimed. Back on day 8 it goes
  // on with the cup already won, and the next win makes 2.
  GoHome(7, 9);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Expired);
  GoHome(8, 10);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Active);
  EXPECT_EQ(Cup().GetCurrentRankReward().GetTaskRewardState(), TaskRewardState::Unavailable);
  WinLevel();
  EXPECT_EQ(Cup().GetCupCount(), 2);

  // The same jump, but now the prize is taken, and that is final: the right time does not open
  // this cup again.
  GoHome(7, 9);
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, Cup().GetCurrentRankReward().GetTaskReward()));
  GoHome(8, 11);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
}

// The prize stood on the screen when the clock was put right.
TEST_F(LeaderboardTest, AScreenOfAWrongClockPaysNothing) {
  StartGame();
  for (const auto& [type, day, end] : {std::tuple(Type::GoldenCup, 1, 4), {Type::FlowerFestival, 5, 8}}) {
    GoHome(day, 9);
    WinLevel();
    auto& event = Get<LeaderboardSystem>(type);
    // Lifts the player far enough up to have a prize, which the assertion below relies on.
    event.AddItemNumber(1000);
    GoHome(end, 9);
    const auto prize = event.GetCurrentRankReward().GetTaskReward();
    ASSERT_TRUE(prize && event.GetUnclaimedRewardCount());
    // Half an hour after the win the window is open again, so the prize taken from the screen must
    // be refused. It stays claimable, as the second try after the end shows.
    GoHome(day, 9.5);
    const int coins = Root().currency.current_coin;
    EXPECT_FALSE(ActivityClaim::Claim(type, LeaderboardSystem::RankTaskID, 0, prize));
    EXPECT_EQ(Root().currency.current_coin, coins);
    GoHome(end, 9);
    EXPECT_TRUE(ActivityClaim::Claim(type, LeaderboardSystem::RankTaskID, 0, prize));
    EXPECT_GT(Root().currency.current_coin, coins);
  }
}

TEST_F(LeaderboardTest, ACupThatHasPaidIsOver) {
  StartGame();
  GoHome(1, 9);
  WinLevel();
  GoHome(4, 9);
  SetTime(CycleStart.AddHours(10));  // while its table is open
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, Cup().GetCurrentRankReward().GetTaskReward()));
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
}

// The competitors tire with it, whether the game was restarted between the cups or not.
TEST_F(LeaderboardTest, EffortCountsFromTheLastPrizeOn) {
  StartGame();
  GoHome(1, 9);
  WinLevel();
  GoHome(4, 9);
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, Cup().GetCurrentRankReward().GetTaskReward()));
  // Entered after the first prize was claimed, so these 700 belong to the second cup. There is no
  // StartGame in between, which covers the case without a restart.
  Root().level.per_level_cost.Edit().Set(42, 700);
  GoHome(8, 9);
  WinLevel();
  GoHome(8, 10);
  const auto& cup = Player::PersistHelper::Read<Player::GoldenCupRecord>(Type::GoldenCup);
  EXPECT_GE(cup.TaskValues.At(3).IntValue, 700);
}

TEST_F(LeaderboardTest, AFailedGrantLeavesTheRewardOpen) {
  StartGame();
  GoHome(1, 9);
  WinLevel();
  Player::IReporter::SetCurrent(nullptr);  // so that the grant fails
  EXPECT_FALSE(ActivityClaim::Claim(Type::GoldenCup, 0, 0, Cup().GetJoinReward().GetTaskReward()));
  EXPECT_EQ(Cup().GetJoinReward().GetTaskRewardState(), TaskRewardState::Available);
}

TEST_F(LeaderboardTest, AmongEqualsThePlayerStandsFirst) {
  SetBots({"0,4,5,0,0,0,0,0", "2,4,2,0,0,0,0,0", "3,4,2,0,0,0,0,0", "4,4,1,0,0,0,0,0"});
  StartGame();
  GoHome(1, 9);
  const auto order = [] {
    std::vector<std::optional<int>> ids;
    for (const auto& player : Cup().GetAllPlayers()) ids.push_back(player.BotUserId);
    return ids;
  };
  WinLevel(0);
  constexpr auto Me = std::nullopt;
  // The player has 1 point, as many as competitor 4, and stands before it. With 2 points the
  // player passes 2 and 3, who have 2 as well. An empty BotUserId marks the player.
  EXPECT_THAT(order(), ElementsAre(0, 2, 3, Me, 4));
  WinLevel(0);
  EXPECT_THAT(order(), ElementsAre(0, Me, 3, 2, 4));
  EXPECT_EQ(Cup().GetCurrentRank(), 1);
}

TEST_F(LeaderboardTest, APlaceWithoutARewardOnlyEndsTheEvent) {
  // Five competitors with 9 points against 1 leave the player in sixth place, for which there is
  // no prize.
  SetBots({"1,4,9,0,0,0,0,0", "2,4,9,0,0,0,0,0", "3,4,9,0,0,0,0,0", "4,4,9,0,0,0,0,0", "5,4,9,0,0,0,0,0"});
  StartGame();
  GoHome(1, 9);
  WinLevel(0);
  GoHome(4, 8);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::Expired);
  EXPECT_FALSE(Cup().GetCurrentRankReward().GetTaskReward());
  // Throws away the earlier reports, so that the finish without an activity_get_reward stands
  // alone below.
  ReportsOf("golden_cup");
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, {}));
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
  EXPECT_THAT(ReportsOf("golden_cup"), ElementsAre("activity_finish 1"));
}

TEST_F(LeaderboardTest, FlowersHaveTheirOwnHour) {
  SetSetting("flower_festival_duration", "-5");  // means the usual 60 minutes
  StartGame();
  EXPECT_FALSE(Flowers().CanCollect());
  GoHome(7, 23);  // an hour before the window's end
  SetTime(CycleStart.AddDays(7).AddMinutes(-10));
  EXPECT_TRUE(Flowers().CanCollect());
  EXPECT_TRUE(Flowers().IsCollectTileId(1002));
  EXPECT_FALSE(Flowers().IsCollectTileId(1003));
  WinLevel(1, 3);
  // Four kinds of flowers, three tiles of each, doubled for level type 1, make 24.
  EXPECT_EQ(Flowers().GetCupCount(), 4 * 3 * 2);

  // The hour began with the win at 23:50, so it runs to 00:50, beyond the end of the window at
  // midnight. The restart at 00:49 must not cut it short.
  GoTo(CycleStart.AddDays(7).AddMinutes(49));
  StartGame();
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Active);
  GoTo(CycleStart.AddDays(7).AddMinutes(50));
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Expired);
}

TEST_F(LeaderboardTest, AWrongClockDoesNotStretchTheHourOfTheFlowers) {
  StartGame();
  GoHome(7, 12);
  WinLevel();
  // The hour runs from 12:00 to 13:00. Half an hour before its begin is tolerated, a whole day is
  // not, and neither jump moves the end.
  GoHome(7, 11.5);
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Active);
  GoHome(6, 12);
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Expired);
  GoHome(7, 12.5);
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Active);
  GoHome(7, 13);
  EXPECT_EQ(StateOf(Type::FlowerFestival), State::Expired);
}

// What the game knows of an event is undone with the action that brought it.
TEST_F(LeaderboardTest, AWonLevelThatCannotBeSavedCountsNowhere) {
  StartGame();
  GoHome(1, 9);
  WinLevel();
  const std::string before = Root().ToBytes();
  std::filesystem::remove(File);
  // A directory with something in it now stands where the save file belongs, so the next win
  // cannot be written and must be taken back in memory, too.
  std::filesystem::create_directories(File + "/in the way");
  WinLevel();
  EXPECT_EQ(Root().level.current_level, 41);
  EXPECT_EQ(Cup().GetCupCount(), 1);
  EXPECT_EQ(Root().ToBytes(), before);
}

TEST_F(LeaderboardTest, AnEmptyPrizeIsNone) {
  // The row for joining and the one for first place have no content, second place gets 10. One win
  // against 50 is second place; 100 more points make the player first, and so without a prize.
  SetRows("config_server_activity_pvp_reward", {"1,4,,0,0,", "2,4,,1,1,", "3,4,,1,2,100_10"});
  SetBots({"1,4,50,0,0,0,0,0"});
  StartGame();
  GoHome(1, 9);
  WinLevel();
  EXPECT_FALSE(Cup().GetJoinReward().GetTaskReward());
  EXPECT_EQ(Cup().GetCurrentRankReward().GetTaskReward()->Content.front().Value, 10);
  Cup().AddItemNumber(100);
  GoHome(4, 9);
  EXPECT_FALSE(Cup().GetCurrentRankReward().GetTaskReward());
  EXPECT_TRUE(ActivityClaim::Claim(Type::GoldenCup, 1, 0, {}));
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
}
