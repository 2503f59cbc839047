/*
 * Plays levels against the stage ladders of the tile pass and the hunts, moves the clock between
 * windows, and checks what is earned, claimed, bought and kept. Tables are written before
 * StartGame; a later change needs ReloadTables. StartGame in the middle of a test loads the saved
 * player again, so what follows shows what was on the disk. GoHome(day, hour) counts days from 1,
 * and pass windows last 14 days: 1 to 14, 15 to 28 and so on. A window with open rewards stays
 * Expired until they are claimed, and then the next one begins.
 */
#include "EventsFixture.h"
#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/track/BountyTreasureSystem.h"
#include "events/rules/track/TilePassSystem.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/TilePassRecord.h"

using namespace Events;
using Player::TaskRewardState;
using Player::TaskState;
using testing::ElementsAre;

class TaskTrackTest : public EventsFixture {
 protected:
  static TilePassSystem& Pass() { return Get<TilePassSystem>(Type::TilePass); }
  // Takes what is open in the window that is shown; reward 1 is the free one, 2 the paid one. In
  // an Expired window the last claim lets the next window begin, so a test that needs the old
  // counts must read them first.
  static void ClaimPass() {
    for (const PveTask* task : Pass().GetTasks()) {
      for (int reward : {1, 2}) {
        const auto& prize = reward == 1 ? task->GetFreeReward() : task->GetIAPReward();
        if (prize.GetTaskRewardState() != TaskRewardState::Available) continue;
        ActivityClaim::Claim(Type::TilePass, task->GetTaskId(), reward, prize.GetTaskReward());
      }
    }
  }
  // A clock that was ahead has begun the pass's next window, and is right again.
  void ComeBackFromLaterWindow() {
    StartGame();
    GoHome(1, 9);
    ClaimPass();
    // Day 20 lies in the second window, which gets 3 keys here; day 13 is in the first one again.
    // The gift of stage 0 was claimed on day 1, so nothing is left open in the first.
    GoHome(20, 9);
    WinLevel(2);
    GoHome(13, 9);
  }
  static BountyTreasureSystem& Treasure() { return Get<BountyTreasureSystem>(Type::BountyTreasure); }

  // Replaces the whole table. ActivityType 2 is the tile pass and 5 the treasure hunt, and an
  // empty cell means a stage without that reward.
  void SetStages(const std::vector<std::string>& rows) {
    Engine::Files::WriteSafely(Folder / "tables/config_server_activity_pve_reward.csv",
                               "Id,ActivityType,Name,TaskIndex,Requirement,AssetListFree,AssetListIAP\n"
                               "int,int,string,int,int,string,string\n\n" +
                                   Engine::Invariant::Join(rows, "\n"));
  }

  // The treasure hunt alone runs, for a day. Tiles of hard levels count twice.
  void SetHunt(int day, const std::string& name = "bounty_treasure") {
    SetRows("config_server_activity", {"5," + name + ",1,,18,T"});
    // The window begins on the given day and lasts 24 hours, so levels must be won on that very
    // day to count.
    SetRows("config_server_activity_loop", {"501,,,5," + std::to_string(day) + ",0,24"});
    SetSetting("bounty_treasure_tile_get_multiplier", "1|2");
  }

  // Stages by their ids, as far as they have come.
  static std::vector<std::pair<int, int>> Progress(const PveSystem& track) {
    std::vector<std::pair<int, int>> progress;
    for (const PveTask* task : track.GetTasks()) progress.push_back(task->GetTaskProgress());
    return progress;
  }
};

TEST_F(TaskTrackTest, LevelsGiveNoMoreKeysThanTheLadderNeeds) {
  // One count for each difficulty: WinLevel() gives 3 keys, difficulty 2 gives 5, and one outside
  // the list, such as 9, falls back to 3.
  SetSetting("tile_pass_key_get_count", "3|4|5");
  SetStages({"1,2,,1,5,100_10,100_20", "2,2,,2,5,100_10,100_20", "3,2,,3,10,100_10,100_20"});
  StartGame();
  EXPECT_EQ(Pass().GetPassLevelKeyCount(2), 5);
  EXPECT_EQ(Pass().GetPassLevelKeyCount(9), 3);
  for (int level = 1; level <= 6; ++level) WinLevel();
  // Six wins of 3 keys are 18, which fill 5 and 5 and leave 8 of 10.
  EXPECT_THAT(Progress(Pass()), ElementsAre(std::pair(5, 5), std::pair(5, 5), std::pair(8, 10)));
  StartGame();
  // 18 of 20 keys are there, so the next level gives 2 instead of 3, and after it there are none
  // to get.
  EXPECT_EQ(Pass().GetPassLevelKeyCount(0), 2);
  WinLevel();
  EXPECT_EQ(Pass().GetPassLevelKeyCount(0), 0);
  EXPECT_TRUE(Pass().AllTaskFinished());
  EXPECT_EQ(Pass().GetTotalKeysCount(), 20);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 3);
}

// Bought in the middle of a window: the paid rewards of earlier stages, eight lives, and both over with the window.
TEST_F(TaskTrackTest, ABoughtPassPaysAndGivesLives) {
  StartGame();
  for (int i = 0; i < 3; ++i) WinLevel(2);
  EXPECT_TRUE(Pass().TilePassCanPurchase());
  // The paid reward of stage 1 is reached but not bought. The claim leaves it as it was: it still
  // reads Available, yet it is not among the three that count as unclaimed.
  Do("claim_reward", Type::TilePass, 1, 2);
  EXPECT_EQ(Pass().GetTasks()[1]->GetIAPReward().GetTaskRewardState(), TaskRewardState::Available);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 3);  // with the gift of stage 0

  int told = 0;
  // The callback that throws is added first, so told shows that a later one is still called.
  const Engine::Action broken = [] { throw std::runtime_error("a banner that fails"); };
  Pass().AddPurchaseChangeCallback(broken);
  Pass().AddPurchaseChangeCallback([&] { ++told; });
  // From 2 lives the purchase leads straight to 8, the maximum of a bought pass.
  Root().life.current_life = 2;
  Do("product_iap_purchased", Pass().GetProductId());
  EXPECT_EQ(told, 1);
  EXPECT_EQ(Root().life.current_life, 8);
  EXPECT_EQ(Player::Request::GetLifeRecoverMinute(), 20);
  EXPECT_FALSE(Pass().TilePassCanPurchase());
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 6);

  StartGame();
  EXPECT_TRUE(Pass().ActivityStateValidAndTilePassPurchased());
  EXPECT_EQ(Player::Request::GetMaxLife(), 8);
  // Midnight of day 15, the first moment after the window. Lives above the ordinary maximum are
  // taken back, from 8 to 5, and recovery slows from 20 to 30 minutes.
  GoTo(CycleStart.AddDays(14));
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_EQ(Root().life.current_life, 5);
  EXPECT_EQ(Player::Request::GetLifeRecoverMinute(), 30);

  // The next window waits for the rewards of this one.
  for (int stage = 0; stage < 3; ++stage) {
    // Three stages with two rewards each make six claims. The state is checked before each of
    // them, because only the sixth may open the next window.
    for (int reward : {1, 2}) {
      EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
      const PveTask& task = *Pass().GetTasks()[stage];
      const auto prize = (reward == 1 ? task.GetFreeReward() : task.GetIAPReward()).GetTaskReward();
      EXPECT_TRUE(ActivityClaim::Claim(Type::TilePass, task.GetTaskId(), reward, prize));
    }
  }
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  EXPECT_FALSE(Pass().TilePassPurchased());
  EXPECT_EQ(Pass().GetTotalKeysCount(), 0);
  EXPECT_EQ(Progress(Pass())[1], std::pair(0, 4));
}

TEST_F(TaskTrackTest, ThePassIsSoldWhileItsRewardsCanBeReached) {
  SetStages({"1,2,,1,1,100_10,100_20", "2,2,,2,1,900|100_10,900|100_20", "3,2,,3,10,100_10,100_20"});
  StartGame();
  // The level is set after GoHome and the question is asked at once, so the answer rests on the
  // level given here. That level stays set, and the next WinLevel goes on from it.
  const auto isSold = [this](int day, int level) {
    GoHome(day, 9);
    Root().level.current_level = level;
    return Player::Request::CanBuyPurchaseProduct("tile_pass", Pass().GetProductId());
  };
  // Stands for a player with no levels left to win, who can earn no further keys.
  constexpr int pastTheLast = 100000;
  WinLevel();
  // One key has opened the first stage. With days and levels left, the chest of the second can
  // still be reached; without levels, or as late as day 13, it cannot, and the pass is not sold.
  EXPECT_TRUE(isSold(11, 40));
  EXPECT_FALSE(isSold(11, pastTheLast));
  EXPECT_FALSE(isSold(13, 40));
  WinLevel();  // which gives a chest
  // The chest is reached now, so neither the late day nor the lack of levels stops the sale.
  EXPECT_TRUE(isSold(13, 40));
  EXPECT_TRUE(isSold(13, pastTheLast));
}

// One look at the home page with a clock that is wrong. Whoever has claimed everything is in another window then.
TEST_F(TaskTrackTest, ThePassGoesOnWhenTheClockIsRightAgain) {
  // The first wrong time lies in the second window, the other one years before the first window.
  const DateTime ahead = CycleStart.AddDays(19), past(2020, 2, 3, 12);
  for (const auto& [wrong, isClaimed, isBought] : {std::tuple(ahead, false, true),
                                                   {ahead, true, true},
                                                   {ahead, true, false},
                                                   {past, false, true},
                                                   {past, true, true},
                                                   {past, true, false}}) {
    SCOPED_TRACE(wrong.ToText("yyyy ") + (isClaimed ? "claimed " : "") + (isBought ? "bought" : ""));
    // The time must be set back before StartGame, since the round before ended on day 20.
    File += "x";  // a new player
    SetTime(CycleStart);
    StartGame();
    for (int i = 0; i < 3; ++i) WinLevel(2);
    if (isBought) Do("product_iap_purchased", Pass().GetProductId());
    if (isClaimed) ClaimPass();
    const auto progress = Progress(Pass());
    const int rewards = Pass().GetUnclaimedRewardCount();
    GoTo(wrong);
    Do("back_to_home");
    // Either the window is over with rewards still open, or another one is shown that was not
    // bought. Both answer no.
    EXPECT_FALSE(Pass().ActivityStateValidAndTilePassPurchased());
    // The game starts while the clock is still wrong, so the first window has to come through
    // saving and loading under that clock.
    StartGame();
    GoHome(4, 9);
    EXPECT_EQ(StateOf(Type::TilePass), State::Active);
    EXPECT_EQ(Pass().TilePassPurchased(), isBought);
    EXPECT_EQ(Progress(Pass()), progress);
    EXPECT_EQ(Pass().GetUnclaimedRewardCount(), rewards);
    EXPECT_EQ(Player::Request::GetMaxLife(), isBought ? 8 : 5);

    // With everything claimed, day 20 must open the second window unbought, even though a clock
    // that was ahead has been there before.
    ClaimPass();
    GoHome(20, 9);
    EXPECT_EQ(StateOf(Type::TilePass), State::Active);
    EXPECT_FALSE(Pass().TilePassPurchased());
  }
}

// What was earned in a window that is over waits for the player, even when the next one was begun by a wrong clock.
TEST_F(TaskTrackTest, EarnedRewardsAreNotLeftBehind) {
  ComeBackFromLaterWindow();
  for (int i = 0; i < 3; ++i) WinLevel(2);
  const int rewards = Pass().GetUnclaimedRewardCount();
  EXPECT_GT(rewards, 0);
  // The second window already began on day 20 of the wrong clock. Still the first one is shown as
  // Expired on day 15, because its rewards are open.
  GoHome(15, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), rewards);
  ClaimPass();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  // The 3 keys won on day 20 are still in the second window.
  EXPECT_EQ(Pass().GetTotalKeysCount(), 3);
}

TEST_F(TaskTrackTest, ABoughtPassWithoutKeysIsNotLeftBehind) {
  ComeBackFromLaterWindow();
  Do("product_iap_purchased", Pass().GetProductId());
  GoHome(15, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  // The free gift of stage 0 was claimed on day 1, so the one open reward is the paid gift of that
  // stage.
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 1);
}

// A clock that was behind has led back into the window before, and is right again only in the next one.
TEST_F(TaskTrackTest, EarnedRewardsWaitUntilTheClockIsRightAgain) {
  StartGame();
  WinLevel(2);
  ClaimPass();
  GoHome(15, 9);
  for (int i = 0; i < 3; ++i) WinLevel(2);
  Do("product_iap_purchased", Pass().GetProductId());
  const int rewards = Pass().GetUnclaimedRewardCount();
  // Back in the first window, where everything was claimed. The rewards of the second are not
  // counted here, but must not be lost either.
  GoHome(2, 9);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 0);
  // Day 30 is in the third window, which has to wait until the rewards of the second are claimed.
  GoHome(30, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), rewards);
  ClaimPass();
  GoHome(31, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  EXPECT_FALSE(Pass().TilePassPurchased());
}

TEST_F(TaskTrackTest, APassThatIsPaidTooLateIsForTheNextWindow) {
  const auto pay = [] { return Do("product_iap_purchased", Pass().GetProductId()); };
  StartGame();
  WinLevel(2);
  GoHome(15, 1);
  ASSERT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_TRUE(pay());
  // The payment is accepted, but the window that is over does not become a bought one.
  EXPECT_FALSE(Pass().TilePassPurchased());
  // Starting again shows that the waiting payment was saved. ClaimPass then empties the first
  // window, and the second begins bought.
  StartGame();
  ClaimPass();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  EXPECT_TRUE(Pass().TilePassPurchased());

  // Paid twice, it counts for two.
  EXPECT_TRUE(pay());
  ClaimPass();
  GoHome(29, 1);
  EXPECT_TRUE(Pass().ActivityStateValidAndTilePassPurchased());

  // As long as there is none to come the store keeps the payment.
  ClaimPass();
  // Level 3 is too low for the pass, so pay answers false. On day 43, at level 40 again, the same
  // payment is accepted and counts at once.
  Root().level.current_level = 3;
  GoHome(30, 1);
  EXPECT_FALSE(pay());
  Root().level.current_level = 40;
  GoHome(43, 1);
  EXPECT_FALSE(Pass().TilePassPurchased());
  EXPECT_TRUE(pay());
  EXPECT_TRUE(Pass().TilePassPurchased());
}

// With the clock set to and fro between two windows: each stays bought, and each stage pays once.
TEST_F(TaskTrackTest, AWrongClockNeitherTakesNorPaysTwice) {
  StartGame();
  for (const int day : {1, 20}) {
    GoHome(day, 9);
    WinLevel(2);
    Do("product_iap_purchased", Pass().GetProductId());
    ClaimPass();
  }
  const int coins = Root().currency.current_coin;
  // Days 4 and 5 are in the first window, 21 and 22 in the second. Each step changes the window
  // and starts the game again, and any second payout would show in the coins.
  for (const int day : {4, 21, 5, 22}) {
    GoHome(day, 9);
    StartGame();
    EXPECT_TRUE(Pass().ActivityStateValidAndTilePassPurchased()) << day;
    ClaimPass();
    EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 0);
  }
  EXPECT_EQ(Root().currency.current_coin, coins);
}

// A bought one is kept whatever comes; others for a year, and pay nothing again.
TEST_F(TaskTrackTest, ThePassGoesOnAfterManyWrongClocks) {
  StartGame();
  WinLevel(2);
  Do("product_iap_purchased", Pass().GetProductId());
  ClaimPass();
  std::vector<int> wrongDays;
  // Day 4 of each later window: 18 for the first of them, 200 for the fourteenth.
  for (int window = 1; window <= 14; ++window) wrongDays.push_back(4 + 14 * window);
  // More than eight years before the first window.
  wrongDays.push_back(-3000);
  for (const int day : wrongDays) {
    GoHome(day, 9);
    ClaimPass();
    GoHome(4, 9);
    EXPECT_TRUE(Pass().ActivityStateValidAndTilePassPurchased()) << day;
    EXPECT_EQ(Pass().GetTotalKeysCount(), 3);
  }
  const int coins = Root().currency.current_coin;
  // On this second tour of the same days the claims must find nothing, or the coins would change.
  for (const int day : wrongDays) {
    GoHome(day, 9);
    ClaimPass();
  }
  EXPECT_EQ(Root().currency.current_coin, coins);
}

// Whose clock was ahead for two dozen windows finds each of them as it was. What lies a year back is dropped unless
// something was bought, and would begin anew.
TEST_F(TaskTrackTest, WindowsAreKeptForAYear) {
  // Reads the stored record itself, since the number of kept windows cannot be seen from the pass.
  const auto kept = [] {
    return Player::PersistHelper::Read<Player::TilePassRecord>(Type::TilePass).KeptWindows.size();
  };
  const auto play = [this](int window) {
    GoHome(1 + 14 * window, 9);
    WinLevel(2);
    ClaimPass();
  };
  StartGame();
  play(0);
  Do("product_iap_purchased", Pass().GetProductId());
  ClaimPass();
  for (int window = 1; window <= 24; ++window) play(window);
  // Windows 80 and 81 lie about three years ahead and were not played, so they show 0 keys.
  // Passing through them must not cost windows 1, 2 and 24 their 3 keys.
  for (const int window : {80, 81, 1, 2, 24}) {
    GoHome(3 + 14 * window, 9);
    EXPECT_EQ(StateOf(Type::TilePass), State::Active);
    EXPECT_EQ(Pass().GetTotalKeysCount(), window < 80 ? 3 : 0) << window;
    ClaimPass();
  }

  // Window 56 begins 784 days after the first. 57 windows have been played by then, and the record
  // must not grow with them beyond 32.
  for (int window = 25; window <= 56; ++window) play(window);
  EXPECT_LE(kept(), 32);
  GoHome(4, 9);
  EXPECT_TRUE(Pass().ActivityStateValidAndTilePassPurchased());
  // Window 3 was not bought and is too old by now: its 3 keys are gone, and it starts again at 0.
  GoHome(1 + 14 * 3, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  EXPECT_EQ(Pass().GetTotalKeysCount(), 0);
}

// Days are added while players are in it.
TEST_F(TaskTrackTest, AProlongedWindowGoesOn) {
  SetHunt(1);
  StartGame();
  GoHome(1, 9);
  WinLevel();
  const auto progress = Progress(Treasure());
  // All 90 tiles of the win fit into the first stage.
  EXPECT_EQ(progress.front().first, 90);
  // The same window grows from 24 to 72 hours, so day 2, which was outside it, is now inside. The
  // progress must not be taken for that of another window.
  SetRows("config_server_activity_loop", {"501,,,5,1,0,72"});
  ReloadTables();
  for (const int day : {1, 2}) {
    GoHome(day, 10);
    StartGame();
    EXPECT_EQ(StateOf(Type::BountyTreasure), State::Active) << day;
    EXPECT_EQ(Progress(Treasure()), progress) << day;
  }
}

// Off before the end of its window, and back after it.
TEST_F(TaskTrackTest, APassThatWasSwitchedOffStillPaysWhatWasEarned) {
  StartGame();
  for (int i = 0; i < 3; ++i) WinLevel(2);
  Do("product_iap_purchased", Pass().GetProductId());
  const int rewards = Pass().GetUnclaimedRewardCount();
  // The first window ends while the pass is off. Once the level is high enough again, its rewards
  // are shown first, although day 16 belongs to the second window.
  Root().level.current_level = 3;
  GoHome(16, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::NotEnable);
  Root().level.current_level = 40;
  Do("back_to_home");
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), rewards);
  ClaimPass();
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
  EXPECT_FALSE(Pass().TilePassPurchased());
}

// A clock that has lost the time, as after an empty battery.
TEST_F(TaskTrackTest, TheHuntGoesOnWhenTheClockIsRightAgain) {
  SetHunt(3);
  StartGame();
  GoHome(3, 9);
  WinLevel();
  const auto progress = Progress(Treasure());
  GoTo({2001, 1, 1});
  // Whatever can be claimed under the wrong clock is taken here. The last check shows that none of
  // it is open again afterwards.
  for (const PveTask* task : Treasure().GetTasks()) {
    if (task->GetFreeReward().GetTaskRewardState() != TaskRewardState::Available) continue;
    ActivityClaim::Claim(Type::BountyTreasure, task->GetTaskId(), 1, task->GetFreeReward().GetTaskReward());
  }
  Do("back_to_home");
  GoHome(3, 10);
  EXPECT_EQ(StateOf(Type::BountyTreasure), State::Active);
  EXPECT_EQ(Progress(Treasure()), progress);
  EXPECT_EQ(Treasure().GetUnclaimedRewardCount(), 0);
}

// Listeners hear of the coins as soon as they are on the disk. A kill at that moment must not leave the reward open.
TEST_F(TaskTrackTest, ARewardIsSavedTogetherWithItsClaim) {
  StartGame();
  WinLevel();
  const PveTask& gift = *Pass().GetTasks()[0];
  const auto onDisk = std::filesystem::path(Folder / "killed");
  // The copy is made inside the notification, so it holds just what a kill at that moment would
  // leave behind. If there are several notifications, the last copy counts.
  Player::Ferrule::AddObserver("currency.current_coin", [&](const auto&...) {
    std::filesystem::copy_file(File, onDisk, std::filesystem::copy_options::overwrite_existing);
  });
  const int coins = Root().currency.current_coin;
  EXPECT_TRUE(ActivityClaim::Claim(Type::TilePass, gift.GetTaskId(), 1, gift.GetFreeReward().GetTaskReward()));

  // Putting the copy in place of the save and starting again plays the kill. The gift is worth 50
  // coins, and coins and claim must be there together: coins alone could be claimed twice, a claim
  // alone would lose them.
  std::filesystem::copy_file(onDisk, File, std::filesystem::copy_options::overwrite_existing);
  StartGame();
  EXPECT_EQ(Root().currency.current_coin, coins + 50);
  EXPECT_EQ(Pass().GetTasks()[0]->GetFreeReward().GetTaskRewardState(), TaskRewardState::Claimed);
}

TEST_F(TaskTrackTest, OneLevelMayCompleteSeveralStagesOfTheHunt) {
  SetHunt(3);
  SetStages({"1,5,,1,50,100_10,", "2,5,,2,100,100_10,", "3,5,,3,150,100_10,"});
  StartGame();
  GoHome(3, 1);
  // The stages need 300 tiles, so 40 leave 260. 120 tiles of a hard level count 240, while 500
  // ordinary ones are cut down to 260.
  Treasure().AddItemNumber(40);
  EXPECT_EQ(Treasure().GetRealAddCount(120, 1), 240);
  EXPECT_EQ(Treasure().GetRealAddCount(500, 0), 260);
  Player::LevelPassUpdateModel model;
  model.TileCount = 120;
  Do("level_pass_with_coin", 0, 0, model);
  // 40 and 120 tiles make 160, which fill 50 and 100 and leave 10 of 150.
  EXPECT_THAT(Progress(Treasure()), ElementsAre(std::pair(50, 50), std::pair(100, 100), std::pair(10, 150)));
  EXPECT_EQ(Treasure().GetUnclaimedRewardCount(), 2);
  EXPECT_TRUE(Treasure().HasOpenTasks());
  Do("claim_reward", Type::BountyTreasure, 1, 2);  // nothing of it is sold
  EXPECT_EQ(Treasure().GetUnclaimedRewardCount(), 2);
  // A hard level with 90 tiles counts 180, more than the 140 that are still needed.
  WinLevel(1);
  EXPECT_FALSE(Treasure().HasOpenTasks());
  EXPECT_EQ(Treasure().GetRealAddCount(120, 1), 0);
}

TEST_F(TaskTrackTest, TheHuntKeepsItsSettingsWhateverTheTableCallsIt) {
  SetHunt(3, "Treasure");
  SetStages({"1,5,,1,100,100_10,"});
  StartGame();
  GoHome(3, 1);
  // 50 tiles count 100, so the factor 2 is found although the table says Treasure. The report
  // below keeps the name bounty_treasure as well.
  EXPECT_EQ(Treasure().GetRealAddCount(50, 1), 100);
  Treasure().AddItemNumber(100);
  Reports.clear();
  EXPECT_TRUE(Treasure().GetTasks().front()->GetFreeReward().Claim());
  EXPECT_THAT(Reports, ElementsAre(testing::EndsWith("activity_bounty_treasure")));
}

TEST_F(TaskTrackTest, AFurtherHuntComesFromTheTables) {
  SetStages({"1,7,spring_hunt,1,50,100_10,", "2,7,spring_hunt,2,100,502_1,"});
  // Type 7 is read as a plain PveSystem under Ladder7. Unlike the treasure hunt, it takes the
  // names of its setting and its report from the table, here spring_hunt.
  AddRow("config_server_activity", "7,spring_hunt,1,a further hunt,18,T");
  AddRow("config_server_activity_loop", "701,spring_hunt,,7,9,0,24");
  SetSetting("spring_hunt_tile_get_multiplier", "1|5");
  StartGame();
  GoHome(9, 1);
  WinLevel();
  StartGame();
  const auto& hunt = Get<PveSystem>(Type::Ladder7);
  // 90 tiles fill the stage of 50 and leave 40 of 100, and they are still there after a new start.
  EXPECT_THAT(Progress(hunt), ElementsAre(std::pair(50, 50), std::pair(40, 100)));
  Reports.clear();
  EXPECT_TRUE(hunt.GetTasks().front()->GetFreeReward().Claim());
  EXPECT_THAT(Reports, ElementsAre(testing::EndsWith("activity_spring_hunt")));
  WinLevel(1);
  EXPECT_TRUE(hunt.AllTaskFinished());
  GoHome(11, 1);
  EXPECT_EQ(StateOf(Type::Ladder7), State::Expired);
}

TEST_F(TaskTrackTest, AStageWithoutARewardHoldsUpNothing) {
  SetStages({"1,2,,0,0,,100_20", "2,2,,1,1,100_10,"});
  StartGame();
  WinLevel();
  Do("product_iap_purchased", Pass().GetProductId());
  // Stage 0 has just a paid reward and stage 1 just a free one, so two are open in all. With these
  // claimed, the empty cells must not keep the second window from beginning.
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 2);
  Do("claim_reward", Type::TilePass, 0, 2);
  Do("claim_reward", Type::TilePass, 1, 1);
  GoHome(15, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);

  // Nor does its window come back when a later table has the reward.
  SetStages({"1,2,,0,0,100_10,100_20", "2,2,,1,1,100_10,100_20"});
  ReloadTables();
  StartGame();
  ClaimPass();
  // By now the table has two more rewards for stages that were reached in the first window. That
  // window was settled, so the third one begins at once.
  GoHome(29, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);
}

// Its window was over when the table lacked the stage.
TEST_F(TaskTrackTest, TheRewardOfAStageThatIsBackIsNotLost) {
  const std::vector<std::string> stages{"1,2,,1,1,100_10,", "2,2,,2,1,100_10,"};
  // One win gives 2 keys, enough for both stages of 1 key each.
  SetSetting("tile_pass_key_get_count", "2");
  SetStages(stages);
  StartGame();
  WinLevel();
  SetStages({stages[0]});
  ReloadTables();
  StartGame();
  ClaimPass();
  GoHome(15, 9);
  EXPECT_EQ(StateOf(Type::TilePass), State::Active);

  SetStages(stages);
  ReloadTables();
  StartGame();
  GoHome(29, 9);
  // The open reward is that of the second stage, reached in the first window. No level was won in
  // the second window, so nothing in it can be meant.
  EXPECT_EQ(StateOf(Type::TilePass), State::Expired);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 1);
}

// The stages went online before their rewards.
TEST_F(TaskTrackTest, RewardsThatNoStageHasForAWhileAreNotLost) {
  const std::vector<std::string> stages{"1,2,,0,0,100_10,", "2,2,,1,1,100_10,"};
  SetStages(stages);
  StartGame();
  WinLevel();
  // All reward cells are empty, so the first window ends with nothing to give. It must not count
  // as settled for that, unlike a window whose rewards were claimed.
  SetStages({"1,2,,0,0,,", "2,2,,1,1,,"});
  ReloadTables();
  StartGame();
  GoHome(15, 9);
  SetStages(stages);
  ReloadTables();
  StartGame();
  // Empties the second window, so that the 2 rewards on day 29 can only be those of the first.
  ClaimPass();
  GoHome(29, 9);
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 2);
}

TEST_F(TaskTrackTest, ALadderWithoutStagesIsEmpty) {
  SetStages({});
  StartGame();
  WinLevel();
  // Without stages the current task is null, which callers must allow for, and a win has nowhere
  // to put its keys.
  EXPECT_EQ(Pass().GetCurrentTask(), nullptr);
  EXPECT_EQ(Pass().GetCurrentTaskProgress(), std::pair(0, 0));
  EXPECT_EQ(Pass().GetUnclaimedRewardCount(), 0);
}
