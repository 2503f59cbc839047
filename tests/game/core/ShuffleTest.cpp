/*
 * Plays small boards built by the fixture, uses the shuffle prop on them and checks where the
 * tiles end up, on the board and on the stage alike. The early tests fix the random draws through
 * SeedFor, so exact orders can be compared. Others read the report sent after a shuffle to see
 * whether help was given and with what chance. The last two build larger boards, run many seeds
 * and check rules that must hold after a shuffle, whatever was drawn.
 */
#include <random>

#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "game/core/board/BoardHelper.h"

namespace GameCore {
namespace {

class ShuffleTest : public CoreTest {
 protected:
  // A large stock, so that tests which shuffle hundreds of times on the same player do not run
  // out.
  ShuffleTest() { Player.Props[AssetEnum::shuffle] = 1000; }

  std::string Shuffle() { return Use(AssetEnum::shuffle); }
  // Looks at the newest report, so a shuffle has to come first; back() on an empty list is
  // undefined.
  int Reported(const std::string& field) { return Reports.Sent.back().second.At(field).AsInt(); }
  std::string BoardText() { return ToText(Board().TileDatas); }
};

TEST_F(ShuffleTest, DealsByOneDraw) {
  const std::vector<Tile> tiles = {{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}};
  Start(tiles, {}, SeedFor({{3, 2}}));
  EXPECT_EQ(Shuffle(), "Prop(515)");
  EXPECT_EQ(BoardText(), "#2 #1 #3");
  // Compares addresses: the tile object itself has moved to the place, rather than two tiles
  // trading their kinds.
  EXPECT_EQ(&At(0, 0), &Num(2));
  ExpectSoundBoard();

  Start(tiles, {}, SeedFor({{3, 0}}));  // moves by one place all the same
  Shuffle();
  EXPECT_EQ(BoardText(), "#1 #3 #2");
}

TEST_F(ShuffleTest, StageTilesTakePart) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}, {6, 0, 0, D}}, {}, SeedFor({{4, 1}}));
  // Tap and undo bring #1 to the stage by way of the bar. The shuffle then deals over four tiles,
  // three on the board and one on the stage, which is why the seed is chosen for a draw out of 4.
  Click(1);
  Player.Props[AssetEnum::undo] = 1;
  Use(AssetEnum::undo);
  ASSERT_EQ(StageText(), "#1|||||||");
  Shuffle();
  EXPECT_EQ(BoardText(), "#2 #4 #1");
  EXPECT_EQ(StageText(), "#3|||||||");
  ExpectSoundBoard();
  EXPECT_EQ(Click(3), "Move(Stage>Bag #3)");
}

TEST_F(ShuffleTest, HelpBringsAWantedTileUp) {
  // Both pairs wait; the left one counts.
  Start({{0, 0, 0, A},
         {2, 0, 0, B},
         {4, 0, 0, C},
         {6, 0, 0, B},
         {8, 0, 0, C},
         {10, 0, 0, C},
         {10, 0, 1, D},
         {12, 0, 0, B},
         {12, 0, 1, D}},
        {}, SeedFor({{4, 1}}));
  // Leaves A, B, C, B, C in the bar. The missing B is #8 and the missing C is #6, each under a D;
  // the B pair began further left, so #8 is the one expected on the surface.
  for (int tile = 1; tile <= 5; ++tile) Click(tile);
  Shuffle();
  const TileList surface = Services().Tile.GetHighlightNormalTiles();
  EXPECT_TRUE(std::find(surface.begin(), surface.end(), &Num(8)) != surface.end());
  ExpectSoundBoard();
  EXPECT_EQ(Reported("shuffle_help_status"), 1);
  EXPECT_EQ(Reported("surface_normal_tile_count"), 2);
}

TEST_F(ShuffleTest, HelpUsesTheStageWhenTheSurfaceHasNoNormalTile) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, Magic}, {4, 0, 1, A}}, {}, SeedFor({{3, 2}}));
  // Ends with A in the bar, B (#2) on the stage, and the magic tile and the wanted A (#4) on the
  // board. As the magic tile is not a normal one, help can only show #4 by exchanging it with the
  // stage tile.
  Click(1);
  Click(2);
  Player.Props[AssetEnum::undo] = 1;
  Use(AssetEnum::undo);
  ASSERT_EQ(StageText(), "#2|||||||");
  // The deal brings the magic tile to the top, over the wanted one.
  Shuffle();
  ExpectSoundBoard();
  EXPECT_EQ(StageText(), "#4|||||||");
  EXPECT_EQ(BoardText(), "#2 #3");
}

TEST_F(ShuffleTest, TheChanceFollowsTheLevel) {
  struct Case {
    std::vector<int> Progress;
    std::vector<int> Bag;
    int CostParam;
    std::vector<int> FirstUses;
    int LuckyValue;
  };
  const std::vector<int> hundreds(9, 100);
  // The values combine as percentages. With one tile in the bar the second bag value counts, so 60
  // and 50 give 30. A first use of 150 turns 50 into 75, and one of -10 turns 100 into -10, so the
  // result is not cut off at zero.
  const Case cases[] = {
      {{}, {}, 0, {}, 100},
      {{50, 80}, {}, 0, {}, 100},           // too short: not used
      {{60, 70, 80}, hundreds, 0, {}, 60},  // nothing is cleared yet
      {{60, 70, 80}, {10, 50, 1, 1, 1, 1, 1, 1, 1}, 0, {}, 30},
      {{100, 0, 0}, hundreds, -1, {}, 60},  // the level cost 40
      {{100, 0, 0}, hundreds, 40, {}, 100},
      {{50, 0, 0}, hundreds, 0, {150, 120}, 75},  // the first shuffle of all
      {{100, 0, 0}, hundreds, 0, {-10}, -10},
  };
  Player.LevelCosts = {{1, 40}};
  for (const Case& test : cases) {
    // Forgets the shuffles counted by earlier cases; otherwise the values for the first uses would
    // apply to the first case alone. The four settings are written anew for the same reason.
    Foundation::QVPreferences::DeleteAll();
    Config.Set("shuffle_game_progress_param", test.Progress);
    Config.Set("shuffle_bag_tile_param", test.Bag);
    Config.Set("shuffle_first_n_use_param", test.FirstUses);
    Config.Set("shuffle_cost_param", test.CostParam);
    Start({{0, 0, 0, A}, {2, 0, 0, B}});
    Click(1);
    Shuffle();
    EXPECT_EQ(Reported("shuffle_lucky_value"), test.LuckyValue);
  }
  // Runs with the settings of the last case still in force. Its list has one entry, for the first
  // use, so the second is back at the plain 100.
  Shuffle();
  EXPECT_EQ(Reported("shuffle_lucky_value"), 100);  // the second
}

TEST_F(ShuffleTest, NoHammerComesToLieBelowAStone) {
  std::vector<Tile> tiles;
  for (int layer = 0; layer < 3; ++layer) {
    for (int place = 0; place < 9; ++place) {
      tiles.push_back({place % 3 * 2 + layer, place / 3 * 2 + layer, layer, A + static_cast<int>(tiles.size()) % 3});
    }
  }
  // These are indexes from zero, while tile numbers start at one. The stone at index 18 lies at
  // (2, 2) on the top layer, and the hammers at 10 and 12 lie at (3, 1) and (1, 3) just below, so
  // the board starts in the very state that a shuffle must not leave.
  for (int hammer : {1, 3, 5, 7, 10, 12}) tiles[hammer].Id = Hammer;
  for (int stone : {18, 22}) tiles[stone].Id = Stone;
  for (int seed = 1; seed <= 100; ++seed) {
    SCOPED_TRACE(seed);
    Start(tiles, {}, seed);
    Shuffle();
    ExpectSoundBoard();
    for (const TileData* tile : Board().TileDatas) {
      if (tile->GetTileId() != Stone) continue;
      for (const TileData* below : BoardHelper::GetTilesBelow(Board(), *tile)) ASSERT_NE(below->GetTileId(), Hammer);
    }
  }
}

// Whatever lies where, the board stays sound and nothing is stuck on the stage.
TEST_F(ShuffleTest, KeepsEveryPartWinnable) {
  const int ids[] = {A, B, C, Magic, Hammer, Waiting, Stone};
  const int debuffs[] = {0, 0, 0, Sand, Ice, Golden};
  // An ASSERT inside a helper leaves only that helper, so the loop condition looks for such
  // failures and stops. The numbers of mt19937 are fixed by the standard, so a seed named in a
  // failure builds the same tiles anywhere.
  for (uint32_t seed = 1; seed <= 200 && !HasFatalFailure(); ++seed) {
    SCOPED_TRACE(seed);
    std::mt19937 random(seed);
    std::vector<Tile> tiles;
    for (int layer = 0; layer < 3; ++layer) {
      for (int place = 0; place < 9; ++place) {
        if (random() % 4 == 0) continue;
        const int id = ids[random() % std::size(ids)];
        const int debuff = id == Magic ? 0 : debuffs[random() % std::size(debuffs)];
        tiles.push_back({place % 3 * 2 + layer, place / 3 * 2 + layer, layer, id, debuff});
      }
    }
    Start(tiles, {{0, 0}}, static_cast<int>(seed));
    for (TileData* tile : Services().Tile.GetHighlightNormalTiles()) {
      // Puts about half of the free tiles on the stage, but none with a debuff other than Golden,
      // since the checks below demand that stage tiles can be tapped.
      if (random() % 2 == 0 || (tile->GetDebuffData() && tile->GetDebuffData()->GetDebuffId() != Golden)) continue;
      Services().Tile.RemoveTilesFromLevelPlayData(*tile);
      Services().Stage.AddTile(*tile);
    }
    const size_t onBoard = Board().TileDatas.size();
    const int onStage = Services().Stage.GetStageTilesCount();
    // Each shuffle starts from the result of the one before. Tiles may change sides between board
    // and stage, but both counts must stay as they were.
    for (int i = 0; i < 3; ++i) {
      Shuffle();
      ASSERT_NO_FATAL_FAILURE(ExpectSoundBoard());
      for (const TileList& column : Services().Stage.GetStagingTiles()) {
        for (TileData* tile : column) {
          ASSERT_TRUE(tile->CanResponseToPointerClick());
          ASSERT_FALSE(tile->GetTileId() == Waiting || tile->GetTileId() == Stone);
          ASSERT_TRUE(!tile->GetDebuffData() || tile->GetDebuffData()->GetDebuffId() == Golden);
        }
      }
      ASSERT_EQ(Board().TileDatas.size(), onBoard);
      ASSERT_EQ(Services().Stage.GetStageTilesCount(), onStage);
    }
  }
}

}  // namespace
}  // namespace GameCore
