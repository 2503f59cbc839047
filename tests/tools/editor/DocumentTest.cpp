/*
 * Tests the editor's board itself, without commands: placing and removing tiles, layer limits,
 * debuffs, and moves of the layout or of one tower. Each edit returns whether it took place. A
 * refused edit has to leave the board as it was, which several tests check by comparing level
 * files taken before and after. A tile covers two by two cells from its place, and the coordinates
 * in the tests build on that.
 */
#include "game/core/board/LevelSaveData.h"
#include "tools/editor/EditorFixture.h"

namespace Tools {

using GameCore::LevelSaveData;
using GameCore::TileTowerData;

namespace {

using DocumentTest = EditorTest;

// Takes a copy of the board as its level file, which later edits do not touch.
LevelSaveData Record(const LevelEditorData& board) { return LevelSaveData(board); }

}  // namespace

TEST_F(DocumentTest, TilesGoOnTopOfAllThatTheyCover) {
  ASSERT_TRUE(Board().AddTileIdToPosition({1, 0}, A));
  // Shares the column x 1 with the first tile, so it goes to layer 1 although its own place was
  // empty.
  const TileChange upper = Board().AddTileIdToPosition({0, 0}, A);
  ASSERT_TRUE(upper);
  EXPECT_EQ(upper.Tile->Z, 1);
  EXPECT_TRUE(Board().TileDatas[0]->HasCover);
  EXPECT_FALSE(Board().RemoveTileWithPosition({0, 1}));  // no tile stands there, though some reach it
  EXPECT_FALSE(Board().RemoveTileWithPosition({1, 0}));  // the top of its cell stands elsewhere
  EXPECT_TRUE(Board().RemoveTileWithPosition({0, 0}));
  EXPECT_FALSE(Board().TileDatas[0]->HasCover);
}

TEST_F(DocumentTest, ALayerLimitEditsItsHighestLayerAlone) {
  // A limit of 3 leaves only layer 2 to edit. The first tile goes there with nothing below it, and
  // one that overlaps it is refused, since it cannot go up to layer 3.
  Board().SetCurrentShowMaxZ(3);
  EXPECT_EQ(Board().AddTileIdToPosition({4, 4}, A).Tile->Z, 2);
  EXPECT_FALSE(Board().AddTileIdToPosition({5, 5}, A));
  EXPECT_TRUE(Board().RemoveTileWithPosition({4, 4}));
  Board().SetCurrentShowMaxZ(-2);
  EXPECT_EQ(Board().ShowMaxZMode(), ShowMaxZMode::ShowAll);
  EXPECT_EQ(Board().AddTileIdToPosition({4, 4}, A).Tile->Z, 0);
}

TEST_F(DocumentTest, WhatLeavesTheBoardIsRefused) {
  // Big is refused at both ends of each axis, so it reaches beyond its place on either side. The
  // smaller A fits at all four places.
  for (const GameCore::GridPosition place : {GameCore::GridPosition{0, 5}, {5, 0}, {16, 5}, {5, 18}}) {
    EXPECT_FALSE(Board().AddTileIdToPosition(place, Big)) << place.X << " " << place.Y;
    EXPECT_TRUE(Board().AddTileIdToPosition(place, A)) << place.X << " " << place.Y;
  }
  EXPECT_FALSE(Board().AddTileIdToPosition({17, 0}, A));
  EXPECT_FALSE(Board().AddDebuffDataToPosition({0, 19}, Ice));
}

// DebuffDataIndex is a position in DebuffDatas, so a removal has to shift the later ones. The
// tiles start with 0, 1 and 2. Without the middle debuff the third tile has 1, and when the first
// tile goes with its own, it has 0.
TEST_F(DocumentTest, DebuffsKeepTheirTilesWhenOneGoes) {
  for (int x : {0, 4, 8}) {
    Board().AddTileIdToPosition({x, 0}, A);
    ASSERT_TRUE(Board().AddDebuffDataToPosition({x, 0}, Ice));
  }
  EXPECT_FALSE(Board().AddDebuffDataToPosition({0, 0}, Ice));  // it has one
  ASSERT_TRUE(Board().RemoveDebuffDataWithPosition({4, 0}));
  EXPECT_EQ(Board().TileDatas[1]->DebuffDataIndex, -1);
  EXPECT_EQ(Board().TileDatas[2]->DebuffDataIndex, 1);
  // A tile takes its own along.
  ASSERT_TRUE(Board().RemoveTileWithPosition({0, 0}));
  EXPECT_EQ(Board().DebuffDatas.size(), 1u);
  EXPECT_EQ(Board().TileDatas[1]->DebuffDataIndex, 0);
}

TEST_F(DocumentTest, TheLayoutMovesAsAWhole) {
  Board().AddTileTowerData({5, 1}, TileTowerData::DirectionUp);
  Board().AddTileIdToPosition({5, 1}, A);
  Board().AddTileIdToPosition({7, 3}, A);
  const LevelSaveData before = Record(Board());
  ASSERT_TRUE(Board().MoveTileData(DataMoveDirection::Up));
  const LevelSaveData above = Record(Board());
  EXPECT_EQ(above.StackData, (std::vector<LevelSaveData::Tower>{{5, 0, 0}}));
  EXPECT_EQ(above.LevelData[1].Y, 2);
  // The tile now at x 7, y 2 reaches this cell, so the grid has moved along with the tiles.
  EXPECT_EQ(Board().GridInfo.At(8, 3).AssociatedTiles.size(), 1u);
  // The tower is at y 0 now. It stops the whole layout, and nothing may have moved halfway.
  EXPECT_FALSE(Board().MoveTileData(DataMoveDirection::Up));
  EXPECT_EQ(Record(Board()), above);
  // With the first move up, these three close a circle, so the record must be the same as at the
  // start.
  for (const auto direction : {DataMoveDirection::Right, DataMoveDirection::Down, DataMoveDirection::Left}) {
    ASSERT_TRUE(Board().MoveTileData(direction));
  }
  EXPECT_EQ(Record(Board()), before);
}

TEST_F(DocumentTest, ATowerWithoutTilesHoldsTheLayoutAtTheEdge) {
  Board().AddTileTowerData({0, 3}, TileTowerData::DirectionUp);
  Board().AddTileTowerData({1, 3}, TileTowerData::DirectionUp);
  // The tower at x 0 cannot go further, so the one at x 1 must not move onto it.
  EXPECT_FALSE(Board().MoveTileData(DataMoveDirection::Left));
  EXPECT_EQ(Record(Board()).StackData.size(), 2u);
}

TEST_F(DocumentTest, ATowerMovesOnlyWhereItsTilesFindAPlace) {
  Board().AddTileIdToPosition({3, 5}, A);
  Board().AddTileTowerData({5, 5}, TileTowerData::DirectionUp);
  Board().AddTileIdToPosition({5, 5}, B);
  // The tile of the tower goes to x 4 and shares one column with the tile at x 3, which is
  // allowed. One step further it would stand on the very same place, and that is refused.
  ASSERT_TRUE(Board().MoveTowerAndTiles({5, 5}, DataMoveDirection::Left));
  const LevelSaveData before = Record(Board());
  EXPECT_EQ(before.StackData, (std::vector<LevelSaveData::Tower>{{4, 5, 0}}));
  EXPECT_FALSE(Board().MoveTowerAndTiles({4, 5}, DataMoveDirection::Left));  // onto the first tile
  EXPECT_FALSE(Board().MoveTowerAndTiles({5, 5}, DataMoveDirection::Left));  // no tower is there
  EXPECT_EQ(Record(Board()), before);
}

}  // namespace Tools
