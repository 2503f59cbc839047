/*
 * Follows rewards and purchases through the actions that grant them, into coins, assets, purchase
 * records and reports. The fixture adds a product named pack, a test starts the game and calls Do,
 * and the result is read from Root() or from a second StartGame that loads the saved file. A new
 * player has 500 coins and 2 undo, on which the expected sums rest. Several tests make an action
 * fail and check that the state is unchanged; the last two cover user groups and the upgrade of
 * old data.
 */
#include <limits>

#include "PlayerFixture.h"
#include "player/FerruleUpgradeModule.h"
#include "player/events/records/GoldenCupRecord.h"
#include "player/reward/AssetHelper.h"

using namespace Player;
using testing::ElementsAre;
using testing::IsEmpty;

class PurchaseActionsTest : public PlayerFixture {
 protected:
  // The row must be in the table before a test calls StartGame, so it is added here.
  PurchaseActionsTest() { AddRow("config_server_iap", "pack,packs,1,100_50;502_2;802_30,4.99,0"); }
};

TEST_F(PurchaseActionsTest, GrantRewards) {
  StartGame();
  EXPECT_TRUE(Do("gain_reward", "100_50;501_2"));
  EXPECT_THAT(Reports, IsEmpty());
  EXPECT_TRUE(Do("gain_reward_and_report", "900|801_30;100_50", "winning_streak"));
  EXPECT_TRUE(Do("gain_reward", "801_30"));
  EXPECT_EQ(Root().currency.current_coin, 600);
  EXPECT_EQ(Owned(AssetEnum::add_skill), 2);
  // -1 is what Owned gives for an asset without an entry: the box is opened, not kept.
  EXPECT_EQ(Owned(AssetEnum::treasure_box), -1);
  // Two grants of 30 minutes add up to 3600 seconds.
  EXPECT_EQ(Root().asset.end_timestamps->At(801), Now() + 3600);
  EXPECT_THAT(Reports,
              ElementsAre("+30 unlimited_extra_space_booster 801 -1 winning_streak", "+50 coin 100 -1 winning_streak"));
  for (const char* wrong : {"", "100", "999_1", "900_1"}) EXPECT_FALSE(Do("gain_reward", wrong)) << wrong;
}

// Listeners hear of the coins as soon as they are on the disk: a kill at that moment must not pay them again.
TEST_F(PurchaseActionsTest, PayAStoryRewardInOneSaveWithItsNote) {
  StartGame();
  EXPECT_TRUE(Do("save_story_progress", "[]", "901|100_200;502_1"));
  EXPECT_TRUE(Do("save_story_progress", "[]", "901|100_50"));  // two scenes, before the player came home
  const std::filesystem::path killed = Folder / "killed";
  // The copy holds the file as it was when the coins were announced. Put back below, it stands for
  // a kill at that moment: it must hold the coins, 500 + 200 + 50, and an empty note together.
  Ferrule::AddObserver("currency.current_coin", [&](const auto&...) { std::filesystem::copy_file(File, killed); });
  EXPECT_TRUE(Do("claim_story_reward"));
  std::filesystem::rename(killed, File);
  StartGame();
  EXPECT_EQ(Root().currency.current_coin, 750);
  EXPECT_EQ(Root().story.reward.Get(), "");
  EXPECT_FALSE(Do("claim_story_reward"));
}

TEST_F(PurchaseActionsTest, StopAtWhatACountCanHold) {
  constexpr int Most = std::numeric_limits<int>::max();
  StartGame();
  Root().currency.current_coin = Most - 10;
  Root().asset.current_assets.Edit().Set(static_cast<int>(AssetEnum::undo), Most - 1);
  // One more fits, three do not, so the count stops at the limit instead of wrapping to a negative
  // number.
  EXPECT_TRUE(Do("gain_reward", "502_3"));
  EXPECT_EQ(Owned(AssetEnum::undo), Most);
  EXPECT_TRUE(Do("level_pass_with_coin", 5, 10, LevelPassUpdateModel()));
  EXPECT_TRUE(Do("level_pass_premium_reward", 10, 5));
  // So many minutes, turned into seconds, do not fit 32 bits either; the time left must still be
  // positive.
  EXPECT_TRUE(Do("gain_reward", "100_50;801_2147483647"));
  EXPECT_EQ(Root().currency.current_coin, Most);
  EXPECT_EQ(Root().level.current_level, 2);
  EXPECT_GT(AssetHelper::GetUnlimitedAssetRemainingTime(801), 0);
}

TEST_F(PurchaseActionsTest, SellForCoins) {
  StartGame();
  EXPECT_TRUE(Do("buy_product_with_coin", "coreplay_buy_undo", "buy_prop"));
  EXPECT_EQ(Root().currency.current_coin, 200);
  // The 2 of a new player and the 3 bought. The 200 coins left do not pay for a second purchase.
  EXPECT_EQ(Owned(AssetEnum::undo), 5);
  EXPECT_THAT(Reports, ElementsAre("-300 coin 100 buy_prop", "+3 undo 502 1 buy_prop"));
  EXPECT_FALSE(Do("buy_product_with_coin", "coreplay_buy_undo", "buy_prop"));
  EXPECT_FALSE(Do("buy_product_with_coin", "nothing", "buy_prop"));
  EXPECT_EQ(Owned(AssetEnum::undo), 5);
}

TEST_F(PurchaseActionsTest, RecordAndGrantPurchases) {
  StartGame();
  int told = 0;
  Ferrule::AddObserver("iap.products_count", [&](const auto&...) { ++told; });
  EXPECT_TRUE(Do("product_iap_purchased", "pack"));
  EXPECT_TRUE(Do("product_iap_purchased", "pack"));
  const IapAttr& iap = Root().iap;
  // Both purchases leave their traces: 2 * 4.99 = 9.98 of revenue, 2 * 50 coins, 2 * 2 undo and
  // three reports each.
  EXPECT_EQ(iap.products_count->At("pack"), 2);
  EXPECT_EQ(told, 2);
  EXPECT_EQ(iap.products_buy_times->At("ProductTimeSwitch_pack").size(), 2u);
  EXPECT_EQ(iap.iap_buy_records->at(1).groupId, "packs");
  EXPECT_FLOAT_EQ(iap.iap_ltv, 9.98f);
  EXPECT_EQ(Root().currency.current_coin, 600);
  EXPECT_EQ(Owned(AssetEnum::undo), 6);
  EXPECT_EQ(Reports.size(), 6u);
}

// Whoever delivers a purchase may try again, so a failed one must leave nothing behind.
TEST_F(PurchaseActionsTest, LeaveNothingOfAFailedPurchase) {
  StartGame();
  // The whole state as bytes, so a change in any stored field would show.
  const std::string before = Root().ToBytes();
  EXPECT_FALSE(Do("product_iap_purchased", "gone from the catalogue"));
  EXPECT_EQ(Root().ToBytes(), before);

  IReporter::SetCurrent(nullptr);
  EXPECT_FALSE(Do("product_iap_purchased", "pack"));
  EXPECT_EQ(Root().ToBytes(), before);
  // Back in place, so that the next failures come from the disk and not from the missing reporter.
  IReporter::SetCurrent(this);

  std::filesystem::remove(File);
  // A folder with something in it stands where the file belongs and cannot be replaced by it, so
  // saving fails. The changes in memory have to be taken back too.
  std::filesystem::create_directories(File + "/in the way");
  EXPECT_FALSE(Do("product_iap_purchased", "pack"));
  EXPECT_FALSE(Do("buy_product_with_coin", "coreplay_buy_undo", "buy_prop"));
  EXPECT_EQ(Root().ToBytes(), before);
}

TEST_F(PurchaseActionsTest, ChooseTheUserGroup) {
  AddRow("config_server_user_group", "5,U2_0,,u2_0,0,9.99");
  AddRow("config_server_user_group", "3,u1_0,,u1_0,2,0");
  AddRow("config_server_user_group", "4,u9_9,,u7,0,0");
  StartGame();
  struct Case {
    const char* Campaign;
    int Days;
    float Revenue;
    UserGroupEnum Group;
  };
  // A very long campaign must still be matched by its ending. The string has to outlive the cases,
  // which hold a bare pointer to it.
  const std::string endless = std::string(100'000, 'a') + "_u1_0";
  // u1_0 needs 2 days, so 1 is too few; u2_0 needs 9.99 of revenue, so 4.99 is too little. The
  // ending counts after an underscore, which is why a bare u1_0 stays in u0_0, and blanks around
  // the text are ignored.
  const Case cases[] = {{endless.c_str(), 2, 0, UserGroupEnum::u1_0},   {"summer_u1_0", 2, 0, UserGroupEnum::u1_0},
                        {"summer_u1_0", 1, 0, UserGroupEnum::u0_0},     {" summer_u2_0 ", 0, 10, UserGroupEnum::u2_0},
                        {"summer_u2_0", 0, 4.99f, UserGroupEnum::u0_0}, {"summer", 9, 0, UserGroupEnum::u0_0},
                        {"summer_u7", 0, 0, UserGroupEnum::u0_0},       {"u1_0", 2, 0, UserGroupEnum::u0_0},
                        {"summer_u2_0", -300, 10, UserGroupEnum::u2_0}};
  for (const Case& c : cases) {
    // No case expects this group, so the action has to write the tag each time.
    Root().usergroup.tag = UserGroupEnum::u0_2;
    Root().iap.iap_ltv = c.Revenue;
    EXPECT_TRUE(Do("update_user_group", c.Campaign, c.Days));
    EXPECT_EQ(Root().usergroup.tag, c.Group) << c.Campaign;
  }
}

TEST_F(PurchaseActionsTest, BringOldDataUpToDate) {
  StartGame();
  Root().prop.magneto_count = 2;
  Root().prop.spring_count = 3;
  auto record = std::make_shared<GoldenCupRecord>();
  // 12 is moved up by 4000 to 4012, while 4001 is in the new range already and keeps its number.
  for (int id : {12, 4001}) {
    record->RecordBotInfo(std::make_shared<ActivityRankingBotInfo>(ActivityRankingBotInfo{id, "Ada", 5, {}}));
  }
  Root().activity.activity_records.Edit().Set(static_cast<int>(ActivityType::GoldenCup), record);

  const FerruleUpgradeModule module;
  // The steps run in ascending order, the last version included.
  for (int version = 1; version <= module.VersionX(); ++version) module.UpgradeTo(version);
  EXPECT_EQ(Owned(AssetEnum::magneto), 5);
  EXPECT_EQ(Owned(AssetEnum::spring), 3);
  ASSERT_EQ(record->BotInfos.Count(), 2u);
  EXPECT_EQ(record->BotInfos.At(4012)->Name, "Ada");
  EXPECT_TRUE(record->BotInfos.Contains(4001));
  StartGame();
  EXPECT_EQ(Owned(AssetEnum::magneto), 5);  // saved with the step

  // The settings may have lost that it has run.
  EXPECT_TRUE(Do("gain_reward", "502_3"));
  EXPECT_TRUE(Do("use_prop", AssetEnum::magneto, "prop"));
  // A second run must not bring the old counters in again: the magneto just used stays used, 4 and
  // not more.
  module.UpgradeTo(1);
  EXPECT_EQ(Owned(AssetEnum::undo), 5);
  EXPECT_EQ(Owned(AssetEnum::magneto), 4);
}
