#include "engine/base/Event.h"
#include "game/core/host/Host.h"
#include "player/PlayerFixture.h"
#include "player/events/LevelPassUpdateModel.h"

namespace {

using GameCore::HostConfig;
using GameCore::HostPlayer;
using Player::AssetEnum;

class HostTest : public PlayerFixture {};

TEST_F(HostTest, ReachesThePlayersDataAndTheTables) {
  AddRow("config_client_tile", "1001,b2,i2");
  AddRow("config_server_user_group", "3,u1_0,,u1_0,0,0");
  StartGame();
  EXPECT_EQ(HostConfig::Current().Ints("golden_tile_coin_count"), (std::vector<int32_t>{0, 1, 2, 3, 4}));
  EXPECT_TRUE(HostConfig::Current().Bool("tower_help_random_switch", false));
  EXPECT_EQ(HostConfig::Current().Int("no such key", 7), 7);
  ASSERT_NE(HostConfig::Current().RowOfTile(1001), nullptr);
  EXPECT_EQ(HostConfig::Current().RowOfTile(1002), nullptr);
  EXPECT_GT(HostPlayer::Current().GetTargetCount(AssetEnum::undo), 0);

  Root().asset.current_assets.Edit()[static_cast<int>(AssetEnum::undo)] = 3;
  HostPlayer::Current().UseProp(AssetEnum::undo);
  EXPECT_EQ(HostPlayer::Current().GetPropLeftCount(AssetEnum::undo), 2);

  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 1);
  const int coins = Root().currency.current_coin;
  HostPlayer::Current().PassLevel(5, 20, {});
  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 2);
  EXPECT_EQ(Root().currency.current_coin, coins + 25);
  const int lives = Root().life.current_life;
  HostPlayer::Current().FailLevel();
  EXPECT_EQ(Root().life.current_life, lives - 1);

  int changes = 0;
  HostPlayer::Current().GroupChanged().Add([&] { ++changes; });
  EXPECT_TRUE(Do("update_user_group", "ad_u1_0", 1));
  EXPECT_EQ(changes, 1);
  HostPlayer::Current().GroupChanged().Clear();
}

TEST_F(HostTest, ShowsNoCoinsOfALevelThatCouldNotBeSaved) {
  StartGame();
  std::filesystem::remove(File);
  std::filesystem::create_directories(File + "/in the way");
  HostPlayer::Current().PassLevel(5, 20, {});
  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 1);
  EXPECT_EQ(HostPlayer::Current().GetLevelPassRewardCoin(), 0);
}

}  // namespace
