/*
 * Checks which tile the automatic tapper chooses for a given bar and board, and how often it adds
 * a skill tile. Cycle sets up a level, fills the bar by taps and returns the actions of the
 * handler's first cycle as text.
 */
#include "engine/base/FrameLoop.h"
#include "game/core/Fixture.h"
#include "tools/bot/autotest/AutoTestHandler.h"

using GameCore::AssetEnum;
using GameCore::CoreTest;

namespace Tools {

class AutoTestTest : public CoreTest {
 protected:
  // The first tiles are tapped into the bar; then a cycle answers its records.
  std::string Cycle(const std::vector<int>& bar, const std::vector<int>& board) {
    std::vector<Tile> tiles;
    // Tiles are numbered from 1 in this order, those for the bar first: with six in the bar, #8 is
    // the second on the board.
    for (const int id : bar) tiles.push_back({static_cast<int>(tiles.size()) * 2, 16, 0, id});
    for (const int id : board) tiles.push_back({static_cast<int>(tiles.size() - bar.size()) * 2, 0, 0, id});
    Start(tiles);
    for (size_t number = 1; number <= bar.size(); ++number) Click(static_cast<int>(number));
    std::string records;
    AutoTestHandler().DoAutoClick([&](const GameCore::ActionList& actions) { records = ToText(actions); });
    return records;
  }
};

TEST_F(AutoTestTest, EachRuleOfChoiceHasItsTurn) {
  const int e = 1005, f = 1006, g = 1007;
  EXPECT_EQ(Cycle({A, B, C, D, e, f}, {g, g}), "");  // the next tap might be the last
  EXPECT_NE(Cycle({A, B, C, D, e, f}, {g, Magic}), "");
  EXPECT_EQ(Cycle({A, A, B, B, C, D}, {C, A}), "Move(Core>Bag #8) BagMatch(#1 #2 #8)");
  Random.Numbers = {1};
  EXPECT_EQ(Cycle({A}, {A, B, C}), "Move(Core>Bag #3)");
  // Completing three goes before making a pair: #5 is the third A, although #4 would match the
  // single B.
  EXPECT_EQ(Cycle({A, A, B}, {B, A, C}), "Move(Core>Bag #5) BagMatch(#1 #2 #5)");
  EXPECT_EQ(Cycle({A, B, C}, {D, C, D}), "Move(Core>Bag #5)");
  EXPECT_EQ(Cycle({A, B, C}, {D, e, e}), "Move(Core>Bag #6)");
}

TEST_F(AutoTestTest, EveryThirdCycleAddsASkillTile) {
  std::vector<Tile> tiles;
  // Three rows of eight, so each kind occurs three times; tile 10 lies at 4, 2 with id 1003.
  for (int i = 0; i < 24; ++i) tiles.push_back({i % 8 * 2, i / 8 * 2, 0, 1001 + i % 8});
  Start(tiles);
  Player.Props[AssetEnum::add_skill] = 9;
  Player.TargetCounts[AssetEnum::add_skill] = 1;
  std::vector<bool> beginWithNewTile;
  AutoTestHandler handler;
  handler.DoAutoClick(
      [&](const GameCore::ActionList& actions) { beginWithNewTile.push_back(ToText(actions).starts_with("AddTile")); });
  // The first cycle comes from the call itself and each step brings another, so the six entries
  // show the third and sixth adding a tile.
  for (int i = 0; i < 5; ++i) Engine::FrameLoop::Instance().Step(0.51);
  EXPECT_EQ(beginWithNewTile, (std::vector<bool>{false, false, true, false, false, true}));
}

}  // namespace Tools
