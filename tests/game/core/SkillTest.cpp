/*
 * Taps skill tiles and compares the text of the records they leave with the tiles they should have
 * reached. The boards are laid out so that candidates lie in the bar, on the surface and under
 * other tiles, which makes the order of choice visible. PutOnStage sets up what taps alone would
 * not bring about.
 */
#include "game/core/Fixture.h"

namespace GameCore {
namespace {

class SkillTest : public CoreTest {
 protected:
  // Takes the tile off the board data before the stage gets it, so that it is not held in both
  // places. No tap is made, so the skill does not act yet.
  void PutOnStage(int tileNum) {
    Services().Tile.RemoveTilesFromLevelPlayData(Num(tileNum));
    Services().Stage.AddTile(Num(tileNum));
  }
};

TEST_F(SkillTest, ABombClearsWhatTheSurfaceHasMostOf) {
  // Two groups: the Bs, also from the bar; then the uncovered As with the highest of the others.
  Start({{0, 0, 0, Bomb},
         {2, 0, 0, B},
         {4, 0, 0, A},
         {6, 0, 0, A},
         {8, 0, 0, A},
         {8, 0, 1, A},
         {8, 0, 2, D},
         {10, 0, 0, B},
         {12, 0, 0, C},
         {12, 2, 0, B}});
  Click(10);
  // The second group has #3 and #4 uncovered and needs a third A. It takes #6 on layer 1 rather
  // than #5 on layer 0, although #7 lies on top and stays.
  EXPECT_EQ(Click(1), "Skill(1 #1 >#2 >#8 >#10 >#3 >#4 >#6)");
  EXPECT_EQ(BagText(), "");
  EXPECT_EQ(ToText(Board().TileDatas), "#5 #7 #9");
  ExpectSoundBoard();
}

TEST_F(SkillTest, ABagBombCompletesAPairOfTheBar) {
  Start(
      {{0, 0, 0, BagBomb}, {2, 0, 0, C}, {4, 0, 0, A}, {6, 0, 0, A}, {8, 0, 0, A}, {8, 0, 1, B}, {10, 0, 0, BagBomb}});
  for (int tile = 2; tile <= 4; ++tile) Click(tile);
  // The bar holds C, A, A. The pair of As is completed with #5 although #6 covers it. The second
  // bomb finds no other C on the board and takes #2 alone.
  EXPECT_EQ(Click(1), "Skill(4 #1 >#3 >#4 >#5)");
  EXPECT_EQ(Click(7), "Skill(4 #7 >#2)");
}

TEST_F(SkillTest, SpringAndPropellerFillTheStage) {
  Start({{0, 0, 0, Spring},
         {2, 0, 0, A},
         {4, 0, 0, B},
         {6, 0, 0, C},
         {10, 0, 0, Propeller},
         {12, 0, 0, D, Sand},
         {12, 0, 1, D, Ribbon}});
  for (int tile = 2; tile <= 4; ++tile) Click(tile);
  // The spring takes the last two tiles of the bar, the latest first. The propeller then takes #7
  // and, once that has uncovered it, #6.
  EXPECT_EQ(Click(1), "Skill(3 #1 >#4 >#3)");
  // A debuff under which a tile could not be tapped on the stage goes; another stays.
  EXPECT_EQ(Click(5), "Skill(2 #5 >#7 >#6 ^#6) DebuffRemove(20000)");
  EXPECT_EQ(StageText(), "#4|#3|#7|#6||||");
}

TEST_F(SkillTest, AMagicTileActsInTheBar) {
  Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, Magic}, {6, 0, 0, A}, {8, 0, 0, B}});
  Click(1);
  Click(2);
  EXPECT_EQ(Click(3), "Skill(10) Move(Core>Bag #3) Transform( -#4 #3) BagMatch(#1 #2 #3)");
}

TEST_F(SkillTest, ASkillTileActsOnceAlsoOnTheStage) {
  Player.TargetCounts[AssetEnum::super_magneto] = 2;
  for (const int skillTile : {Magnet, Bomb}) {
    Start({{0, 0, 0, skillTile},
           {2, 0, 0, A},
           {4, 0, 0, A},
           {6, 0, 0, A},
           {8, 0, 0, B},
           {10, 0, 0, B},
           {12, 0, 0, B},
           {12, 2, 0, Stone}});
    PutOnStage(1);
    const std::string records = Click(1);
    EXPECT_TRUE(records.starts_with(skillTile == Magnet ? "Skill(11 #1) Move(Core>Bag " : "Skill(1 #1 >")) << records;
    EXPECT_EQ(StageText(), "|||||||");
    EXPECT_EQ(ToText(Board().TileDatas), "#8");
    EXPECT_EQ(Game().GetPartStatus(), PartStatus::Disaster);  // the stage no longer hides it
    // Without this the second tap would meet a part that has already ended, and its empty record
    // would say nothing about the skill tile being used up.
    Game().ForceSetGameStatusOngoing();
    EXPECT_EQ(Click(1), "");
  }
}

}  // namespace
}  // namespace GameCore
