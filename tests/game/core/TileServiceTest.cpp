/*
 * Checks how the tile service keeps its lists and the covering right while tiles are removed,
 * added, moved and exchanged. The order of the uncovered tiles comes from a slot set that fills
 * gaps again, so it depends on the order of the steps, and the tests pin it down. Later tests
 * place new tiles on full, empty and towered boards, and the last asks about coins across parts.
 */
#include "game/core/Fixture.h"
#include "game/core/service/ITileViewService.h"
#include "game/core/service/SlotSet.h"

namespace GameCore {
namespace {

class TileServiceTest : public CoreTest {
 protected:
  ITileDataService& Tiles() { return Services().Tile; }
  std::string Uncovered() { return ToText(Tiles().GetHighlightTiles()); }
};

TEST_F(TileServiceTest, NewMembersTakeTheSlotThatBecameFreeLast) {
  int members[6];
  SlotSet<int> set;
  for (int i = 0; i < 4; ++i) set.Add(&members[i]);
  set.Remove(&members[1]);
  set.Remove(&members[2]);
  // Slots 1 and 2 are free, and 2 became free last, so the new member goes there. Adding
  // members[0] again changes nothing, as it is already in the set.
  set.Add(&members[4]);
  set.Add(&members[0]);
  EXPECT_EQ(set.ToList(), (std::vector<int*>{&members[0], &members[4], &members[3]}));
  // Fills slot 1, the last gap. The next member finds none and is appended at the end.
  set.Add(&members[5]);
  set.Add(&members[1]);
  EXPECT_EQ(set.ToList(), (std::vector<int*>{&members[0], &members[5], &members[4], &members[3], &members[1]}));
}

TEST_F(TileServiceTest, KeepsUncoveredTilesInSlotOrder) {
  Start({{0, 0, 0, A}, {4, 0, 0, B}, {8, 0, 0, C}, {4, 0, 1, D}, {5, 0, 2, A}});
  EXPECT_EQ(Uncovered(), "#5 #3 #1");
  Tiles().RemoveTilesFromLevelPlayData(Num(5));  // uncovers the fourth before its own slot is free
  EXPECT_EQ(Uncovered(), "#3 #1 #4");
  Tiles().RemoveTilesFromLevelPlayData(Num(4));  // the second takes the slot of the fifth
  EXPECT_EQ(Uncovered(), "#2 #3 #1");
  // The fourth covers the second again, which frees the first slot before the fourth looks for
  // one. Taken the other way round, the fourth would stand last.
  Tiles().AddTileToLevelPlayData(Num(4));
  EXPECT_EQ(Uncovered(), "#4 #3 #1");
}

TEST_F(TileServiceTest, MovingOntoTheOwnPlaceRises) {
  Start({{0, 0, 0, A}, {4, 0, 0, B}});
  // The tile still counts as lying at its old place while the new height is worked out, so it
  // rises from 0 to 1 above itself.
  const CoverChange moved = Tiles().MoveTileDataToNewPosition(Num(1), {0, 0});
  EXPECT_TRUE(moved.IsDone);
  EXPECT_EQ(Num(1).Z, 1);
  // One step from (4, 0) both ways still overlaps the second tile, whose height of 0 gives 1.
  Tiles().MoveTileDataToNewPosition(Num(1), {3, 1});
  EXPECT_EQ(Num(1).Z, 1);
  EXPECT_TRUE(Num(2).HasCover);
}

TEST_F(TileServiceTest, ExchangedTilesTradePlaceAndCover) {
  Start({{0, 0, 0, A}, {0, 0, 1, B}, {8, 8, 0, C, Golden}, {8, 8, 1, D}}, {{8, 8}});
  // Place, height, tower and cover go with the position, not with the tile: #3 gets the top of (0,
  // 0) outside the tower, and #2 comes to lie in the tower under #4.
  Tiles().ExchangeTilePosAndTower(Num(2), Num(3));
  EXPECT_EQ(Num(3).Z, 1);
  EXPECT_EQ(Num(3).TowerData, nullptr);
  EXPECT_NE(Num(2).TowerData, nullptr);
  EXPECT_TRUE(Num(2).HasCover);
  EXPECT_EQ(Uncovered(), "#4 #3");

  // A tile on the stage takes the place of one on the board.
  TileData& staged = Num(4);
  Tiles().RemoveTilesFromLevelPlayData(staged);
  Services().Stage.AddTile(staged);
  Tiles().ExchangeTilePosAndTower(staged, Num(3));
  EXPECT_EQ(Uncovered(), "#4 #2");
  EXPECT_EQ(Board().GridInfo.At(0, 0).AssociatedTiles, (TileList{&Num(1), &staged}));
  // The golden #3 is now on the stage, and the list covers only tiles on the board.
  EXPECT_EQ(Tiles().GetDebuffTiles(), TileList{});
}

TEST_F(TileServiceTest, NewTilesGoToEmptyPlacesOrOntoOthers) {
  Start({{0, 0, 0, A}, {6, 0, 0, B}, {0, 2, 0, A}, {6, 2, 0, B}});
  // Pairs of kind and number: a number of 0 adds nothing, the order of the pairs is kept, and tile
  // numbers go on after the four that exist.
  const TileAddition added = Tiles().AddTilesToLevelPlayDataOnRandomPosition({{Magic, 2}, {Magnet, 0}, {C, 1}});
  ASSERT_EQ(added.Added.size(), 3u);
  EXPECT_EQ(added.Added[0]->GetTileId(), Magic);
  EXPECT_EQ(added.Added[2]->GetTileId(), C);
  for (const TileData* tile : added.Added) EXPECT_EQ(tile->Z, 0);
  EXPECT_EQ(added.Added[0]->TileNum, 5);

  // Without an empty place they lie on top, and even the same place takes a second one.
  Start({{0, 0, 0, A}});
  const TileAddition stacked = Tiles().AddTilesToLevelPlayDataOnRandomPosition({{Magic, 2}});
  EXPECT_EQ(stacked.Added[0]->Z, 1);
  EXPECT_EQ(stacked.Added[1]->Z, 2);
  EXPECT_EQ(Uncovered(), "#3");
}

TEST_F(TileServiceTest, NewTilesStayInsideTheBoardBesideUncoveredOnes) {
  for (int seed = 0; seed < 60; ++seed) {
    Start({{0, 0, 0, A}, {16, 18, 0, B}}, {}, seed);
    const TileAddition added = Tiles().AddTilesToLevelPlayDataOnHighlightTiles({{Magic, 2}});
    for (const TileData* tile : added.Added) {
      // A new tile may be at most one step off, so X is near 0 or near 16 and tells which tile it
      // was set beside.
      const TileData& chosen = tile->X < 8 ? Num(1) : Num(2);
      EXPECT_LE(std::abs(tile->X - chosen.X), 1);
      EXPECT_LE(std::abs(tile->Y - chosen.Y), 1);
      EXPECT_EQ(tile->Z, 1);
    }
  }
  // Into a tower, above its top.
  Start({{4, 4, 0, A}, {4, 4, 1, B}}, {{4, 4}});
  const TileAddition added = Tiles().AddTilesToLevelPlayDataOnHighlightTiles({{Magic, 1}});
  EXPECT_EQ(added.Added[0]->Z, 2);
  EXPECT_EQ(added.Added[0]->TowerData->CurTilesCount, 3);
}

TEST_F(TileServiceTest, CoinsMayDropInAnyPart) {
  const LevelSaveData plain = File({{0, 0, 0, A}});
  // The question is asked while the plain first part is running, so a yes can only come from the
  // second part, which has yet to be played.
  const auto canDrop = [&](const LevelSaveData& second) {
    StartParts({plain, second});
    return GameManager::GetViewService<ITileViewService>().CanDropCoin();
  };
  EXPECT_FALSE(canDrop(File({{0, 0, 0, Hammer, Sand}})));
  EXPECT_TRUE(canDrop(File({{0, 0, 0, A, Golden}})));
  EXPECT_TRUE(canDrop(File({{0, 0, 0, Coin}})));
}

}  // namespace
}  // namespace GameCore
