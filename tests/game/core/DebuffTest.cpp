/*
 * Taps tiles on, beside and below others with debuffs and checks when each kind of debuff leaves,
 * what it pays and where its record stands among the others.
 */
#include "game/core/Fixture.h"

namespace GameCore {
namespace {

class DebuffTest : public CoreTest {};

TEST_F(DebuffTest, SandLeavesOnceItsTileIsUncovered) {
  Start({{0, 0, 0, A, Sand}, {0, 0, 1, B}, {4, 0, 0, C}, {4, 0, 1, D}});
  // The sand leaves because #2 has gone, yet its record comes before the move.
  EXPECT_EQ(Click(2), "DebuffRemove(20000) Move(Core>Bag #2 ^#1)");
  EXPECT_EQ(Click(1), "Move(Core>Bag #1)");
}

TEST_F(DebuffTest, IceBreaksWithATileBesideIt) {
  // #2 and #3 lie edge to edge with #1. #4 meets it only at a corner, and #5 is beside it but
  // under #6.
  Start({{4, 6, 0, A},
         {4, 8, 0, B, Ice},
         {6, 6, 0, B, Ice},
         {6, 8, 0, C, Ice},
         {2, 6, 0, C, Ice},
         {2, 6, 1, D},
         {8, 8, 0, D}});
  EXPECT_EQ(Click(2), "");  // locked
  // Not the diagonal one, not the covered one.
  EXPECT_EQ(Click(1), "DebuffRemove(20001 20001) Move(Core>Bag #1)");
  EXPECT_EQ(Num(2).GetDebuffData(), nullptr);
  EXPECT_EQ(Num(3).GetDebuffData(), nullptr);
  EXPECT_NE(Num(4).GetDebuffData(), nullptr);
  EXPECT_NE(Num(5).GetDebuffData(), nullptr);
}

TEST_F(DebuffTest, LonelyIceMelts) {
  Start({{0, 0, 0, A, Ice}, {0, 0, 1, B}, {8, 8, 0, C}});
  // #3 is far away at (8, 8), so no neighbour is left whose removal could break the ice on #1.
  EXPECT_EQ(Click(2), "DebuffRemove(20001) Move(Core>Bag #2 ^#1)");

  // Two that have only each other would stay for ever.
  Start({{0, 0, 0, A, Ice}, {2, 0, 0, B, Ice}, {4, 0, 0, C}, {1, 0, 1, D}});
  // #3 was the last neighbour of #2 without ice, but nothing melts while #4 still covers both iced
  // tiles.
  EXPECT_EQ(Click(3), "Move(Core>Bag #3)");
  EXPECT_EQ(Click(4), "DebuffRemove(20001 20001) Move(Core>Bag #4 ^#2 ^#1)");
}

TEST_F(DebuffTest, PrizesFollowTheState) {
  Start({{0, 0, 0, A, Ribbon}, {4, 0, 0, B}, {8, 0, 0, C, Ribbon}, {12, 0, 0, D}});
  // The last prize comes first; the table of the state gives both counts.
  EXPECT_EQ(Click(1), "DebuffRemove(20003) Asset(501x3 #1) Asset(100x3 #1) Move(Core>Bag #1)");
  // The state of the debuff picks the entry. Ribbon starts at 3, and entry 3 is now 0, so neither
  // prize gets a record.
  Config.Set("golden_tile_coin_count", {0, 1, 2, 0});
  EXPECT_EQ(Click(3), "DebuffRemove(20003) Move(Core>Bag #3)");
}

TEST_F(DebuffTest, AGoldenTileCountsDownFromTheRemovalAfterItsUncovering) {
  std::vector<Tile> tiles = {{0, 0, 0, A, Golden}, {0, 0, 1, B}};
  for (int i = 0; i < 6; ++i) tiles.push_back({i * 2, 8, 0, 1003 + i});
  Start(tiles);
  EXPECT_EQ(Click(3), "Move(Core>Bag #3)");
  // Uncovering #1 leaves its state at 4. The four removals that follow, #4 to #7, take it to 0,
  // and the debuff goes.
  EXPECT_EQ(Click(2), "Move(Core>Bag #2 ^#1)");
  // Held by reference, because the tile gives up its debuff at state 0 while the history is still
  // read below.
  DebuffData& golden = *Num(1).GetDebuffData();
  for (int tile = 4; tile <= 7; ++tile) {
    EXPECT_EQ(Click(tile), "DebuffState(21000) Move(Core>Bag #" + std::to_string(tile) + ")");
  }
  EXPECT_EQ(Num(1).GetDebuffData(), nullptr);
  EXPECT_EQ(golden.TryGetStateHistory(), 3);
}

}  // namespace
}  // namespace GameCore
