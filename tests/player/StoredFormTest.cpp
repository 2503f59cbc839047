/*
 * Checks the saved file of the player: what an older layout gives when read, and what survives a
 * save and a new start. The first test builds the file by hand from numbered fields, the others
 * change Root(), save and call StartGame again to read it back. The field numbers belong to files
 * that players already have, so they have to keep their meaning.
 */
#include <memory>

#include "PlayerFixture.h"
#include "player/events/records/FlowerFestivalRecord.h"

using Framework::ProtoWriter;

class StoredFormTest : public PlayerFixture {};

// A file as an early version of the game wrote it: without the later fields.
TEST_F(StoredFormTest, ReadsOlderFiles) {
  ProtoWriter file;
  file.Message(10000, [](ProtoWriter& game) {
    game.Message(1, [](ProtoWriter& level) {
      level.Integer(2, 42);
      // An entry of a map is a message of its own with the key in field 1 and the value in field
      // 2: level 41 cost 60.
      level.Message(4, [](ProtoWriter& cost) {
        cost.Integer(1, 41);
        cost.Integer(2, 60);
      });
    });
    game.Message(3, [](ProtoWriter& currency) { currency.Integer(1, 1234); });
    game.Message(6, [](ProtoWriter& iap) {
      iap.Float(2, 4.99f);
      iap.Message(4, [](ProtoWriter& times) {
        times.Text(1, "ProductTimeSwitch_pack");
        // A list as the value of a map is field 2 written once for each element.
        times.Text(2, "2024/01/02-03-04-05");
        times.Text(2, "2024/02/02-03-04-05");
      });
    });
    game.Message(9, [](ProtoWriter& asset) {
      asset.Message(1, [](ProtoWriter& count) {
        count.Integer(1, 502);
        count.Integer(2, 9);
      });
    });
    game.Message(11, [](ProtoWriter& group) { group.Integer(1, 2); });
  });
  file.Text(1, "1.0.0");
  // Written before StartGame, which would otherwise begin with a new player.
  Engine::Files::WriteSafely(File, file.Bytes());

  StartGame();
  EXPECT_EQ(Root().level.current_level, 42);
  EXPECT_EQ(Root().level.per_level_cost->At(41), 60);
  EXPECT_EQ(Root().currency.current_coin, 1234);
  EXPECT_EQ(Root().iap.iap_ltv, 4.99f);
  EXPECT_EQ(Root().iap.products_buy_times->At("ProductTimeSwitch_pack").size(), 2u);
  // Fields that the file lacks get their defaults: false here, an empty list below.
  EXPECT_FALSE(Root().iap.remove_ad_iap_purchased);
  EXPECT_TRUE(Root().iap.iap_buy_records->empty());
  EXPECT_EQ(Root().asset.current_assets->Count(), 1u);  // not mixed with a new player's
  EXPECT_EQ(Root().usergroup.tag, Player::UserGroupEnum::u2_0);
}

TEST_F(StoredFormTest, KeepsEventRecordsOfTheirClasses) {
  StartGame();
  auto record = std::make_shared<Player::FlowerFestivalRecord>();
  record->LoopRecord = std::make_shared<Player::ActivityLoopRecord>();
  record->LoopRecord->State = 20;
  record->FinishedInfos = {{64, 3, "2026/12/01-08-00-00"}};
  record->RecordTaskState(3, Player::TaskState::Completed);
  record->TaskValues.Set(2, {5, 0, "Me"});
  record->RecordRewardClaimed(3, 0);
  // Claiming the same reward twice must leave one entry.
  record->RecordRewardClaimed(3, 0);
  record->RecordRewardState(3, 2, Player::TaskRewardState::Available);
  record->BotInfos.Set(7, std::make_shared<Player::ActivityRankingBotInfo>());
  record->BotInfos.At(7)->Name = "Ada";
  record->UserInfo.UserItem = 12;
  Root().activity.activity_records.Edit().Set(3, record);
  // A plain record beside the derived one: the reader has to tell from the file which class to
  // make.
  Root().activity.activity_records.Edit().Set(10, std::make_shared<Player::ActivityRecord>());
  Player::Ferrule::Save();

  StartGame();
  // The cast gives null if the record came back as its base class, with the festival's own fields
  // lost.
  const auto read = std::dynamic_pointer_cast<Player::FlowerFestivalRecord>(Root().activity.activity_records->At(3));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->LoopRecord->State, 20);
  EXPECT_EQ(read->FinishedInfos, record->FinishedInfos);
  EXPECT_EQ(read->LoadTaskState(3), Player::TaskState::Completed);
  EXPECT_EQ(read->TaskValues.At(2).StringValue, "Me");
  EXPECT_EQ(read->RewardClaimed.At(3), std::vector{0});
  EXPECT_EQ(read->LoadRewardState(3, 2), Player::TaskRewardState::Available);
  EXPECT_EQ(read->BotInfos.At(7)->Name, "Ada");
  // Not set above, so this is the default time, which has to survive the file as well.
  EXPECT_EQ(read->BotInfos.At(7)->LastTime, Foundation::DateTime(2000, 1, 1));
  EXPECT_EQ(read->UserInfo.UserItem, 12);
  EXPECT_FALSE(read->StateTimeRecord);
  EXPECT_EQ(Root().activity.activity_records->At(10)->LoopRecord, nullptr);
}

TEST_F(StoredFormTest, ForgetsTheAdsOfYesterday) {
  StartGame();
  auto& times = Root().asset.reward_ad_buy_times_dict.Edit();
  // Id 100 is counted by the day and starts again at 0; id 300 keeps its 2.
  times = {{100, 3}, {300, 2}};
  Clock.Milliseconds += 86'400'000;
  // The counts were edited directly; this action is what gets them into the file that StartGame
  // reads.
  Do("save_story_progress", "{}");
  StartGame();
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(100), 0);
  EXPECT_EQ(Root().asset.reward_ad_buy_times_dict->At(300), 2);
}
