/*
 * Checks how settings and tables reach the player code: which cell or shop a user group gets,
 * whether the shipped tables fit the types that read them, and which prices, awards and level
 * variants come out. Tests that need their own rows add them before StartGame. Later changes to
 * Root() take effect at the next lookup, without another start.
 */
#include <set>

#include "PlayerFixture.h"
#include "engine/base/RandomSource.h"
#include "player/Request.h"
#include "player/config/ConfigClientAudioRawMeta.h"
#include "player/config/ConfigClientShopRawMeta.h"
#include "player/config/ConfigLevelRawMeta.h"

namespace Player {
namespace {

class ConfigTest : public PlayerFixture {};

TEST_F(ConfigTest, TheGroupChoosesTheColumnAndAnEmptyCellTheDefault) {
  AddRow("config_client_game", "trial,whole,a,,c,d");
  StartGame();
  std::string read;
  for (int group : {0, 1, 2, 3, 7}) {
    // Groups 0 to 3 read a, the empty cell, c and d. The empty cell yields the default and not
    // whole, which serves group 7, as that has no column.
    Root().usergroup.tag = static_cast<UserGroupEnum>(group);
    read += ClientConfig::GameStringValue("trial", "-") + " ";
  }
  EXPECT_EQ(read, "a - c d whole ");
}

TEST_F(ConfigTest, TheShopIsThatOfTheSettingOrTheFirst) {
  AddRow("config_client_shop_u0_0", "first,1,0,0,0,0,0");
  AddRow("config_client_shop_u2_0", "second,1,0,0,0,0,Hot");
  // The group at the start gets the second shop. The other cells, nowhere or empty, name no table,
  // so the changed group falls back to the first.
  AddRow("config_client_game", "user_group_shop,,config_client_shop_u2_0.csv,nowhere,,");
  StartGame();
  EXPECT_EQ(ClientConfig::GetRawMetas<ConfigClientShopRawMeta>().at(0)->GroupId, "second");
  EXPECT_EQ(ClientConfig::GetRawMeta<ConfigClientShopRawMeta>("second")->RecommendType, ProductRecommendType::Hot);
  Root().usergroup.tag = UserGroupEnum::u1_0;
  EXPECT_EQ(ClientConfig::GetRawMetas<ConfigClientShopRawMeta>().at(0)->GroupId, "first");
}

TEST_F(ConfigTest, EveryTableOfTheGameShips) {
  const auto tables = RawMetaMapperHelper::GetConfigTables();
  EXPECT_EQ(tables.Count(), 39u);
  EXPECT_EQ(RawMetaMapperHelper::GetCmsTables().Count(), 2u);
  for (const auto& [table, type] : tables) {
    const auto file = ShippedTables() / (table + ".csv");
    ASSERT_TRUE(std::filesystem::exists(file)) << table;
    // Only the start of the file is split, so a header has to end within 4000 characters; a longer
    // one would lose columns here.
    const auto header = Engine::Invariant::Split(Engine::Files::ReadText(file)->substr(0, 4000), '\n')[0];
    std::set<std::string> columns, members;
    for (const auto& column : Engine::Invariant::Split(header, ',')) columns.emplace(Engine::Invariant::Trim(column));
    for (const auto& member : type->Columns().Members) members.insert(member.Alias);
    if (!members.contains("Des")) columns.erase("Des");  // remarks for people
    EXPECT_EQ(columns, members) << table;
  }
}

TEST_F(ConfigTest, ANewPlayerHasLivesCoinsAndSound) {
  StartGame();
  EXPECT_EQ(Root().life.current_life, 5);
  EXPECT_EQ(Root().currency.current_coin, 500);
  EXPECT_TRUE(Request::GetSoundInitStatus() && Request::GetMusicInitStatus());
  EXPECT_FALSE(ClientConfig::GetRawMetas<ConfigClientAudioRawMeta>().empty());
  EXPECT_TRUE(Request::GetLevelReward(1).has_value());
  EXPECT_FALSE(Request::GetLevelReward(1'000'000).has_value());
}

TEST_F(ConfigTest, GoingOnCostsMoreEachTimeAndNothingInEarlyLevels) {
  StartGame();
  const std::pair<AssetEnum, int> prices[] = {{AssetEnum::bag_spring, 200},
                                              {AssetEnum::bag_spring_1, 200},
                                              {AssetEnum::bag_spring_3, 400},
                                              {AssetEnum::bag_spring_4, 500}};
  for (const auto& [asset, price] : prices) EXPECT_EQ(Request::GetRecoverPrice(asset), price);
  Request::SetFreeRecover(true);
  EXPECT_EQ(Request::GetRecoverPrice(AssetEnum::bag_spring_4), 0);
  // The switch is still on, but at level 6 the full price is back.
  Root().level.current_level = 6;
  EXPECT_EQ(Request::GetRecoverPrice(AssetEnum::bag_spring_4), 500);
}

// The award box draws by weights that change with the number of awards.
TEST_F(ConfigTest, AwardsFollowTheirWeights) {
  // The highest draw takes the last award that has any weight. Both sums are 8, so the draw is 7:
  // with 5, 3, 0 it falls on the second award, with 3, 3, 2 on the third.
  struct Last : Engine::RandomSource {
    uint32_t Below(uint32_t bound) override { return bound - 1; }
  } last;
  StartGame();
  Engine::RandomSource::SetCurrent(&last);
  EXPECT_EQ(Request::GetLevelPassAwardReward().Content[0].AssetId, 503);  // 5 + 3 + 0
  Root().level.level_pass_award_reward_count = 9;
  EXPECT_EQ(Request::GetLevelPassAwardReward().Content[0].AssetId, 602);  // 3 + 3 + 2
  // The source is a local of this test, so it has to be unset before the test returns.
  Engine::RandomSource::SetCurrent(nullptr);
}

TEST(ConfigLevelRawMeta, EveryOtherNumberIsTheLastVariant) {
  ConfigLevelRawMeta row;
  row.DupPara1 = "first";
  row.DupPara10 = "last";
  EXPECT_EQ(row.GetDupPara(0), "first");
  for (int index : {9, 12, -1}) EXPECT_EQ(row.GetDupPara(index), "last");
  // Reading with a number out of range gives the last variant, but writing with 10 leaves
  // DupPara10 as it was.
  row.UpdateEditorData("L", "t", "new", 10);
  EXPECT_EQ(row.LevelId, "L");
  EXPECT_EQ(row.DupPara10, "last");
}

}  // namespace
}  // namespace Player
