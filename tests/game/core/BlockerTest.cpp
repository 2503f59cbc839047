/*
 * Plays small boards with blockers and checks the chain of records that one tap sets off. Tiles
 * are numbered by their place in the list; in the texts ^ marks tiles updated by the action and >
 * the tile that is attacked.
 */
#include "game/core/Fixture.h"

namespace GameCore {
namespace {

class BlockerTest : public CoreTest {};

TEST_F(BlockerTest, AnAutomaticBlockerPaysWhenItIsUncovered) {
  Start({{0, 0, 0, Coin}, {0, 0, 1, A}, {4, 0, 0, B}});
  // #1 lies under #2, so the tap uncovers it. It pays 5 of asset 100 and leaves at once, without a
  // tap of its own.
  EXPECT_EQ(Click(2), "Move(Core>Bag #2 ^#1) Asset(100x5 #1) BlockerMatch(Core #1)");
  EXPECT_EQ(Board().TileDatas, TileList{&Num(3)});
}

TEST_F(BlockerTest, StatusesAreHitOneAfterTheOther) {
  // The egg has three statuses. Four tiles are on the board, so the ones added by the hits become
  // #5, #6 and #7. After the third hit no status is left to change to, so the last record is a
  // BlockerMatch instead of a Transform.
  Start({{0, 0, 0, Egg}, {0, 0, 1, A}, {4, 0, 0, B}, {0, 4, 0, B}});
  // Every hit pays a coin and a magic tile.
  EXPECT_EQ(Click(2),
            "Move(Core>Bag #2 ^#1) Asset(100x1 #1) AddTile(Core #5) Transform( #1) "
            "Asset(100x1 #1) AddTile(Core #6) Transform( #1) Asset(100x1 #1) AddTile(Core #7) BlockerMatch(Core #1)");
}

TEST_F(BlockerTest, AWaitingBlockerGoesOnceItsTilesAreCleared) {
  Start({{0, 0, 0, A},
         {2, 0, 0, A},
         {4, 0, 0, A},
         {8, 0, 0, Waiting},
         {10, 0, 0, Waiting},
         {0, 4, 0, A},
         {2, 4, 0, A},
         {4, 4, 0, A},
         {8, 4, 0, B}});
  // The blocker wants three cleared A tiles; until then a tap on it only shows tips.
  EXPECT_EQ(Click(4), "Tips(#4)");
  Click(1);
  Click(2);
  // One cleared set of three pays for one blocker only, and #5 goes before #4.
  EXPECT_EQ(Click(3), "Move(Core>Bag #3) BagMatch(#1 #2 #3) BlockerMatch(Core #5)");
  EXPECT_EQ(Click(4), "Tips(#4)");  // the first one has used up the three
  Click(6);
  Click(7);
  EXPECT_EQ(Click(8), "Move(Core>Bag #8) BagMatch(#6 #7 #8) BlockerMatch(Core #4)");
}

TEST_F(BlockerTest, ThreeHammersBreakAStone) {
  Start({{0, 0, 0, Hammer}, {2, 0, 0, Hammer}, {4, 0, 0, Hammer}, {8, 0, 0, Stone}, {10, 0, 0, A}});
  EXPECT_EQ(Click(1), "Move(Core>Bag #1)");
  EXPECT_EQ(Game().GetClickRecordInfo().ClickedTileData, nullptr);
  Click(2);
  // The third hammer completes the set. #3 then strikes the stone, and the stone's own removal
  // follows as a separate record.
  EXPECT_EQ(Click(3), "Move(Core>Bag #3) BagMatch(#1 #2 #3) BlockerMatch(Bag #3 >#4) BlockerMatch(Core #4)");
}

TEST_F(BlockerTest, JumpersLandOnUncoveredTiles) {
  Start({{0, 0, 0, Frog}, {2, 0, 0, A}, {4, 0, 0, B}, {6, 0, 0, C, Golden}, {10, 0, 0, Frog}});
  Random.Numbers = {0, 0};
  // #5 jumps first and lands on #3, uncovering nothing itself. The golden #4 is not taken as a
  // landing place, which leaves none for #1. The golden tile's state changes once before each of
  // the three moves.
  EXPECT_EQ(Click(2),
            "DebuffState(21000) Move(Core>Bag #2) DebuffState(21000) Move(Core>Core #5 ^#3) "
            "DebuffState(21000) Move(Core>Core #1)");
  EXPECT_EQ(Num(5).X, 4);
  EXPECT_EQ(Num(5).Z, 1);
  // No free tile is left for the second: it stays, and rises.
  EXPECT_EQ(Num(1).X, 0);
  EXPECT_EQ(Num(1).Z, 1);
  EXPECT_TRUE(Game().GetClickRecordInfo().BlockerChanged);
}

TEST_F(BlockerTest, BlockersWithoutEndStopTheTapAndLeaveTheGameUsable) {
  // In the test catalogue each Endless tile puts out another one when it clears, so uncovering #1
  // starts a chain that ends only by an exception.
  Start({{0, 0, 0, Endless}, {0, 0, 1, A}, {4, 0, 0, B}, {8, 8, 0, C}});
  EXPECT_ANY_THROW(Click(2));
  // Records of later removals do not reach the list of the tap that failed.
  Services().Tile.RemoveTilesFromLevelPlayData(Num(3));
}

}  // namespace
}  // namespace GameCore
