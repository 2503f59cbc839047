/*
 * Empties towers tile by tile and checks what is exchanged into the new top. When a tile leaves a
 * tower, a chance decides whether a wanted tile or a useless one should come up, and the report of
 * the part counts these decisions. The chance is set through Config to certain or impossible, so
 * that the outcome is known. The last tests cover unusable settings and the value carried over
 * from level to level.
 */
#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "game/core/level/ILevelSequence.h"

namespace GameCore {
namespace {

class TowerTest : public CoreTest {
 protected:
  TowerTest() { SetChance(100); }
  // With 100 for the bag values, the chance is the given percentage whatever lies in the bar and
  // however far the part has come.
  void SetChance(int percent) {
    Config.Set("tower_help_game_progress_param", {percent, percent, percent});
    Config.Set("tower_help_bag_tile_param", std::vector<int>(7, 100));
  }
  const LevelPlayReportInfo& Report() { return Board().ReportInfo; }
  // The value that a part takes which starts at this level after one of this cost.
  int DDAParamAt(int level, int costBefore) {
    Player.Level = level;
    Player.LevelCosts = {{level - 1, costBefore}};
    Start({{0, 0, 0, A}});
    return Report().TowerHelpDDAParam;
  }
};

TEST_F(TowerTest, HelpPutsAWantedTileOnTop) {
  const std::vector<Tile> tiles = {{0, 0, 0, A}, {0, 0, 1, B}, {0, 0, 2, C}, {4, 0, 0, A}, {6, 0, 0, A}, {8, 0, 0, D}};
  Start(tiles, {{0, 0}});
  Click(4);
  Click(5);
  // Two As wait in the bar, and the third is at the bottom of the tower. It trades places with #2
  // before the record of the move is complete, so #2 is named there as the new place's old tile
  // number.
  EXPECT_EQ(Click(3), "UpdateTile(#2 #1) Move(Core>Bag #3 ^#2)");
  EXPECT_EQ(&At(0, 0, 1), &Num(1));
  ExpectSoundBoard();
  EXPECT_EQ(Report().TowerHelpSuccessCount, 1);

  // The rest of the tower: its top is the best already, then there is none.
  EXPECT_EQ(Click(1), "Move(Core>Bag #1 ^#2) BagMatch(#4 #5 #1)");
  EXPECT_EQ(Click(2), "Move(Core>Bag #2)");
  // The decisions were made when #3 and #1 left. Taking #2 empties the tower, and nothing is left
  // to decide.
  EXPECT_EQ(Report().TowerHelpCount, 2);
}

TEST_F(TowerTest, WithoutHelpSomethingOfNoUseComesUp) {
  SetChance(0);
  // From the other tower, too: A lies in the bar and B on the surface.
  Start({{0, 0, 0, B}, {0, 0, 1, A}, {0, 0, 2, A}, {4, 0, 0, C}, {4, 0, 1, B}}, {{0, 0}, {4, 0}}, SeedFor({{100, 50}}));
  // C at #4 matches neither the bar nor the surface, so it is the useless tile that takes the
  // place of #2.
  EXPECT_EQ(Click(3), "UpdateTile(#2 #4) Move(Core>Bag #3 ^#2)");
  EXPECT_EQ(Report().TowerNotHelpSuccessCount, 1);
  ExpectSoundBoard();
}

TEST_F(TowerTest, TheAssistMayReachTheWholeBoard) {
  const std::vector<Tile> tiles = {{0, 0, 0, B}, {0, 0, 1, C},  {4, 0, 0, A},  {4, 0, 1, D},
                                   {8, 0, 0, A}, {10, 0, 0, A}, {12, 0, 0, A}, {13, 0, 1, D}};
  for (const bool isWhole : {false, true}) {
    Config.Set("all_hide_tile_tower_random_switch", isWhole);
    Start(tiles, {{0, 0}});
    Click(5);
    Click(6);
    // Only B is left in the tower after #2. With the switch on, the covered A at #3 may be fetched
    // from outside, which completes the pair in the bar.
    EXPECT_EQ(Click(2), isWhole ? "UpdateTile(#1 #3) Move(Core>Bag #2 ^#1)" : "Move(Core>Bag #2 ^#1)");
  }
}

TEST_F(TowerTest, WhatCannotBeTappedDoesNotComeUp) {
  SetChance(0);
  // In both cases the lowest tile would be the useless one to bring up, but on top it could not be
  // tapped and would block the tower.
  for (const Tile& lowest : {Tile{0, 0, 0, Coin}, Tile{0, 0, 0, B, Sand}}) {
    Start({lowest, {0, 0, 1, A}, {0, 0, 2, A}}, {{0, 0}}, SeedFor({{100, 50}}));
    EXPECT_EQ(Click(3), "Move(Core>Bag #3 ^#2)");
    EXPECT_EQ(Game().GetPartStatus(), PartStatus::OnGoing);
  }
}

TEST_F(TowerTest, StaysOffWithoutSoundValues) {
  const std::vector<Tile> tiles = {{0, 0, 0, A}, {0, 0, 1, B}, {0, 0, 2, C}, {4, 0, 0, A}, {6, 0, 0, A}, {8, 0, 0, D}};
  const auto countOfDecisions = [&] {
    Start(tiles, {{0, 0}});
    Click(4);
    Click(3);
    return Report().TowerHelpCount + Report().TowerNotHelpCount;
  };
  EXPECT_EQ(countOfDecisions(), 1);
  // Seven values are needed; with six, no decision is made or counted at all.
  Config.Set("tower_help_bag_tile_param", std::vector<int>(6, 100));
  EXPECT_EQ(countOfDecisions(), 0);
  // The player comes into a group with sound ones, while the part runs.
  Config.Set("tower_help_bag_tile_param", std::vector<int>(7, 100));
  // The first call gets the event and the second raises it. The running part reads its settings
  // again, so the next tile taken from the tower counts.
  Player.GroupChanged()();
  Click(2);
  EXPECT_EQ(Report().TowerHelpCount + Report().TowerNotHelpCount, 1);
  EXPECT_EQ(Player.GroupChanged().Count(), 1u);  // of the running part
}

TEST_F(TowerTest, DearLevelsRaiseTheHelpOfTheNext) {
  // A cost above 500 adds 20 and any other takes 20 off, within -20 and 100. So level 32 stays at
  // -20, and level 33 reaches 0.
  EXPECT_EQ(DDAParamAt(30, 600), 0);
  EXPECT_FALSE(Foundation::QVPreferences::HasKey("KeyTowerRandomDDAHelpParam"));
  EXPECT_EQ(DDAParamAt(31, 0), -20);
  EXPECT_EQ(DDAParamAt(32, 500), -20);
  EXPECT_EQ(DDAParamAt(33, 501), 0);
  EXPECT_EQ(DDAParamAt(33, 0), 0);  // played again
  EXPECT_EQ(Foundation::QVPreferences::GetString("KeyTowerRandomDDAHelpParam"), "33&0");
  // The text holds the level and its value. 90 and 20 would make 110 and are held at 100. The next
  // text has a part too many, so it is dropped and 20 is added to 0.
  Foundation::QVPreferences::SetString("KeyTowerRandomDDAHelpParam", "33&90");
  EXPECT_EQ(DDAParamAt(34, 501), 100);
  Foundation::QVPreferences::SetString("KeyTowerRandomDDAHelpParam", "34&90&1");
  EXPECT_EQ(DDAParamAt(35, 501), 20);
  Config.Set("tower_help_dda_param", {1, 2});
  EXPECT_EQ(DDAParamAt(36, 501), 0);
}

}  // namespace
}  // namespace GameCore
