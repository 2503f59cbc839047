/*
 * Follows the cup from the first win to the prize: joining, the place on the icon, the open table,
 * the end and the result. Clock and levels are set directly, and scripts of taps do what a player
 * would do. The cup runs from day 1 and is over on day 4 at 8 o'clock, so a test picks a phase by
 * moving the clock. Much of it is about order, such as cups before the place and one prize before
 * the next.
 */
#include "EventScreensFixture.h"
#include "events/leaderboard/LeaderboardFlow.h"
#include "events/leaderboard/LeaderboardSkin.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "kit/scenes/SceneActions.h"

using Events::LeaderboardSystem;

class LeaderboardScreensTest : public EventScreensTest {
 protected:
  static LeaderboardSystem& Cup() { return Get<LeaderboardSystem>(Type::GoldenCup); }

  // With so many cups, and the reward for joining in hand.
  static void JoinCup(int cups) {
    // Day 1 opens the cup, back_to_home tells the events without touching the page, and the win
    // joins.
    GoTo(1, 9);
    Do("back_to_home");
    WinLevels(1);
    // The win has brought cups already, so the difference is added. With 5 in hand, a wish for 0
    // adds -5.
    Do("add_item_number", Type::GoldenCup, cups - Cup().GetCupCount());
    // Claimed here, so that this reward does not come up in the middle of a test.
    Do("claim_reward", Type::GoldenCup, LeaderboardSystem::JoinTaskID, 0);
  }
};

TEST_F(LeaderboardScreensTest, TheFirstWinJoinsAndIsPaid) {
  GoTo(1, 9);
  ComeHome();
  EXPECT_EQ(StateOf(Type::GoldenCup), State::CanJoin);
  EXPECT_EQ(
      Play(
          "tap GoldenCup\nexpect Tips \"Win levels to earn cups and compete with other players for amazing rewards!\""),
      "");
  WinLevels(1);
  ComeHome();
  EXPECT_EQ(Play("wait 4\ntap One/Tap\nwait 3\nexpect no AssetsPopup"), "");
  EXPECT_EQ(Cup().GetJoinReward().GetTaskRewardState(), Player::TaskRewardState::Claimed);
  EXPECT_GT(Root().life.unlimited_end_timestamp.Get(), 0);
}

TEST_F(LeaderboardScreensTest, ShowsThePlaceOnlyWhenTheCupsHaveFlownOutOfTheIcon) {
  JoinCup(0);
  ComeHome();
  Run(3);
  const std::string before = TextOf("GoldenCup/Rank");
  Do("add_item_number", Type::GoldenCup, 500);
  ComeHome();
  // Short enough that the cups are still flying: the old place is shown and the page is blocked.
  Run(0.2);
  EXPECT_EQ(TextOf("GoldenCup/Rank"), before);
  EXPECT_EQ(TextOf("Collected/Number"), "+500");
  EXPECT_TRUE(IsBlocked());
  Run(3);
  EXPECT_EQ(TextOf("GoldenCup/Rank"), "#1");
  EXPECT_FALSE(IsThere("Collected/Number"));
}

TEST_F(LeaderboardScreensTest, KeepsThePlayersRowInSightAndLeadsOnToALevel) {
  JoinCup(0);
  EXPECT_EQ(Play("tap GoldenCup\nwait 1"), "");
  EXPECT_THAT(TextOf("Content/OwnRow"), testing::HasSubstr("Me"));
  // Dragging brings the player's real row into the window, and the copy kept in sight must then
  // disappear.
  EXPECT_EQ(
      Play("drag Window 0 60\nwait 1\nexpect no Content/OwnRow\ntap Content/Play\nwait 1\ntap Content/Play\nwait 4"),
      "");
  EXPECT_TRUE(App::SceneActions::IsInGameScene());
  App::SceneActions::BackToHomeScene();
  Run(3);
}

TEST_F(LeaderboardScreensTest, TheEndComesWhileTheTableIsOpen) {
  JoinCup(1000);
  // Six minutes before the end, so the table opens as that of a running cup.
  GoTo(4, 7.9);
  ComeHome();
  EXPECT_EQ(Play("wait 3\ntap GoldenCup\nwait 1\nexpect Content/Play \"Continue\"\nexpect no Result"), "");
  // The clock passes the end while the table is open, which must turn into the result by itself.
  GoTo(4, 8);
  const int coins = Root().currency.current_coin;
  EXPECT_EQ(
      Play("wait 2\nexpect Result \"#1\"\nexpect no Content/Close\ntap \"Claim\"\nwait 4\ntap Several/Tap\nwait 3"),
      "");
  EXPECT_EQ(Root().currency.current_coin, coins + 500);
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
  EXPECT_FALSE(IsThere("GoldenCup"));
}

TEST_F(LeaderboardScreensTest, TheResultComesByItselfThreeLevelsLater) {
  JoinCup(0);
  GoTo(4, 9);
  Run(1);
  for (int level = 0; level < 3; ++level) {
    bool isOver = false;
    // Until three levels are won after the end, nothing is shown and the caller is let go at once,
    // within the call.
    Events::LeaderboardFlow::ShowResult(Type::GoldenCup, [&] { isOver = true; });
    EXPECT_TRUE(isOver) << level;
    WinLevels(1);
  }
  ComeHome();
  EXPECT_EQ(Play("expect Result \"#20\"\ntap Play\nwait 1"), "");
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
}

// What comes next on the home page would lie over the prize.
TEST_F(LeaderboardScreensTest, WhoeverWaitsForTheResultWaitsForThePrizeToo) {
  JoinCup(1000);
  GoTo(4, 9);
  Run(1);
  WinLevels(3);
  bool isOver = false;
  Events::LeaderboardFlow::ShowResult(Type::GoldenCup, [&] { isOver = true; });
  EXPECT_EQ(Play("wait 1\ntap \"Claim\"\nwait 4"), "");
  // The claim has been tapped, but the prize still lies open, so the caller must go on waiting
  // until it is tapped away.
  EXPECT_FALSE(isOver);
  EXPECT_EQ(Play("tap Several/Tap\nwait 3\nexpect no GoldenCupPopup"), "");
  EXPECT_TRUE(isOver);
}

TEST_F(LeaderboardScreensTest, AForgottenRewardForJoiningIsPaidBeforeThePlace) {
  GoTo(1, 9);
  ComeHome();
  // Joins, but the clock reaches the end before the player comes home, so the reward is still
  // unclaimed.
  WinLevels(1);
  GoTo(4, 9);
  ComeHome();
  Run(4);
  Framework::PopupManager::Instance().PopAll();
  // The first tap on Content/Play pays for joining. The same button has to be tapped again below
  // for the place, and that closes the cup.
  EXPECT_EQ(Play("wait 1\ntap GoldenCup\nwait 1\ntap Content/Play\nwait 4\ntap One/Tap\nwait 3"), "");
  EXPECT_GT(Root().life.unlimited_end_timestamp.Get(), 0);
  EXPECT_EQ(Play("tap Content/Play\nwait 1"), "");
  EXPECT_EQ(StateOf(Type::GoldenCup), State::NotEnable);
}

TEST_F(LeaderboardScreensTest, FlowersAreCountedInThrees) {
  const auto& flowers = Events::LeaderboardSkin::Of(Type::FlowerFestival);
  // Counts are rounded up to a multiple of three: 7 gives 9, 9 stays, 10 gives 12.
  for (const auto& [count, shown] : {std::pair(0, 0), {7, 9}, {9, 9}, {10, 12}}) {
    EXPECT_EQ(flowers.ShownCount(count), shown);
  }
}
