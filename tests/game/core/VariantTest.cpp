/*
 * Fills boards of placeholders with pictures and checks that the same text gives the same board. A
 * variant text holds four numbers: the first is how many pictures the placeholder -10 may use, the
 * second the seed, and the fourth the number for -11. Some tests count pictures, while others
 * compare exact lists, which change as soon as the random numbers or the order of their use do.
 */
#include <algorithm>
#include <numeric>

#include "game/core/Fixture.h"
#include "game/core/variant/LevelDupGenerator.h"
#include "game/core/variant/LevelDupParameter.h"

namespace GameCore {
namespace {

class VariantTest : public CoreTest {
 protected:
  // How often each picture occurs in a board of so many placeholders.
  static std::map<int, int> Pictures(int placeholderA, int placeholderB, const std::string& text) {
    std::vector<Tile> tiles;
    for (int i = 0; i < placeholderA + placeholderB; ++i) {
      tiles.push_back({i % 8 * 2, i / 8 * 2, 0, i < placeholderA ? -10 : -11});
    }
    const LevelPlayData board(File(tiles));
    const auto variant = LevelDupGenerator().GetRandomLevelPlayData(board, LevelDupParameter(0, "l", text));
    std::map<int, int> counts;
    for (const TileData* tile : variant->TileDatas) ++counts[tile->GetTileId()];
    return counts;
  }
};

TEST_F(VariantTest, RandomNumbersAreThoseOfEveryOtherMachine) {
  CustomRandom random;
  random.SetSeed(1611232022);
  // Pinned numbers: a variant is stored as a seed rather than a board, so another sequence would
  // turn known variants into different boards.
  for (const int expected : {57, 92, 96, 21, 65}) EXPECT_EQ(random.GetRandom(100), expected);

  std::vector<int> list(10);
  std::iota(list.begin(), list.end(), 1);
  LevelDupGenerator().ShuffleList(list, 0);
  EXPECT_EQ(list, (std::vector<int>{2, 3, 5, 6, 4, 1, 10, 8, 9, 7}));
}

TEST_F(VariantTest, ReadsVariantTexts) {
  // A text with too few numbers gives the default as a whole, so the 5 is not kept. An unreadable
  // number becomes 0, a leading blank is skipped and a fifth number is dropped.
  const std::pair<const char*, const char*> cases[] = {
      {"", "6|0|100|6"}, {"5|3", "6|0|100|6"}, {"x|12|100|4", "0|12|100|4"}, {"8| 1375|100|5|9", "8|1375|100|5"}};
  for (const auto& [text, values] : cases) EXPECT_EQ(LevelDupParameter(0, "l", text).ConvertToString(), values);
  EXPECT_TRUE(LevelDupParameter(0, "l", LevelDupParameter::GetDefaultString()).IsDefaultValue());
}

TEST_F(VariantTest, SharesPicturesInTriples) {
  const auto counts = [](const std::map<int, int>& pictures) {
    std::vector<int> list;
    for (const auto& entry : pictures) list.push_back(entry.second);
    return list;
  };
  EXPECT_EQ(counts(Pictures(18, 0, "6|5|100|1")), std::vector<int>(6, 3));
  EXPECT_EQ(counts(Pictures(12, 0, "3|5|100|1")), (std::vector<int>{3, 3, 6}));  // the highest id has one triple more
  // Nine tiles make three triples, so only three of the six pictures are used.
  EXPECT_EQ(counts(Pictures(9, 0, "6|5|100|1")), (std::vector<int>{3, 3, 3}));
  EXPECT_EQ(Pictures(9, 0, "0|5|100|1"), (std::map<int, int>{{-10, 9}}));

  // The smaller set of pictures is part of the larger one.
  const auto both = Pictures(9, 9, "3|77|100|2");
  EXPECT_EQ(both.size(), 3u);

  // A broken text or template leaves placeholders, and fails on nothing.
  EXPECT_EQ(Pictures(7, 0, "99|5|100|-3")[-10], 1);
}

TEST_F(VariantTest, TheSameTextGivesTheSameBoardOnEveryMachine) {
  std::vector<Tile> tiles;
  for (int i = 0; i < 18; ++i) tiles.push_back({i % 8 * 2, i / 8 * 2, 0, i % 2 ? -11 : -10});
  const LevelPlayData board(File(tiles));
  LevelDupGenerator generator;
  const auto ids = [&](const char* text) {
    std::vector<int> list;
    const auto variant = generator.GetRandomLevelPlayData(board, LevelDupParameter(0, "l", text));
    for (const TileData* tile : variant->TileDatas) list.push_back(tile->GetTileId());
    return list;
  };
  // Even places hold -10 and get 1003, 1009 and 1010 three times each. Odd places may use two
  // pictures for three triples, so 1009 comes three times and 1010, the higher id, six times.
  EXPECT_EQ(ids("3|2000000011|100|2"), (std::vector{1009, 1010, 1003, 1009, 1010, 1010, 1009, 1010, 1010, 1010, 1009,
                                                    1010, 1003, 1009, 1010, 1010, 1003, 1009}));
  EXPECT_EQ(ids("2|1375|100|3"), (std::vector{1003, 1002, 1007, 1003, 1003, 1002, 1007, 1007, 1007, 1007, 1007, 1003,
                                              1007, 1007, 1003, 1002, 1007, 1003}));
}

}  // namespace
}  // namespace GameCore
