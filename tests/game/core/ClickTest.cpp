#include <random>

#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "game/core/rule/BagMatchHelper.h"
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
  EXPECT_EQ(BagText(), "#5");
  EXPECT_EQ(Game().ViewService<IBagViewService>().GetBagHistory(), "012231");
  EXPECT_EQ(Game().ViewService<ITileViewService>().GetNormalTileHistory(), "5-5-4-4-3-2");
}

TEST_F(ClickTest, ATileOfTheStageGoesBackIntoTheBar) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}});
  Click(1);
  Click(2);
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
      TileData& tile = Board().NewTile(0, 0, 0, bar[i]);
      tile.TileNum = static_cast<int>(i) + 5;
      Services().Bag.AddTileToBag(tile);
    }
    ActionList actions;
    RuleContext context(Services(), actions);
    const bool isMatch = BagMatchHelper::TryMatch3(context);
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
  Config.Lists["tower_help_game_progress_param"] = {50, 50, 50};
  Config.Lists["tower_help_bag_tile_param"] = std::vector<int>(8, 100);
  const auto play = [&](uint32_t seed) {
    std::mt19937 random(seed);
    std::vector<Tile> tiles;
    const int debuffs[] = {Sand, Ice, Ribbon, Golden, 0, 0, 0, 0};
    for (int i = 0; i < 60; ++i) {
      tiles.push_back({i % 5 * 2 + i / 25, i / 5 % 5 * 2 + i / 25, i / 25, 1001 + i % 4, debuffs[random() % 8]});
    }
    const int specials[] = {Egg,    Frog, Frog,      Coin,   Waiting, Stone, Hammer, Hammer,
                            Hammer, Bomb, Propeller, Spring, BagBomb, Magic, Magnet, Magic};
    for (int i = 0; i < std::ssize(specials); ++i) tiles.push_back({12 + i / 8 * 2, i % 8 * 2, 0, specials[i]});
    for (int i = 0; i < 6; ++i) tiles.push_back({0, 14, i, 1001 + i % 4});
    Start(tiles, {{0, 14}, {14, 14}}, static_cast<int>(seed));
    Random.Numbers.assign(100, 3);
    Foundation::QVPreferences::DeleteAll();

    std::string records;
    for (int taps = 0; Game().GetPartStatus() == PartStatus::OnGoing && taps < 200; ++taps) {
      TileList choice = Services().Tile.GetHighlightTiles();
      for (const TileList& column : Services().Stage.GetStagingTiles()) {
        choice.insert(choice.end(), column.begin(), column.end());
      }
      const auto prop = static_cast<AssetEnum>(501 + random() % 60);
      records += (Player.Props.contains(prop) ? Use(prop) : Click(*choice[random() % choice.size()])) + "\n";
      ExpectSoundBoard();
      if (HasFatalFailure()) break;
    }
    return records;
  };
  for (uint32_t seed = 1; seed <= 30 && !HasFatalFailure(); ++seed) EXPECT_EQ(play(seed), play(seed));
}

}  // namespace
}  // namespace GameCore
