/*
 * Runs the game core's HostPlayer against the real player data of PlayerFixture instead of a
 * stand-alone test player. Rows have to be added before StartGame. The tests then call
 * HostPlayer::Current() and compare the result with the stored data under Root(), or write there
 * first and read back through the host.
 */
#include "engine/base/Event.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/host/Host.h"
#include "player/PlayerFixture.h"
#include "player/events/LevelPassUpdateModel.h"

namespace {

using GameCore::HostPlayer;
using Player::AssetEnum;

class HostTest : public PlayerFixture {};

TEST_F(HostTest, ReachesThePlayersDataAndTheTables) {
  AddRow("config_server_user_group", "3,u1_0,,u1_0,0,0");
  StartGame();
  EXPECT_GT(HostPlayer::Current().GetTargetCount(AssetEnum::undo), 0);

  Root().asset.current_assets.Edit()[static_cast<int>(AssetEnum::undo)] = 3;
  HostPlayer::Current().UseProp(AssetEnum::undo);
  EXPECT_EQ(HostPlayer::Current().GetPropLeftCount(AssetEnum::undo), 2);

  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 1);
  const int coins = Root().currency.current_coin;
  HostPlayer::Current().PassLevel(5, 20, {});
  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 2);
  // Both amounts are paid: 5 + 20 = 25.
  EXPECT_EQ(Root().currency.current_coin, coins + 25);
  const int lives = Root().life.current_life;
  HostPlayer::Current().FailLevel();
  EXPECT_EQ(Root().life.current_life, lives - 1);

  int changes = 0;
  HostPlayer::Current().GroupChanged().Add([&] { ++changes; });
  EXPECT_TRUE(Do("update_user_group", "ad_u1_0", 1));
  EXPECT_EQ(changes, 1);
  // The handler refers to the local counter, so it must be gone before the test returns.
  HostPlayer::Current().GroupChanged().Clear();
}

TEST_F(HostTest, RemoteSpriteNamesReachTilesThatExistAlready) {
  AddRow("config_client_tile", "1001,b2,i2");
  StartGame();
  const GameCore::TileData changed(0, 0, 0, 1001);
  const GameCore::TileData other(0, 0, 0, 1002);
  const std::string before = other.GetBoard() + other.GetIcon();
  // Both tiles were built before this call, yet the first shows the new names afterwards. Picture
  // 1002 has no row and keeps its own.
  GameCore::TileConfigManager::Instance().InitAfterAuspex();
  EXPECT_EQ(changed.GetBoard() + changed.GetIcon(), "b2i2");
  EXPECT_EQ(other.GetBoard() + other.GetIcon(), before);
}

TEST_F(HostTest, ShowsNoCoinsOfALevelThatCouldNotBeSaved) {
  StartGame();
  // A directory with something in it takes the place of the save file, so writing fails. The file
  // has to go first, or the directory could not be created.
  std::filesystem::remove(File);
  std::filesystem::create_directories(File + "/in the way");
  HostPlayer::Current().PassLevel(5, 20, {});
  EXPECT_EQ(HostPlayer::Current().GetCurrentLevel(), 1);
  EXPECT_EQ(HostPlayer::Current().GetLevelPassRewardCoin(), 0);
}

}  // namespace
