/*
 * Runs player actions by name through Do and checks the state under Root(), the reports sent and
 * the faults logged. Do answers whether the action was carried out, so a refusal shows as false.
 * StartGame gives the first stock of 500 coins, 5 lives and 2 undo, from which the sums below
 * follow. Settings and tables are changed before it, and fields of Root() after it, to reach later
 * levels or other lives.
 */
#include "PlayerFixture.h"

using namespace Player;
using testing::Contains;
using testing::ElementsAre;

class LevelActionsTest : public PlayerFixture {};

TEST_F(LevelActionsTest, GiveANewPlayerTheFirstStock) {
  StartGame();
  EXPECT_EQ(Root().life.current_life, 5);
  EXPECT_EQ(Root().currency.current_coin, 500);
  EXPECT_EQ(Owned(AssetEnum::undo), 2);
  EXPECT_EQ(Owned(AssetEnum::storm), 0);
  EXPECT_EQ(Root().level.recover_price, 200);
  EXPECT_EQ(Root().area.progress_target, 10);
}

TEST_F(LevelActionsTest, PassLevelsWithCoinsAndStreak) {
  SetSetting("win_on_first_try_unlocklevel", "2");
  // With the unlock at level 2 and a limit of 2, level 1 adds nothing, levels 2 and 3 add one
  // each, and level 4 stays at the limit: 0, 1, 2, 2.
  SetSetting("max_continue_win_count", "2");
  StartGame();
  EXPECT_TRUE(Do("level_enter"));
  EXPECT_EQ(Root().level.state, LevelState::Playing);
  std::vector<int> streaks;
  for (int level = 1; level <= 4; ++level) {
    EXPECT_TRUE(Do("level_pass_with_coin", 5, 10, LevelPassUpdateModel()));
    streaks.push_back(Root().level.continue_win_count);
  }
  EXPECT_THAT(streaks, ElementsAre(0, 1, 2, 2));
  EXPECT_EQ(Root().level.current_level, 5);
  // Each pass pays 5 + 10, and 500 + 4 * 15 = 560. The field checked next holds the 15 of one
  // pass, not the 60 of all.
  EXPECT_EQ(Root().currency.current_coin, 560);
  EXPECT_EQ(Root().level.level_Pass_reward_coin, 15);
  EXPECT_EQ(Reports.front(), "+15 coin 100 -1 level_pass");
}

TEST_F(LevelActionsTest, CountWithoutAreasAndReports) {
  Engine::Files::WriteSafely(Folder / "tables/config_server_area.csv",
                             "AreaId,StartLevel,EndLevel,AssetList\n\n\n0,0,,\n");
  StartGame();
  // The report of an asset won fails, yet the pass and its 15 coins have to stand.
  struct Broken : IReporter {
    void asset_get(int, const std::string&, int, int, const std::string&) override { throw std::runtime_error("none"); }
  } reporter;
  IReporter::SetCurrent(&reporter);
  EXPECT_TRUE(Do("level_pass_with_coin", 5, 10, LevelPassUpdateModel()));
  EXPECT_EQ(Root().level.current_level, 2);
  EXPECT_EQ(Root().currency.current_coin, 515);
}

TEST_F(LevelActionsTest, KeepAPassedLevelWhenAnEventFails) {
  // One of the two calls throws. The other still gets the model with its 90 tiles, the level
  // counts as passed, and the exception turns up in the log.
  struct Events : ILiveEvents {
    void TryJoinActivities() override { throw std::runtime_error("broken event"); }
    void UpdateByLevelPass(const LevelPassUpdateModel& model) override { Tiles = model.TileCount; }
    int Tiles = 0;
  } events;
  ILiveEvents::SetCurrent(&events);
  StartGame();
  LevelPassUpdateModel model;
  model.TileCount = 90;
  EXPECT_TRUE(Do("level_pass_with_coin", 0, 10, model));
  EXPECT_EQ(Root().level.current_level, 2);
  EXPECT_EQ(events.Tiles, 90);
  EXPECT_THAT(Log.Faults(), Contains(testing::HasSubstr("broken event")));
}

TEST_F(LevelActionsTest, RewardEachArea) {
  StartGame();
  // Level 10 completes the first area. level_pass itself pays no coins here, so the 50 on top of
  // 500 and the third undo come from the claimed reward.
  Root().level.current_level = 10;
  EXPECT_TRUE(Do("level_pass"));
  EXPECT_EQ(Root().area.current_area, 2);
  EXPECT_EQ(Root().area.reward_claimed_state, AreaRewardClaimState::HasReward);
  EXPECT_TRUE(Do("reward_claim_by_id"));
  EXPECT_EQ(Root().currency.current_coin, 550);
  EXPECT_EQ(Owned(AssetEnum::undo), 3);
  EXPECT_EQ(Root().area.reward_claimed_state, AreaRewardClaimState::Nothing);
  EXPECT_THAT(Reports, ElementsAre("+50 coin 100 -1 area_reward", "+1 undo 502 -1 area_reward"));

  // Just past the last area there is its reward, later nothing.
  Root().level.current_level = 400;
  EXPECT_TRUE(Do("level_pass"));
  EXPECT_EQ(Root().area.reward_claimed_state, AreaRewardClaimState::HasReward);
  EXPECT_TRUE(Do("reward_claim_by_id"));
  EXPECT_EQ(Root().area.reward_claimed_state, AreaRewardClaimState::Nothing);
  const int progress = Root().area.progress_current;
  EXPECT_TRUE(Do("level_pass"));
  EXPECT_EQ(Root().area.progress_current, progress);
  EXPECT_FALSE(Do("level_jump", 1000));

  // Area 2 starts at level 11, so at level 15 four of its levels, 11 to 14, are done.
  EXPECT_TRUE(Do("level_jump", 15));
  EXPECT_TRUE(Do("regenerate_area_info"));
  EXPECT_EQ(Root().area.progress_current, 4);
}

TEST_F(LevelActionsTest, TakeALifeForALostLevel) {
  struct Case {
    int Lives;
    LifeState State;
    int Left;
    bool StartsRecovery;
    const char* Report;
  };
  const Case cases[] = {{5, LifeState::Full, 4, true, "-1 life 200 life"},
                        {3, LifeState::NotFull, 2, false, "-1 life 200 life"},
                        {4, LifeState::Unlimited, 4, false, "-1 unlimited_life 300 unlimited_life"}};
  for (const Case& c : cases) {
    StartGame();
    Root().life.current_life = c.Lives;
    Root().life.state = c.State;
    // The 1 marks a timer that is already set: the loss of a life from a full bar replaces it with
    // Now(), the other two cases keep it.
    Root().life.recover_start_timestamp = 1;
    Root().level.continue_win_count = 2;
    // Read before the loss, so that the check does not depend on what an earlier turn added. A
    // loss adds 100 even when lives are unlimited.
    const int cost = Root().level.per_level_cost->GetOr(1, 0);
    EXPECT_TRUE(Do("level_fail"));
    EXPECT_EQ(Root().life.current_life, c.Left);
    EXPECT_EQ(Root().life.recover_start_timestamp, c.StartsRecovery ? Now() : 1);
    EXPECT_EQ(Root().level.state, LevelState::LevelFailed);
    EXPECT_EQ(Root().level.continue_win_count, 0);
    EXPECT_EQ(Root().level.per_level_cost->At(1), cost + 100);
    EXPECT_EQ(Reports.back(), c.Report);
  }
  IReporter::SetCurrent(nullptr);
  EXPECT_TRUE(Do("level_fail"));  // nobody to tell does not bring it back
}

TEST_F(LevelActionsTest, SellGoingOnWithAFullBar) {
  StartGame();
  EXPECT_TRUE(Do("level_recover", AssetEnum::bag_spring_2));
  // 500 - 300 leaves 200, too little for a second one, and the refusal must take nothing. The ad
  // and iap kinds cost no coins, so no coin report goes with them.
  EXPECT_EQ(Root().currency.current_coin, 200);
  EXPECT_EQ(Owned(AssetEnum::bag_spring_2), 1);
  EXPECT_FALSE(Do("level_recover", AssetEnum::bag_spring_2));
  EXPECT_EQ(Root().currency.current_coin, 200);
  EXPECT_TRUE(Do("level_recover", AssetEnum::bag_spring_ad));
  EXPECT_TRUE(Do("level_recover", AssetEnum::bag_spring_iap));
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(509), 1);
  EXPECT_THAT(Reports, ElementsAre("-300 coin 100 recover", "+1 bag_spring_2 512 -1 prop",
                                   "+1 bag_spring_ad 509 -1 prop", "+1 bag_spring_iap 510 -1 prop"));
}

TEST_F(LevelActionsTest, UseProps) {
  StartGame();
  EXPECT_TRUE(Do("use_prop", AssetEnum::undo, "prop"));
  EXPECT_EQ(Owned(AssetEnum::undo), 1);
  EXPECT_EQ(Root().level.per_level_cost->At(1), 20);
  EXPECT_TRUE(Do("use_prop", AssetEnum::unlimited_magic_hat, "pregame_popup"));  // nothing to take
  EXPECT_EQ(Reports.back(), "-1 unlimited_magic_hat 802 pregame_popup");
  Reports.clear();
  const int spaces = Owned(AssetEnum::extra_space);
  EXPECT_TRUE(Do("reward_ad_try_again_extra_space"));  // won and used
  EXPECT_EQ(Owned(AssetEnum::extra_space), spaces);
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(508), 1);
  EXPECT_THAT(Reports, ElementsAre("+1 extra_space 508 -1 ad", "-1 extra_space 508 ad"));
  // The two refusals differ: storm is known with a count of 0, while star was never obtained. Each
  // leaves its own fault, in this order.
  EXPECT_FALSE(Do("use_prop", AssetEnum::storm, "prop"));
  EXPECT_FALSE(Do("use_prop", AssetEnum::star, "prop"));
  EXPECT_THAT(Log.Faults(),
              ElementsAre(testing::HasSubstr("504类型的道具数量不足"), testing::HasSubstr("尚未获得401类型的道具")));
}

TEST_F(LevelActionsTest, MultiplyCoinsAndOpenTheAwardBox) {
  StartGame();
  // Pays the coins times the factor less one: 20 * (3 - 1) = 40, then 20 * (1 - 1) = 0, which
  // makes 540. The count under 100 rises both times.
  EXPECT_TRUE(Do("level_pass_premium_reward", 20, 3));
  EXPECT_TRUE(Do("level_pass_premium_reward", 20, 1));
  EXPECT_EQ(Root().currency.current_coin, 540);
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(100), 2);
  // The text joins the asset's number and the amount, here one of 602.
  EXPECT_TRUE(Do("level_pass_award_reward", "602_1"));
  EXPECT_EQ(Root().level.level_pass_award_reward_count, 1);
  EXPECT_EQ(Reports.back(), "+1 magic_hat 602 -1 ad");
}
