/*
 * Checks which kinds of tiles TileBalance reports as impossible to clear, and confirms the answer
 * by playing. Each small board goes through FindStuck first and then through many random games in
 * CanBeWon. A board without stuck kinds must be won in some game, and one with them in none.
 */
#include <random>

#include "game/core/Fixture.h"
#include "game/core/board/TileBalance.h"
#include "game/core/catalogue/TileModel.h"

namespace GameCore {
namespace {

class TileBalanceTest : public CoreTest {
 protected:
  // By some of many orders of taps.
  bool CanBeWon(const std::vector<Tile>& board) {
    std::mt19937 random(1);
    for (int attempt = 0; attempt < 50; ++attempt) {
      Start(board);
      for (int taps = 0; taps < 8 && Game().GetPartStatus() == PartStatus::OnGoing; ++taps) {
        const TileList free = Services().Tile.GetHighlightTiles();
        if (!free.empty()) Game().OnClickTile(*free[random() % free.size()]);
      }
      if (Game().GetPartStatus() == PartStatus::Success) return true;
    }
    return false;
  }
};

TEST_F(TileBalanceTest, StuckKindsAreThoseThatKeepABoardFromBeingWon) {
  struct Case {
    std::vector<int> Tiles, Stuck;
  };
  // Kinds are cleared in threes, so A, A, B leaves both stuck, and a magic tile can stand in for
  // one missing A but not for two. Three hammers do away with one stone, so a second stone stays.
  for (const auto& [tiles, stuck] : std::vector<Case>{
           {{A, A, A, Coin}, {}},
           {{A, A, B}, {A, B}},
           {{A, A, Magic}, {}},
           {{A, Magic}, {A}},
           {{Frog}, {Frog}},
           {{Frog, Frog, Frog}, {}},
           {{Hammer, Hammer, Hammer, Stone}, {}},
           {{Hammer, Hammer, Hammer, Stone, Stone}, {Stone}},
           {{Egg, A}, {}},  // pays three magic tiles
       }) {
    std::vector<Tile> board;
    // The size before the push gives X = 0, 2, 4 and so on, side by side on one layer, so that no
    // tile covers another and only the kinds decide.
    for (const int id : tiles) board.push_back({static_cast<int>(board.size()) * 2, 0, 0, id});
    std::vector<int> found;
    for (const TileModel* kind : TileBalance(File(board)).FindStuck()) found.push_back(kind->TileId);
    EXPECT_EQ(found, stuck);
    EXPECT_EQ(CanBeWon(board), stuck.empty()) << testing::PrintToString(tiles);
  }
}

}  // namespace
}  // namespace GameCore
