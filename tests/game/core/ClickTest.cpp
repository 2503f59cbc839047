/*
 * Tests taps from the single move to whole parts. The small tests compare the records of each tap
 * as text, together with what is left in the bar and on the stage. The two seeded tests play parts
 * with taps and props chosen by a fixed rule, so a change in the draws or in the order of a list
 * shows up as a different text.
 */
#include <random>

#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "game/core/rule/BagMatchHelper.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/ITileViewService.h"

namespace GameCore {
namespace {

class ClickTest : public CoreTest {};

TEST_F(ClickTest, ATapMovesATileIntoTheBarAndTheThirdClears) {
  Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}, {6, 0, 0, B}, {6, 0, 1, B}, {8, 0, 0, B}});
  EXPECT_EQ(Click(4), "");  // covered
  EXPECT_EQ(Click(5), "Move(Core>Bag #5 ^#4)");
  EXPECT_EQ(Click(1), "Move(Core>Bag #1)");
  EXPECT_EQ(Click(1), "");  // in the bar already
  EXPECT_EQ(Click(2), "Move(Core>Bag #2)");
  EXPECT_EQ(Click(3), "Move(Core>Bag #3) BagMatch(#1 #2 #3)");
  // A cleared tile no longer responds to taps. The flag is set again by hand, so the tap must be
  // refused for another reason.
  Num(1).ResponseToPointerClick = true;
  EXPECT_EQ(Click(1), "");  // it has gone, whatever can still be seen of it
  EXPECT_EQ(BagText(), "#5");
  // One digit for each of the seven taps, those without effect included: the number of tiles in
  // the bar afterwards. The third tap on an A makes it fall from 3 to 1.
  EXPECT_EQ(Game().ViewService<IBagViewService>().GetBagHistory(), "0122311");
  // Counted after the same seven taps: the uncovered tiles on the board. The first tap changes
  // nothing and leaves 5; the second takes #5 but uncovers #4, so it stays 5.
  EXPECT_EQ(Game().ViewService<ITileViewService>().GetNormalTileHistory(), "5-5-4-4-3-2-2");
}

TEST_F(ClickTest, ATileOfTheStageGoesBackIntoTheBar) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}});
  Click(1);
  Click(2);
  // Both tiles are carried from the bar to the stage by hand, which puts them in the first two
  // columns.
  Services().Bag.TryRemoveTileFromBag(Num(1));
  Services().Bag.TryRemoveTileFromBag(Num(2));
  Services().Stage.AddTile(Num(1));
  Services().Stage.AddTile(Num(2));
  EXPECT_EQ(Click(2), "Move(Stage>Bag #2)");
  EXPECT_EQ(Game().GetClickRecordInfo().ClickedTileData, &Num(2));
  EXPECT_EQ(StageText(), "#1|||||||");
}

// The bar is filled by hand, then one match is tried.
TEST_F(ClickTest, MagicTilesCompleteTheLeftmostId) {
  // Each case holds the bar from left to right, the expected records and the bar that remains. Bar
  // tiles count from #5, since the board has #1 to #4. In the first case #2, the uncovered A,
  // disappears from the board, #7 takes its kind, #1 is uncovered, and #5 to #7 clear. With two
  // magic tiles the covered #1 is used up as well. In the fourth case B is completed before A
  // because it stands further left.
  const struct {
    std::vector<int> Bar;
    const char* Records;
    const char* Left;
  } cases[] = {
      // On the board: #1 A covered, #2 A, #3 B, #4 C
      {{A, A, Magic}, "Transform( -#2 #7 ^#1) BagMatch(#5 #6 #7)", ""},
      {{A, Magic, Magic}, "Transform( -#2 -#1 #7 #6 ^#1) BagMatch(#5 #6 #7)", ""},
      {{A, A, B, Magic}, "Transform( -#2 #8 ^#1) BagMatch(#5 #6 #8)", "#7"},
      {{B, B, A, A, Magic}, "Transform( -#3 #9) DebuffRemove(21000) BagMatch(#5 #6 #9)", "#7 #8"},
      {{Magic, Magic, Magic}, "BagMatch(#5 #6 #7)", ""},
      {{D, D, Magic}, "Transform( #7) BagMatch(#5 #6 #7)", ""},  // none of it is left elsewhere
      {{A, B, Magic}, "", "#5 #6 #7"},
      {{A, Magic}, "", "#5 #6"},
  };
  for (const auto& [bar, records, left] : cases) {
    Start({{0, 0, 0, A}, {0, 0, 1, A}, {4, 0, 0, B, Golden}, {8, 0, 0, C}});
    for (size_t i = 0; i < bar.size(); ++i) {
      // NewTile does not put the tile on the board, so it exists only in the bar; its number is
      // set by hand to match the texts above.
      TileData& tile = Board().NewTile(0, 0, 0, bar[i]);
      tile.TileNum = static_cast<int>(i) + 5;
      Services().Bag.AddTileToBag(tile);
    }
    ActionList actions;
    RuleContext context(Services(), actions);
    const bool isMatch = BagMatchHelper::TryMatch3(context);
    // A text with records ends in a bracket and an empty one does not, so the expected result
    // comes from the same column.
    EXPECT_EQ(isMatch, std::string(records).ends_with(")"));
    EXPECT_EQ(ToText(actions), records);
    EXPECT_EQ(BagText(), left);
  }
}

// Whole parts with everything that moves, tapped at random: the data stays sound, and the same seed and taps give the
// same records.
TEST_F(ClickTest, SeededPartsRepeat) {
  for (int prop = 501; prop <= 515; ++prop) {
    Player.Props[static_cast<AssetEnum>(prop)] = 10000;
    Player.TargetCounts[static_cast<AssetEnum>(prop)] = 2;
  }
  Player.TargetCounts[AssetEnum::super_magneto] = 1;
  Config.Set("tower_help_game_progress_param", {50, 50, 50});
  Config.Set("tower_help_bag_tile_param", std::vector<int>(8, 100));
  const auto play = [&](uint32_t seed) {
    std::mt19937 random(seed);
    std::vector<Tile> tiles;
    // Four of the eight entries are 0, so about half of the tiles carry no debuff.
    const int debuffs[] = {Sand, Ice, Ribbon, Golden, 0, 0, 0, 0};
    for (int i = 0; i < 60; ++i) {
      // i / 25 is the layer: 25 tiles on layer 0, 25 on layer 1 and 10 on layer 2, each layer
      // shifted by half a tile. For example, i = 37 lies at x 5, y 5, z 1.
      tiles.push_back({i % 5 * 2 + i / 25, i / 5 % 5 * 2 + i / 25, i / 25, 1001 + i % 4, debuffs[random() % 8]});
    }
    const int specials[] = {Egg,    Frog, Frog,      Coin,   Waiting, Stone, Hammer, Hammer,
                            Hammer, Bomb, Propeller, Spring, BagBomb, Magic, Magnet, Magic};
    // The sixteen specials stand in two columns, at x 12 and 14, with eight in each.
    for (int i = 0; i < std::ssize(specials); ++i) tiles.push_back({12 + i / 8 * 2, i % 8 * 2, 0, specials[i]});
    for (int i = 0; i < 6; ++i) tiles.push_back({0, 14, i, 1001 + i % 4});
    Start(tiles, {{0, 14}, {14, 14}}, static_cast<int>(seed));
    // Queued numbers and preferences outlive a run; left as they are, they could make the second
    // run of a seed differ from the first.
    Random.Numbers.assign(100, 3);
    Foundation::QVPreferences::DeleteAll();

    std::string records;
    // The limit of 200 ends a part that does not finish by itself.
    for (int taps = 0; Game().GetPartStatus() == PartStatus::OnGoing && taps < 200; ++taps) {
      TileList choice = Services().Tile.GetHighlightTiles();
      for (const TileList& column : Services().Stage.GetStagingTiles()) {
        choice.insert(choice.end(), column.begin(), column.end());
      }
      // Drawn from 501 to 560, while the test fills only 501 to 515, so about one turn in four
      // uses a prop. A tile is drawn only when no prop is used.
      const auto prop = static_cast<AssetEnum>(501 + random() % 60);
      records += (Player.Props.contains(prop) ? Use(prop) : Click(*choice[random() % choice.size()])) + "\n";
      ExpectSoundBoard();
      // A failed ASSERT leaves only the function it stands in, so the loop has to ask for it.
      if (HasFatalFailure()) break;
    }
    return records;
  };
  for (uint32_t seed = 1; seed <= 30 && !HasFatalFailure(); ++seed) EXPECT_EQ(play(seed), play(seed));
}

// The taps of whole parts, as another program plays them by the same rules. A draw more or another order of a list
// would change the pictures, the help and the replays of every level.
TEST_F(ClickTest, SeededPartsAreTheSameEverywhere) {
  Player.Props[AssetEnum::shuffle] = 100;
  Config.Set("tower_help_game_progress_param", {40, 55, 70});
  Config.Set("tower_help_bag_tile_param", {90, 95, 100, 100, 100, 95, 85, 70, 60});
  Config.Set("shuffle_game_progress_param", {60, 70, 80});
  Config.Set("shuffle_bag_tile_param", {100, 100, 100, 100, 95, 90, 80, 70, 60});
  Config.Set("shuffle_first_n_use_param", {150, 120});
  std::vector<Tile> tiles;
  // The kind depends on how many tiles there are already, so three kinds take turns; the 39 tiles
  // of this level make 13 of each.
  const auto add = [&](int x, int y, int z) { tiles.push_back({x, y, z, A + static_cast<int>(tiles.size() % 3)}); };
  for (int z = 0; z < 3; ++z) {
    // A pyramid: layer z is a square with sides of 4 - z tiles, moved in by z half tiles, which
    // gives 16, 9 and 4 tiles.
    for (int place = 0; place < (4 - z) * (4 - z); ++place) add(place / (4 - z) * 2 + z, place % (4 - z) * 2 + z, z);
  }
  // Two towers of five tiles, at the places given to Start as stacks.
  for (const int y : {0, 6}) {
    for (int z = 0; z < 5; ++z) add(12, y, z);
  }

  // Each entry is a seed and the numbers of the tiles tapped, in order. The loop adds a space
  // after each number, so the texts end with one.
  const std::pair<int, const char*> parts[] = {
      {1375,
       "34 28 27 26 38 18 39 20 30 4 19 3 5 23 25 14 6 21 32 10 24 16 17 37 31 29 1 12 13 9 33 35 22 2 36 11 8 7 15 "},
      {2000000011,
       "34 28 27 26 38 18 39 22 32 2 21 1 7 25 6 29 19 37 11 8 5 9 30 23 36 14 10 12 24 4 35 13 33 15 17 31 20 16 3 "}};
  for (const auto& [seed, expected] : parts) {
    Foundation::QVPreferences::DeleteAll();
    Start(tiles, {{12, 0}, {12, 6}}, seed);
    std::string taps;
    for (size_t step = 1; Game().GetPartStatus() == PartStatus::OnGoing; ++step) {
      // Every eighth step is a shuffle and adds no number to the text, but it still counts as a
      // step for the choices after it.
      if (step % 8 == 0) {
        Use(AssetEnum::shuffle);
        continue;
      }
      const TileList uncovered = Services().Tile.GetHighlightTiles();
      // The choice goes by position, so the order of the list matters: with 6 uncovered tiles,
      // step 7 takes index 1.
      TileData& tile = *uncovered[step % uncovered.size()];
      taps += std::to_string(tile.TileNum) + " ";
      Game().OnClickTile(tile);
    }
    EXPECT_EQ(taps, expected);
  }
}

}  // namespace
}  // namespace GameCore
