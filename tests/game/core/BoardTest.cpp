/*
 * Tests how the board keeps track of cover, finds free places and layers, clones itself and
 * records debuff states, on boards built by hand without starting a game. Coordinates count half
 * tiles: two tiles touch when their x and their y both differ by less than 2.
 */
#include <algorithm>
#include <random>

#include "game/core/Fixture.h"
#include "game/core/board/BoardHelper.h"

namespace GameCore {
namespace {

class BoardTest : public CoreTest {};

TEST_F(BoardTest, ATileIsCoveredWhileAHigherOneTouchesIt) {
  LevelPlayData board(1, "t", 4, 4);
  TileData& low = board.AddNewTile({0, 0}, 0, A);
  // NewTile only makes the tile; it counts for cover once AddTileData puts it on the board.
  // AddNewTile does both in one call. At x 1 this one touches the low tile, which is therefore
  // reported as updated.
  TileData& right = board.NewTile(1, 0, 1, B);
  EXPECT_EQ(board.AddTileData(right).Updated, TileList{&low});
  TileData& above = board.AddNewTile({0, 1}, 2, C);
  EXPECT_TRUE(right.HasCover);

  EXPECT_EQ(board.RemoveTileData(right).Updated, TileList{});  // the third tile still covers the first
  EXPECT_EQ(board.RemoveTileData(above).Updated, TileList{&low});
  EXPECT_FALSE(board.RemoveTileData(above).IsDone);

  // A place that is taken is refused; a new tile below others starts covered.
  EXPECT_FALSE(board.AddTileData(board.NewTile(0, 0, 0, D)).IsDone);
  EXPECT_EQ(board.TileDatas, TileList{&low});
  board.AddNewTile({2, 2}, 3, A);
  TileData& below = board.NewTile(2, 2, 1, A);
  EXPECT_EQ(board.AddTileData(below).Updated, TileList{&below});
  // A tile takes the cells x and x + 1, and cells run from 0 to the width, so x 4 on a board of
  // width 4 would need a cell 5.
  EXPECT_ANY_THROW(board.AddNewTile({4, 0}, 0, A));
}

TEST_F(BoardTest, CoverStaysRightThroughAnyAddingAndRemoving) {
  // The fixed seed makes a failure come back at the same step in the next run.
  std::mt19937 random(3);
  LevelPlayData board(1, "t", 8, 8);
  TileList outside;
  for (int step = 0; step < 3000; ++step) {
    if (!outside.empty() && random() % 2) {
      // Back to another place, still with the cover of the last one.
      TileData& tile = *outside.back();
      outside.pop_back();
      tile.X = static_cast<int>(random() % 8);
      tile.Y = static_cast<int>(random() % 8);
      tile.Z = static_cast<int>(random() % 5);
      // A place that is taken is refused; the tile then waits outside again instead of being lost.
      if (!board.AddTileData(tile).IsDone) outside.push_back(&tile);
    } else if (board.TileDatas.size() < 40) {
      board.AddNewTile({static_cast<int>(random() % 8), static_cast<int>(random() % 8)}, random() % 5, A);
    } else {
      // From 40 tiles on, a random one is taken off instead of a new one being made, which keeps
      // the board crowded but lets adding and removing go on.
      outside.push_back(board.TileDatas[random() % board.TileDatas.size()]);
      ASSERT_TRUE(board.RemoveTileData(*outside.back()).IsDone);
    }
    ASSERT_NO_FATAL_FAILURE(ExpectSoundBoard(board));
  }
}

TEST_F(BoardTest, FindsLayersAndEmptyPlaces) {
  LevelPlayData board(1, "t", 8, 8);
  board.AddNewTile({0, 0}, 0, A);
  board.AddNewTile({4, 4}, 0, A);
  std::vector<GridPosition> first;
  for (const GridPosition position : BoardHelper::GetEmptyPositions(board)) {
    if (position.X == 0) first.push_back(position);
  }
  EXPECT_EQ(first, (std::vector<GridPosition>{{0, 2}, {0, 4}}));

  board.AddNewTile({1, 1}, 2, A);
  // The tile at (1, 1) on layer 2 touches (0, 0), so the next one on top goes to 3. The lowest
  // layer that can still be filled there is 1, between the tiles on 0 and 2. Nothing touches (6,
  // 0), so that place starts at 0.
  EXPECT_EQ(BoardHelper::GetNextPositionZToAddForPositionXY(board, {0, 0}, false, A), 3);
  EXPECT_EQ(BoardHelper::GetMinInsertZToPositionXY(board, {0, 0}, false, A), 1);
  EXPECT_EQ(BoardHelper::GetNextPositionZToAddForPositionXY(board, {6, 0}, false, A), 0);
  // (2, 2) touches the tile at (1, 1), which is on layer 2 already.
  EXPECT_FALSE(BoardHelper::CanAddTileOnPosition(board, {2, 2}, 2, A));
}

TEST_F(BoardTest, ACloneSharesNothingAndStartsAfresh) {
  LevelSaveData file =
      File({{0, 0, 0, A, Golden}, {4, 0, 0, Egg}, {8, 8, 0, B}, {8, 8, 1, B}, {2, 4, 0, Magic, Sand}}, {{8, 8}});
  file.DebuffDatas.push_back({Ice});  // no tile carries it
  LevelPlayData board(file);
  board.RemoveTileData(*board.TileDatas[2]);
  // Neither this nor the next change may show in the copy: the egg is back at status 1 with its
  // icon egg_1, and the golden debuff at its initial state 4.
  board.TileDatas[1]->UpdateStatusId(3);
  board.TileDatas[0]->GetDebuffData()->ChangeToNextState();

  const auto copy = board.Clone();
  ASSERT_EQ(copy->TileDatas.size(), 4u);
  EXPECT_EQ(copy->TileDatas[2]->TileNum, 3);
  // One of the tower's two tiles was removed before the clone, so the copied tower counts 1.
  EXPECT_EQ(copy->TileDatas[2]->TowerData->CurTilesCount, 1);
  EXPECT_NE(copy->TileDatas[2]->TowerData, board.TileDatas[2]->TowerData);
  EXPECT_EQ(copy->TileDatas[1]->GetStatusId(), 1);
  EXPECT_EQ(copy->TileDatas[1]->GetIcon(), "egg_1");
  EXPECT_EQ(copy->TileDatas[0]->GetDebuffData()->GetCurrentState(), 4);
  EXPECT_EQ(copy->TileDatas[3]->GetDebuffData(), nullptr);  // skill tiles carry none
  // Of Golden, Sand and Ice only Golden stays: the skill tile drops its Sand, and no tile refers
  // to the Ice.
  EXPECT_EQ(copy->DebuffDatas.size(), 1u);
  // The 3 stands for A and both B tiles, including the one removed before the clone; the egg and
  // the magic tile do not count.
  EXPECT_EQ(copy->InitialNormalTileTotalCount, 3);
  EXPECT_EQ(copy->InitialNormalTileTypeCount, 2);
}

TEST_F(BoardTest, DebuffStatesAreQueuedForTheReplay) {
  // Golden starts at 4 in the test catalogue, so the fourth change reaches 0, and only that one
  // returns true. The history is read from the oldest state on, 3 down to 0, one state for each
  // call.
  DebuffData debuff(Golden);
  EXPECT_FALSE(debuff.ChangeToNextState());
  EXPECT_FALSE(debuff.ChangeToNextState());
  EXPECT_FALSE(debuff.ChangeToNextState());
  EXPECT_TRUE(debuff.ChangeToNextState());
  EXPECT_EQ(debuff.TryGetStateHistory(), 3);
  EXPECT_EQ(debuff.TryGetStateHistory(), 2);
  EXPECT_EQ(debuff.TryGetStateHistory(), 1);
  EXPECT_EQ(debuff.TryGetStateHistory(), 0);
}

}  // namespace
}  // namespace GameCore
