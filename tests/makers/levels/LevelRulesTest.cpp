/*
 * Checks the rules for a board from both sides: a sound little board is spoiled in one way after
 * another and each must be named as a fault, and boards built from recipes must show none.
 * FindFault answers with an empty text for a sound board. Board gives each case a fresh copy, so
 * one spoiling does not reach the next.
 */
#include <gtest/gtest.h>

#include <functional>

#include "engine/base/Files.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelPlan.h"
#include "makers/levels/LevelRules.h"

namespace LevelMaker {
namespace {

using GameCore::LevelSaveData;

class LevelRulesTest : public testing::Test {
 protected:
  LevelRulesTest() { Engine::Folders::SetPackage(VELMORA_PROJECT "/assets"); }

  // Four rows of four tiles, and two more on the left ones.
  static LevelSaveData Board() {
    // A tile is two units wide, so a step of 2 sets tiles side by side. The 16 below have the
    // indices 0 to 15, row by row; 16 and 17 are shifted by one and rest on four tiles each. All
    // 18 bear the same id, a number that divides by three.
    LevelSaveData board;
    board.LevelWidth = 17;
    board.LevelHeight = 19;
    for (int y = 4; y <= 10; y += 2) {
      for (int x = 4; x <= 10; x += 2) board.LevelData.push_back({x, y, 0, -10});
    }
    for (int y = 5; y <= 7; y += 2) board.LevelData.push_back({5, y, 1, -10});
    return board;
  }
};

TEST_F(LevelRulesTest, RefusesWhatAPlayerCouldNotPlay) {
  ASSERT_EQ(FindFault(Board()), "");
  // Tiles 3 and 7 lie free below one another, 17 on top.
  const auto lay = [](LevelSaveData& board, int tile, int debuff) {
    // The index is taken before the entry is added, so it is that of the new one.
    board.LevelData[tile].DebuffDataIndex = static_cast<int>(board.DebuffDatas.size());
    board.DebuffDatas.push_back({debuff});
  };
  // Each case pairs words from the expected fault with the change that causes it. The place 12, 4
  // lies free beside the first row, so a tile added there overlaps no other.
  const std::vector<std::pair<const char*, std::function<void(LevelSaveData&)>>> cases{
      {"outside", [](auto& board) { board.LevelData[3].X = 17; }},
      {"overlap", [](auto& board) { board.LevelData[3].X = 9; }},
      {"does not lie on", [](auto& board) { board.LevelData[17].Z = 2; }},
      {"free tiles", [](auto& board) { board.LevelData.resize(3); }},
      {"multiple of three", [](auto& board) { board.LevelData[0].TileId = -11; }},
      {"in the catalogue",
       [](auto& board) {
         board.LevelData.push_back({12, 4, 0, 10001});
       }},
      {"sand on a free", [&](auto& board) { lay(board, 3, 20000); }},
      {"neighbours", [&](auto& board) { lay(board, 3, 20001), lay(board, 7, 20002); }},
      {"exactly one tile", [&](auto& board) { board.DebuffDatas.push_back({20001}); }},
      {"without its openers",
       [](auto& board) {
         board.LevelData.push_back({12, 4, 0, 10017});
       }},
      {"below a lock",
       [](auto& board) {
         board.LevelData.push_back({12, 4, 0, 10031});
         board.LevelData.push_back({12, 4, 1, 10032});
       }},
      {"coin or key",
       [](auto& board) {
         board.LevelData.push_back({12, 4, 0, 10000});
       }},
      {"a tower of",
       [](auto& board) {
         board.StackData.push_back({8, 4, 1});
       }},
  };
  for (const auto& [fault, spoil] : cases) {
    LevelSaveData board = Board();
    spoil(board);
    EXPECT_NE(FindFault(board).find(fault), std::string::npos) << fault << ": " << FindFault(board);
  }
  // The 18 tiles make six sets of three, so six pictures are the most: 6 passes, 7 does not.
  EXPECT_EQ(FindFault(Board(), "6|1000003|100|1"), "");
  for (const char* variant : {"0|1|100|1", "7|1|100|1", "5|1|100|2", "5|x|100|1", "5|1"}) {
    EXPECT_NE(FindFault(Board(), variant), "") << variant;
  }
}

TEST_F(LevelRulesTest, EveryRecipeGivesASoundBoard) {
  const std::filesystem::path drawings = VELMORA_PROJECT "/makers/levels/drawings";
  const auto layerings = Drawing::Read(drawings / "layerings.txt");
  const Drawing heart = Drawing::Read(drawings / "outlines.txt").front();
  // The first mix gathers up to three specials, and each special also gets a mix of its own.
  std::vector<std::vector<Special>> mixes(1);
  const LevelPlan plan(drawings.parent_path());
  for (const Special& special : plan.Specials()) {
    mixes.push_back({special});
    if (mixes.front().size() < 3) mixes.front().push_back(special);
  }
  for (const auto& specials : mixes) {
    const Recipe recipe{60, heart, specials};
    const LevelSaveData board = LayoutMaker(layerings, 7).Make(recipe, "t0001");
    EXPECT_EQ(FindFault(board), "") << recipe.ToText();
    EXPECT_EQ(board, LayoutMaker(layerings, 7).Make(recipe, "t0001")) << "the same seed gives the same board";
    const auto normal = std::ranges::count_if(board.LevelData, [](auto& tile) { return tile.TileId < 0; });
    EXPECT_NEAR(normal, recipe.Tiles, 6) << recipe.ToText();
    // A tower adds one tile to the lowest layer beyond those of the outline.
    EXPECT_EQ(std::ranges::count(board.LevelData, 0, &LevelSaveData::Tile::Z),
              heart.Tiles() + std::ssize(board.StackData));
  }
}

}  // namespace
}  // namespace LevelMaker
