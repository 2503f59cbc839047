/*
 * Reloads the tile catalogue in place of the fixture's small one and checks that ids used in the
 * code lead to the expected models, icons, match conditions and prizes.
 */
#include "game/core/Fixture.h"
#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "player/config/ConfigClientTileRawMeta.h"

namespace GameCore {
namespace {

class CatalogueTest : public CoreTest {};

TEST_F(CatalogueTest, TheShippedCatalogueHasEverythingThatLevelsUse) {
  auto& tiles = TileConfigManager::Instance();
  // The fixture has just filled this shared manager with its own models, where the icon of 1001 is
  // icon_1001. The reload replaces them; the next CoreTest sets its own again.
  tiles.ReloadModels();

  ASSERT_FALSE(tiles.GetNormalModels().empty());
  EXPECT_EQ(tiles.GetNormalModels().front()->TileId, 1001);
  EXPECT_EQ(tiles.GetNormalModels().front()->Icon, "tile_1001");
  EXPECT_EQ(tiles.GetTileModel(TileTypeValues::MagicTileId).SkillType, SkillType::MagicTile);
  EXPECT_EQ(tiles.GetTileModel(TileTypeValues::RandomIdA).Icon, "Random");
  const TileModel& stone = tiles.GetTileModel(TileTypeValues::BlockerStoneId);
  EXPECT_EQ(stone.TileType, 500);
  // An ASSERT, because the next check reads through this pointer.
  ASSERT_NE(stone.MatchCondition.GetConditionTile(), nullptr);
  EXPECT_EQ(stone.MatchCondition.GetConditionTile()->TileCount, 3);
  EXPECT_EQ(tiles.GetTileModel(TileTypeValues::BlockerCoinId).MatchOutput.PrizeAssets.at(0).AssetCount, 5);
}

}  // namespace
}  // namespace GameCore
