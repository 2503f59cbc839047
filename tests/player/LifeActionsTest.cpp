/*
 * Runs the life actions against a started game and checks what they leave in Root(): lives,
 * recovery times, coins and reports. A test sets fields or moves the clock by hand, calls Do and
 * reads the root again. The clock stands still between such moves, so the expected seconds are
 * exact. The last two tests look at TimeHelper alone and start no game.
 */
#include "PlayerFixture.h"
#include "player/TimeHelper.h"
#include "player/reward/AssetHelper.h"

using namespace Player;
using testing::ElementsAre;

class LifeActionsTest : public PlayerFixture {};

TEST_F(LifeActionsTest, BringLivesBackOneByOne) {
  struct Case {
    const char* Is;
    int Lives, MinutesSinceStart;  // negative: no life comes back
    int Then, StartMovesBy, Next, Full;
    LifeState State;
  };
  // With 20 minutes a life, 45 minutes give two lives and move the start by 2 * 1200 = 2400
  // seconds; the 300 left over leave 900 to wait. 300 minutes would give fifteen, but three are
  // missing, so the start moves by 3600.
  const Case cases[] = {
      {"two of three are back", 2, 45, 4, 2400, 900, 900, LifeState::NotFull},
      {"all are back", 2, 300, 5, 3600, 1200, 0, LifeState::Full},
      {"the clock was set back", 2, 0, 2, 0, 7, 7, LifeState::NotFull},
      {"none comes back", 3, -1, 5, 0, 7, 0, LifeState::NotFull},
      {"there are too many", 8, 45, 5, 0, 0, 0, LifeState::NotFull},
  };
  // Has to come before the first StartGame, which reads the tables.
  SetSetting("life_recover_minute", "20");
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Is);
    StartGame();
    LifeAttr& life = Root().life;
    const int start = c.MinutesSinceStart < 0 ? 0 : Now() - c.MinutesSinceStart * 60;
    life.current_life = c.Lives;
    life.state = LifeState::NotFull;
    life.recover_start_timestamp = start;
    // 7 marks the waits as untouched: a case that expects 7 wants life_sync to leave that field
    // alone.
    life.next_autorefill_waiting_second = life.fullfill_waiting_second = 7;
    EXPECT_TRUE(Do("life_sync"));
    EXPECT_EQ(life.current_life, c.Then);
    EXPECT_EQ(life.recover_start_timestamp, c.Lives > 5 ? 0 : start + c.StartMovesBy);
    EXPECT_EQ(life.next_autorefill_waiting_second, c.Next);
    EXPECT_EQ(life.fullfill_waiting_second, c.Full);
    EXPECT_EQ(life.state, c.State);
  }
}

TEST_F(LifeActionsTest, ComeBackAfterTheClockWasAhead) {
  constexpr int minutesLeft = 5;
  // The second value puts the clock past 2038, beyond a signed 32-bit count of seconds.
  for (const int days : {3, 40 * 365}) {
    SCOPED_TRACE(days);
    const int64_t ahead = days * 24 * 3600'000LL;
    StartGame();
    Clock.Milliseconds += ahead;
    EXPECT_TRUE(Do("level_fail"));
    // 25 of the 30 minutes for a life pass while the clock is ahead. Once it is set back, the 5
    // that are left must still be the whole wait.
    Clock.Milliseconds += 25 * 60'000;
    EXPECT_TRUE(Do("life_sync"));
    Clock.Milliseconds -= ahead;
    EXPECT_TRUE(Do("life_sync"));
    EXPECT_EQ(Root().life.current_life, 4);
    EXPECT_EQ(Root().life.next_autorefill_waiting_second, minutesLeft * 60);
    Clock.Milliseconds += minutesLeft * 60'000;
    EXPECT_TRUE(Do("life_sync"));
    EXPECT_EQ(Root().life.current_life, 5);
  }
}

// Seconds since 1970 have outgrown 32 bits by then.
TEST_F(LifeActionsTest, ComeBackAfter2038) {
  // 647 seconds before a signed 32-bit count is full, so the 20 minutes below cross that limit
  // with a life and an asset both running.
  Clock.Milliseconds = 2'147'483'000'000;
  StartGame();
  EXPECT_TRUE(Do("level_fail"));
  EXPECT_TRUE(Do("gain_reward", "801_30"));
  Clock.Milliseconds += 20 * 60'000;
  StartGame();
  EXPECT_EQ(AssetHelper::GetUnlimitedAssetRemainingTime(801), 10 * 60);
  EXPECT_TRUE(Do("life_sync"));
  EXPECT_EQ(Root().life.next_autorefill_waiting_second, 10 * 60);
  Clock.Milliseconds += 10 * 60'000;
  EXPECT_TRUE(Do("life_sync"));
  EXPECT_EQ(Root().life.current_life, 5);
  EXPECT_TRUE(Do("gain_reward", "300_30"));
  EXPECT_TRUE(Do("super_life_end"));
  EXPECT_EQ(Root().life.state, LifeState::Unlimited);
}

TEST_F(LifeActionsTest, RefillForCoinsPurchasesAndAds) {
  StartGame();
  LifeAttr& life = Root().life;
  EXPECT_TRUE(Do("life_refill"));  // full already
  EXPECT_EQ(Root().currency.current_coin, 500);
  // Set by hand, so it adds no report. The refill costs 300 coins, which the 200 left cannot pay a
  // second time.
  life.current_life = 2;
  EXPECT_TRUE(Do("life_refill"));
  EXPECT_EQ(Root().currency.current_coin, 200);
  life.current_life = 2;
  EXPECT_FALSE(Do("life_refill"));
  EXPECT_EQ(life.current_life, 2);
  EXPECT_TRUE(Do("iap_banner_buy_life"));
  EXPECT_EQ(life.current_life, 5);
  life.current_life = 4;
  EXPECT_TRUE(Do("reward_ad_buy_life"));
  EXPECT_EQ(life.current_life, 5);
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(200), 1);
  EXPECT_THAT(Reports, ElementsAre("-300 coin 100 life", "+3 life 200 -1 life", "+3 life 200 -1 banner_no_life",
                                   "+1 life 200 -1 ad"));
}

TEST_F(LifeActionsTest, MakeLivesUnlimitedForAWhile) {
  StartGame();
  LifeAttr& life = Root().life;
  life.current_life = 1;
  EXPECT_TRUE(Do("use_asset", 300, 30));
  EXPECT_TRUE(Do("use_asset", 300, 30));
  EXPECT_EQ(life.unlimited_end_timestamp, Now() + 3600);
  EXPECT_EQ(life.current_life, 5);
  EXPECT_TRUE(Do("super_life_end"));
  EXPECT_EQ(life.state, LifeState::Unlimited);

  // The end lies one hour back now. Another 30 minutes still end 1800 seconds ago, so
  // super_life_end closes the unlimited state.
  Clock.Milliseconds += 2 * 3600'000;
  EXPECT_TRUE(Do("gain_reward", "300_30"));  // goes on from the old end
  EXPECT_EQ(life.unlimited_end_timestamp, Now() - 1800);
  EXPECT_TRUE(Do("super_life_end"));
  EXPECT_EQ(life.state, LifeState::Full);
}

TEST_F(LifeActionsTest, UnlimitedLivesGoOnAfterTheClockWasAheadForAWhile) {
  StartGame();
  EXPECT_TRUE(Do("gain_reward", "300_30"));
  // Seen from a day ahead the 30 minutes are over. Once the clock is back they still run, so the
  // state must return to Unlimited with full lives.
  Clock.Milliseconds += 24 * 3600'000;
  EXPECT_TRUE(Do("super_life_end"));
  EXPECT_TRUE(Do("level_fail"));
  Clock.Milliseconds -= 24 * 3600'000;
  EXPECT_TRUE(Do("super_life_end"));
  EXPECT_EQ(Root().life.state, LifeState::Unlimited);
  EXPECT_EQ(Root().life.current_life, 5);
}

TEST(TimeHelper, WritesTimes) {
  EXPECT_EQ(TimeHelper::GetAssetTimeByMin(0), "0m");
  EXPECT_EQ(TimeHelper::GetAssetTimeByMin(120), "2h");
  EXPECT_EQ(TimeHelper::GetAssetTimeByMin(125), "2h5m");
  EXPECT_EQ(TimeHelper::GetTimerStrForActivity(86399), "23:59:59");
  EXPECT_EQ(TimeHelper::GetTimerStrForActivity(90000), "1d 1h");
  const Foundation::DateTime time(2024, 3, 5, 7, 8, 9);
  EXPECT_EQ(TimeHelper::DateTimeToString(time), "2024/03/05-07-08-09");
  EXPECT_EQ(TimeHelper::DateTimeFromString("2024/03/05-07-08-09"), time);
  EXPECT_THROW(TimeHelper::DateTimeFromString("2024-03-05"), std::invalid_argument);
}

TEST_F(LifeActionsTest, GoOnWhenClocksGoBackAnHour) {
  struct AutumnClock : Engine::SetClock {
    using SetClock::SetClock;
    // Local time runs through the same hour twice around this switch; Now() must follow UTC and go
    // on evenly.
    int LocalOffsetSeconds(int64_t utcSeconds) const override { return utcSeconds < 1'729'990'800 ? 7200 : 3600; }
  } clock(1'729'990'800'000);
  Engine::Clock::SetCurrent(&clock);
  for (int minutes : {-61, -30, 0, 30, 61}) {
    clock.Milliseconds = 1'729'990'800'000 + minutes * 60'000;
    EXPECT_EQ(TimeHelper::Now(), 1'729'990'800 + minutes * 60);
  }
}
