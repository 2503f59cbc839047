/*
 * Uses props on small boards and compares the records they produce, written as text, with the
 * expected sequence. UseFor gives the player one prop of a chosen strength, uses it and checks
 * that the board is still consistent. The order of records matters, since it shows which tile was
 * taken first and what its leaving set off. An empty text means that the prop was refused.
 */
#include "game/core/Fixture.h"

namespace GameCore {
namespace {

class PropTest : public CoreTest {
 protected:
  // Uses a prop of this strength, which the player gets for it.
  std::string UseFor(AssetEnum prop, int targetCount) {
    // Sets the stock to exactly 1, so a 1 left afterwards proves that the prop was not taken.
    Player.Props[prop] = 1;
    Player.TargetCounts[prop] = targetCount;
    std::string records = Use(prop);
    ExpectSoundBoard();
    return records;
  }
};

TEST_F(PropTest, APropThatCannotBeUsedStaysWithThePlayer) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}});
  EXPECT_EQ(UseFor(AssetEnum::undo, 1), "");
  EXPECT_EQ(Player.Props[AssetEnum::undo], 1);
  EXPECT_EQ(Use(AssetEnum::none), "");
  // There is no place for another tower.
  EXPECT_EQ(UseFor(AssetEnum::storm, 1), "");
  EXPECT_EQ(Player.Props[AssetEnum::storm], 1);

  std::vector<Tile> tiles;
  for (int i = 0; i < 8; ++i) tiles.push_back({i * 2, 0, 0, 1001 + i});
  Start(tiles);
  for (int tile = 1; tile <= 7; ++tile) Click(tile);
  EXPECT_EQ(UseFor(AssetEnum::bag_spring, 3), "");  // lost
  EXPECT_EQ(Player.Props[AssetEnum::bag_spring], 1);
}

TEST_F(PropTest, UndoTakesTheLastTapBackIfItOnlyMovedATile) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}, {6, 0, 0, A}, {8, 0, 0, A}, {10, 0, 0, D}});
  Click(1);
  Click(2);
  Click(4);
  // A tile joins its own picture in the bar, so #4 stands before #2. Undo still goes by the order
  // of taps and takes #4 first.
  ASSERT_EQ(BagText(), "#1 #4 #2");
  EXPECT_EQ(UseFor(AssetEnum::undo, 1), "Prop(502) Move(Bag>Stage #4)");
  EXPECT_EQ(UseFor(AssetEnum::undo, 1), "Prop(502) Move(Bag>Stage #2)");
  Click(4);
  Click(3);
  Click(5);  // a match
  // The match removed #1, #4 and #5 for good, so undo reaches back to the tap before it.
  EXPECT_EQ(UseFor(AssetEnum::undo, 1), "Prop(502) Move(Bag>Stage #3)");
  EXPECT_EQ(StageText(), "#3|#2||||||");
  EXPECT_EQ(Game().GetPropUseCount(), 3);
}

TEST_F(PropTest, SpringsEmptyTheBarFromTheRight) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}, {6, 0, 0, D}});
  for (int tile = 1; tile <= 3; ++tile) Click(tile);
  EXPECT_EQ(UseFor(AssetEnum::spring, 2), "Prop(505) Move(Bag>Stage #3) Move(Bag>Stage #2)");
  // Strength 3 with one tile in the bar moves just that one.
  EXPECT_EQ(UseFor(AssetEnum::bag_spring_4, 3), "Prop(514) Move(Bag>Stage #1)");
  EXPECT_EQ(StageText(), "#3|#2|#1|||||");
}

TEST_F(PropTest, ThePropellerTakesFreeTilesOfTheSurfaceFirst) {
  Start({{2, 0, 0, B}, {4, 0, 0, C}, {2, 0, 1, D}, {0, 0, 0, A, Golden}});
  // The one below has its turn after the others.
  EXPECT_EQ(UseFor(AssetEnum::propeller, 3),
            "Prop(506) DebuffState(21000) Move(Core>Stage #3 ^#1) DebuffState(21000) Move(Core>Stage #2) "
            "DebuffState(21000) Move(Core>Stage #1)");
  EXPECT_EQ(Board().TileDatas, TileList{&Num(4)});
}

TEST_F(PropTest, AStormPilesFreeTilesOnANewTower) {
  const std::vector<Tile> tiles = {{0, 0, 0, A}, {2, 0, 0, B, Golden}, {4, 0, 0, C}, {8, 0, 0, D}, {6, 2, 0, D}};
  Start(tiles, {{8, 0}});
  Random.Numbers = {0};
  const TileList surface = Services().Tile.GetHighlightNormalTiles();
  UseFor(AssetEnum::storm, 2);
  TileTowerData* tower = Board().TowerDatas.At(0, 2);
  ASSERT_NE(tower, nullptr);
  EXPECT_EQ(tower->CurTilesCount, 2);
  // A tile with a debuff and one already in a tower are not picked up.
  EXPECT_NE(Num(2).TowerData, tower);
  EXPECT_NE(Num(4).TowerData, tower);

  Start(tiles);
  UseFor(AssetEnum::storm, 0);
  // Even strength 0 builds the tower.
  EXPECT_NE(Board().TowerDatas.At(0, 2), nullptr);
}

TEST_F(PropTest, AddsMagicTilesAndOneSlot) {
  Start({{0, 0, 0, A}, {4, 0, 0, B}});
  EXPECT_EQ(UseFor(AssetEnum::add_skill, 1), "Prop(501) AddTile(Core #3)");
  EXPECT_EQ(At(2, 0).GetTileId(), Magic);
  // Strength 0 still leaves a record, with no tile in it.
  EXPECT_EQ(UseFor(AssetEnum::add_skill, 0), "Prop(501) AddTile(Core)");
  EXPECT_EQ(UseFor(AssetEnum::extra_space_booster, 0), "Prop(601)");
  EXPECT_EQ(Services().Bag.GetBagMaxCount(), 8);
  // The booster has already added the one slot, taking the bar from 7 to 8.
  EXPECT_EQ(UseFor(AssetEnum::extra_space, 0), "");
}

TEST_F(PropTest, TheMagnetCompletesTheLastTileOfTheBar) {
  Start({{0, 0, 0, A},
         {2, 0, 0, A},
         {4, 0, 0, A, Golden},
         {6, 0, 0, A},
         {8, 0, 0, B},
         {8, 0, 1, C},
         {10, 0, 0, B},
         {12, 0, 0, B}});
  // One A in the bar lacks two more. Tile 3 is nearer in the list but carries a debuff, so 2 and 4
  // are drawn.
  Click(1);
  // Tiles without a debuff first.
  EXPECT_EQ(UseFor(AssetEnum::magneto, 1),
            "Prop(503) DebuffState(21000) Move(Core>Bag #2) DebuffState(21000) Move(Core>Bag #4) BagMatch(#1 #2 #4)");
  Click(8);
  // Puts tile 8 on the stage, so that the next magnet finds one B under tile 6 and one there.
  UseFor(AssetEnum::undo, 1);
  Click(7);
  // From below, then from the stage. The second group finds one tile only.
  EXPECT_EQ(UseFor(AssetEnum::magneto, 2),
            "Prop(503) Move(Core>Bag #5) Move(Stage>Bag #8) BagMatch(#7 #5 #8) Move(Core>Bag #6)");
}

TEST_F(PropTest, ATileFromBelowCanBeTappedOnTheStage) {
  Start({{0, 0, 0, A}, {0, 0, 1, B}, {4, 0, 0, A}});
  Click(3);
  UseFor(AssetEnum::magneto, 1);
  ASSERT_EQ(BagText(), "#3 #1");
  UseFor(AssetEnum::undo, 1);
  // On the board tile 1 was covered by tile 2; on the stage nothing holds it back.
  EXPECT_EQ(Click(1), "Move(Stage>Bag #1)");
}

}  // namespace
}  // namespace GameCore
