/*
 * Turns a list of rewards into skill tiles, first on the stage and then on the board, and checks
 * the records that come back as well as the places the tiles have taken.
 */
#include "game/core/Fixture.h"
#include "game/core/booster/BoosterRewardHandler.h"

namespace GameCore {
namespace {

class BoosterTest : public CoreTest {};

TEST_F(BoosterTest, BoostersArriveAsSkillTiles) {
  const auto reward = [](AssetEnum asset, int value) {
    Player::Reward2 result;
    result.Content.push_back({Player::AssetType::ByCount, static_cast<int>(asset), value});
    return result;
  };
  // Three of the four become tiles: the coins are passed over, and the unlimited hat gives a Magic
  // tile just like the counted one.
  const std::vector<Player::Reward2> rewards = {reward(AssetEnum::magic_hat, 1), reward(AssetEnum::super_magneto, 1),
                                                reward(AssetEnum::coin, 50), reward(AssetEnum::unlimited_magic_hat, 1)};
  Start({{0, 0, 0, A}, {4, 0, 0, B}});
  BoosterRewardHandler& boosters = Game().BoosterRewardHandler();
  const ActionList onStage = boosters.DoIssueTileRewards(rewards, AreaEnum::StageArea);
  ASSERT_EQ(onStage.size(), 1u);
  const auto& record = static_cast<const AddTileActionModel&>(*onStage.front());
  EXPECT_EQ(record.AnimationType, AddTileAnimationType::WinningStreak);
  std::vector<int> ids;
  for (const TileData* tile : record.AddedTiles) ids.push_back(tile->GetTileId());
  // Not the order of the rewards: both hats come before the magneto.
  EXPECT_EQ(ids, (std::vector<int>{Magic, Magic, Magnet}));
  EXPECT_EQ(Services().Stage.GetStagingTiles()[2], TileList{record.AddedTiles[2]});

  // Two tiles of the level and three on the stage come first, so these are #6 to #8. The
  // comparison stops after 22 characters, at the space before the updated tiles, so it does not
  // depend on which tiles those are.
  EXPECT_EQ(ToText(boosters.DoIssueTileRewards(rewards, AreaEnum::CoreArea)).substr(0, 22), "AddTile(Core #6 #7 #8 ");
  EXPECT_EQ(Board().TileDatas.size(), 5u);
  ExpectSoundBoard();
  // Without rewards there is still one record, with no tiles in it.
  EXPECT_EQ(ToText(boosters.DoIssueTileRewards(std::vector<Player::Reward2>{}, AreaEnum::CoreArea)), "AddTile(Core)");
}

}  // namespace
}  // namespace GameCore
