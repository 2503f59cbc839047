/*
 * Exercises the bar that collects tiles and the stage that holds them in columns, calling the
 * services directly instead of tapping. Tiles are numbered from 1 in the order of the list given
 * to Start, and the text helpers turn bar and columns into strings to compare.
 */
#include "game/core/Fixture.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/IExpansionBagViewService.h"
#include "game/core/service/IStageViewService.h"

namespace GameCore {
namespace {

class BagStageTest : public CoreTest {
 protected:
  IBagDataService& Bag() { return Services().Bag; }
  IBagViewService& BagView() { return Game().ViewService<IBagViewService>(); }
};

TEST_F(BagStageTest, EqualTilesStandSideBySideAndClearTogether) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, A}, {6, 0, 0, C}, {8, 0, 0, A}, {10, 0, 0, A}});
  EXPECT_EQ(Bag().AddTileToBag(Num(1)), 0);
  EXPECT_EQ(Bag().AddTileToBag(Num(2)), 1);
  // The second A goes in right behind #1, at index 1, and pushes the B of #2 to index 2; that
  // leaves index 3 for #4.
  EXPECT_EQ(Bag().AddTileToBag(Num(3)), 1);
  EXPECT_EQ(Bag().AddTileToBag(Num(4)), 3);
  EXPECT_EQ(BagText(), "#1 #3 #2 #4");
  // Only #1 and #3 are equal so far, too few for a match.
  EXPECT_TRUE(Bag().TryMatchTiles(Num(1)).empty());

  Bag().AddTileToBag(Num(5));
  Bag().AddTileToBag(Num(6));
  // All four equal tiles go, not just three; the view counts this as one match and four tiles.
  EXPECT_EQ(ToText(Bag().TryMatchTiles(Num(1))), "#1 #3 #5 #6");
  EXPECT_FALSE(Num(1).ResponseToPointerClick);
  EXPECT_EQ(BagText(), "#2 #4");
  EXPECT_EQ(BagView().GetVelmoraCount(), 1);
  EXPECT_EQ(BagView().GetEliminatedTilesCount().GetOr(A, 0), 4);
}

TEST_F(BagStageTest, TheExtraSlotLastsForTheLevel) {
  Config.Set("prop_ingame_extraspace_switch", true);
  const LevelSaveData file = File({{0, 0, 0, A}, {2, 0, 0, B}});
  StartParts({file, file});
  // 0.875 is 7 / 8, the bar's limits without and with the extra slot; this scale holds before the
  // slot is opened.
  EXPECT_EQ(BagView().GetBagCellScale(), 0.875f);
  auto openedBy = AssetEnum::none;
  Game().ViewService<IExpansionBagViewService>().AddUsePropHandle([&](AssetEnum prop) { openedBy = prop; });
  Services().ExpansionBag.UsePropForExpansionBag(1, AssetEnum::extra_space);
  EXPECT_EQ(openedBy, AssetEnum::extra_space);
  EXPECT_EQ(Bag().GetBagMaxCount(), 8);
  Game().GotoNextPart();
  EXPECT_EQ(Bag().GetBagMaxCount(), 8);
  Start({{0, 0, 0, A}});
  EXPECT_EQ(Bag().GetBagMaxCount(), 7);
}

TEST_F(BagStageTest, TheStageFillsItsShortestColumn) {
  std::vector<Tile> tiles;
  // Eight tiles to a row: i = 8 gives x 0, y 2, so no two of them overlap.
  for (int i = 0; i < 9; ++i) tiles.push_back({i % 8 * 2, i / 8 * 2, 0, A});
  Start(tiles);
  IStageDataService& stage = Services().Stage;
  // #1 to #7 fill the seven empty columns. At #8 all are equally long, and the first one gets it.
  for (int i = 1; i <= 8; ++i) EXPECT_TRUE(stage.AddTile(Num(i)));
  EXPECT_FALSE(stage.AddTile(Num(3)));
  EXPECT_EQ(StageText(), "#1 #8|#2|#3|#4|#5|#6|#7|");
  EXPECT_EQ(Game().ViewService<IStageViewService>().GetTileZIndex(Num(8)), 1);
  // The pair tells whether the tile was found and in which column: #5 was in column 4, counted
  // from 0.
  EXPECT_EQ(stage.RemoveTile(Num(5)), std::pair(true, 4));
  EXPECT_EQ(stage.RemoveTile(Num(5)), std::pair(false, 0));
  EXPECT_EQ(stage.GetTilePosition(Num(5)), 0);
  // Column 4 is the only empty one now, so #9 lands there.
  stage.AddTile(Num(9));
  EXPECT_EQ(StageText(), "#1 #8|#2|#3|#4|#9|#6|#7|");
}

}  // namespace
}  // namespace GameCore
