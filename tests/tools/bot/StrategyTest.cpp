// What the bot prefers, on boards of a few tiles. Tiles are numbered as they are listed.

#include <gmock/gmock.h>

#include <algorithm>

#include "foundation/settings/QVPreferences.h"
#include "game/core/Fixture.h"
#include "support/FaultRecorder.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/strategy/LevelBotStrategicUserActionCreator.h"
#include "tools/bot/strategy/LevelBotTilesFilters.h"

using Foundation::QVPreferences;
using GameCore::CoreTest;
using GameCore::TileList;
using GameCore::UserActionType;

namespace Tools {

// Tiles tapped into the bar are listed first, so they take the lowest numbers and the board's
// tiles follow. With the bar A, B, B the first tile on the board is #4.
class StrategyTest : public CoreTest {
 protected:
  // The first tiles are tapped into the bar.
  void Start(const std::vector<Tile>& tiles, int tapped, const std::vector<GameCore::GridPosition>& towers = {}) {
    CoreTest::Start(tiles, towers);
    for (int number = 1; number <= tapped; ++number) Click(number);
  }
  // The bar's tiles stand apart from the rest.
  static std::vector<Tile> InBar(const std::vector<int>& ids, const std::vector<Tile>& others) {
    std::vector<Tile> tiles;
    // The size before the insertion gives the column: the third tile of the bar stands at x 4. Row
    // 16 is far below the boards used here, so these tiles cover nothing.
    for (const int id : ids) tiles.push_back({static_cast<int>(tiles.size()) * 2, 16, 0, id});
    tiles.insert(tiles.end(), others.begin(), others.end());
    return tiles;
  }

  // The order is a list of filter numbers joined by "-", such as "5-1". It is read from the
  // preferences, so it has to be set before a finder is made.
  static void SetStrategy(const std::string& order) {
    QVPreferences::SetString(LevelBotConfig::KeyLevelBotStrategy, order);
  }
};

// Each case puts tiles in the bar, asks one filter about the free tiles and compares what is left.
// In "above the third", 1 and 2 are the A tiles in the bar, and the B numbered 3 covers the A
// numbered 4. Only 3 is kept, because taking it frees the third A. Where no tile has the preferred
// trait, the filter keeps them all instead of returning nothing.
TEST_F(StrategyTest, EachFilterKeepsWhatItPrefers) {
  AlreadyTwoInBagLevelBotTilesFilter alreadyTwo;
  CoveredButInBagLevelBotTilesFilter coveredInBag;
  MostTypeLevelBotTilesFilter mostType;
  MostTypeInBagLevelBotTilesFilter mostInBag;
  UnCoverMoreLevelBotTilesFilter uncoverMore;
  TowerLevelBotTilesFilter tower;
  const struct {
    const char* What;
    // Refers to one of the filters above, which have to outlive the table.
    ILevelBotTilesFilter& Filter;
    std::vector<int> Bar;
    std::vector<Tile> Board;
    const char* Kept;
  } cases[] = {
      {"the third of a kind", alreadyTwo, {A, B, B}, {{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}}, "#5"},
      {"no third of a kind", alreadyTwo, {A}, {{0, 0, 0, A}, {2, 0, 0, B}}, "#2 #3"},
      {"above the third", coveredInBag, {A, A}, {{0, 0, 1, B}, {1, 0, 0, A}, {6, 0, 0, C}}, "#3"},
      {"exactly above it, where nobody sees it",
       coveredInBag,
       {A, A},
       {{0, 0, 1, B}, {0, 0, 0, A}, {6, 0, 0, C}},
       "#3 #5"},
      {"above it with another one", coveredInBag, {A, A}, {{0, 0, 1, B}, {2, 0, 1, C}, {1, 0, 0, A}}, "#3 #4"},
      {"a second one above a second one",
       coveredInBag,
       {A, B},
       {{0, 0, 1, B}, {1, 0, 0, A}, {6, 0, 1, C}, {7, 0, 0, A}},
       "#3"},
      {"most in sight and bar", mostType, {B, B}, {{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, B}}, "#5"},
      {"most in the bar", mostInBag, {A, B, B}, {{0, 0, 0, A}, {2, 0, 0, B}, {4, 0, 0, C}}, "#5"},
      {"nothing in the bar", mostInBag, {D}, {{0, 0, 0, A}, {2, 0, 0, B}}, "#2 #3"},
      {"above two", uncoverMore, {}, {{1, 0, 1, A}, {0, 0, 0, B}, {2, 0, 0, C}, {6, 0, 1, A}, {7, 0, 0, C}}, "#1"},
      {"above one at most", uncoverMore, {}, {{1, 0, 1, A}, {2, 0, 0, C}, {6, 0, 0, A}}, "#1 #3"},
      {"no tower", tower, {}, {{0, 0, 0, A}, {2, 0, 0, B}}, "#1 #2"},
  };
  for (const auto& example : cases) {
    SCOPED_TRACE(example.What);
    Start(InBar(example.Bar, example.Board), static_cast<int>(example.Bar.size()));
    TileList free = Services().Tile.GetHighlightTiles();
    // Sorted by number, so that the expected text does not depend on the order in which the
    // service lists its tiles.
    std::ranges::sort(free, {}, &GameCore::TileData::TileNum);
    EXPECT_EQ(ToText(example.Filter.FilterTiles(free, {}, free, Services().Bag.GetBagTiles())), example.Kept);
  }

  // Tile 2 stands on the tower's place and tile 1 beside it, so only 2 is kept.
  Start({{0, 0, 0, A}, {4, 0, 0, B}}, 0, {{4, 0}});
  const TileList free = Services().Tile.GetHighlightTiles();
  EXPECT_EQ(ToText(tower.FilterTiles(free, {}, free, {})), "#2");
}

// The bar holds 1 and 2. On the board, the B numbered 3 covers the A numbered 4, and 5, 6 and 7
// are three C in the open.
TEST_F(StrategyTest, TheChainEndsWithOneTile) {
  // In the bar: A. 2 lies above another A; 4 and 5 are the most of a kind.
  const auto tiles = InBar({A, B}, {{0, 0, 1, B}, {1, 0, 0, A}, {6, 0, 0, C}, {8, 0, 0, C}, {10, 0, 0, C}});
  // The board is started afresh for each strategy, and the finder only names a tile without
  // tapping it, so no choice influences the next.
  const auto chosen = [&](const std::string& strategy) {
    SetStrategy(strategy);
    Start(tiles, 2);
    return ToText({LevelBotTileFinder().TryFindTile()});
  };
  EXPECT_EQ(chosen(""), "#3");
  // Filters 6 and 7 between the two change nothing on this board.
  EXPECT_EQ(chosen("5-6-7-1"), chosen("5-1"));
  EXPECT_NE(chosen("5-1"), "#3");

  // Recording begins here, so the strategies tried above add nothing to the list. Free are 3, 5, 6
  // and 7, the four tiles in the message: the finder reports that more than one is left and still
  // returns a tile.
  const TestSupport::FaultRecorder log;
  EXPECT_EQ(chosen("9"), "#7");  // no filter: the first one
  EXPECT_THAT(log.Faults(), testing::ElementsAre("AutoTest - AutoRunBot Filter Fail canSelectTiles count: 4||P1"));
  EXPECT_ANY_THROW(chosen("7-x"));
}

TEST_F(StrategyTest, RunsOfTheSameNumberDrawTheSame) {
  std::vector<Tile> tiles;
  for (int i = 0; i < 8; ++i) tiles.push_back({i * 2, 0, 0, 1001 + i});
  Start(tiles, 0);
  SetStrategy("1");
  // A new finder for each series starts its draws over from the play count. Nothing is tapped
  // between the six draws, so all are made from the same eight tiles and only the play count can
  // make two series differ.
  const auto draws = [](int playCount) {
    QVPreferences::SetInt(LevelBotConfig::KeyLevelBotRecorderPlayCount, playCount);
    LevelBotTileFinder finder;
    TileList drawn;
    for (int i = 0; i < 6; ++i) drawn.push_back(finder.TryFindTile());
    return ToText(drawn);
  };
  EXPECT_EQ(draws(1), draws(1));
  EXPECT_NE(draws(1), draws(2));
}

// The free tile is always an A. With six in the bar it would be the seventh: after A, A, B, B, C,
// C it completes three, but after A, B, B, C, C, D it would fill the bar without a match, so the
// magnet is used. With five in the bar there is still room for a tap.
TEST_F(StrategyTest, TheMagnetComesBeforeTheBarIsFull) {
  const struct {
    std::vector<int> Bar;
    UserActionType Action;
  } cases[] = {
      {{A, A, B, B, C, C}, UserActionType::ClickTile},  // completes a match
      {{A, B, B, C, C, D}, UserActionType::PropMagnet},
      {{A, B, B, C, C}, UserActionType::ClickTile},
  };
  for (const auto& example : cases) {
    Start(InBar(example.Bar, {{0, 0, 0, A}}), static_cast<int>(example.Bar.size()));
    const auto action = LevelBotStrategicUserActionCreator().CreateUserAction();
    ASSERT_TRUE(action);
    EXPECT_EQ(action->UserActionType, example.Action) << BagText();
    // A magnet names no tiles, a tap does.
    EXPECT_EQ(action->TargetTiles.empty(), example.Action == UserActionType::PropMagnet);
  }
}

TEST_F(StrategyTest, TilesThatRefuseATapAreNoChoice) {
  Start({{0, 0, 0, Stone}, {4, 0, 0, A, Ice}, {6, 0, 0, B}, {10, 0, 0, C}}, 0);
  // No filter has the number 9, so the answer shows which tiles were candidates at all. The stone
  // 1 and the iced 2 are never named, not even when 4 is gone and only 3 is left.
  SetStrategy("9");
  EXPECT_EQ(ToText({LevelBotTileFinder().TryFindTile()}), "#4");
  Click(4);
  EXPECT_EQ(ToText({LevelBotTileFinder().TryFindTile()}), "#3");
  const TestSupport::FaultRecorder log;
  Start({{0, 0, 0, Stone}}, 0);
  // Two faults for one failure: the finder reports that it has no candidates, then the creator
  // that it got no tile.
  EXPECT_FALSE(LevelBotStrategicUserActionCreator().CreateUserAction());
  EXPECT_THAT(log.Faults(), testing::ElementsAre("AutoTest - AutoRunBot Filter error canSelectTiles empty||P0",
                                                 "AutoTest - LevelBot Fatal Error: StartRun TryFindTile error ||P1"));
}

}  // namespace Tools
