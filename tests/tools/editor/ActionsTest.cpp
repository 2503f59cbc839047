/*
 * Tests what the editor derives from a board: the palette of actions, the faults of a template,
 * the parameters of its variants, whether a demo can be played, and the statistics. The boards are
 * built directly on the level data, without commands or undo. Expected numbers and texts follow
 * from the small catalogue that the fixture installs. The messages are compared in full, so their
 * wording, order and line breaks count too.
 */
#include "tools/editor/EditorFixture.h"
#include "tools/editor/data/DemoPlayChecker.h"
#include "tools/editor/data/LevelChecks.h"
#include "tools/editor/palette/VelmoraLevelDataStaticsUtil.h"
#include "tools/editor/shell/LevelV2Data.h"

namespace Tools {

namespace {

class ActionsTest : public EditorTest {
 protected:
  ActionModelController& Controller() { return Data().ActionModelController(); }

  // Sets the tiles in rows of eight, two cells apart, so that none covers another: the tenth goes
  // to x 2, y 2. An assertion that fails here leaves only this function, and the test goes on.
  void Add(std::vector<int> ids) {
    for (size_t i = 0; i < ids.size(); ++i) {
      ASSERT_TRUE(Board().AddTileIdToPosition({static_cast<int>(i % 8) * 2, static_cast<int>(i / 8) * 2}, ids[i]));
    }
  }
};

}  // namespace

// The catalogue has twelve pictures, but the palette starts with eight normal entries.
TEST_F(ActionsTest, ThePaletteBeginsWithTheFirstOfEachGroup) {
  std::map<ActionGroupType, int> counts;
  for (const ActionModel* model : Controller().UserCustomActionModels()) ++counts[model->GroupType];
  EXPECT_EQ(counts, (std::map<ActionGroupType, int>{
                        {ActionGroupType::Normal, 8}, {ActionGroupType::Debuff, 1}, {ActionGroupType::Blocker, 2}}));
}

// The pictures come in order of their ids, not in the order they were placed. The key is no
// picture: the five entries are two pictures, one debuff and two blockers.
TEST_F(ActionsTest, ThePaletteOffersThePicturesOfAVariant) {
  Add({1012, A, Key});
  Controller().UpdateSelectedNormalType(Board());
  std::vector<int> pictures;
  for (const ActionModel* model : Controller().UserCustomActionModels()) {
    if (model->GroupType == ActionGroupType::Normal) {
      pictures.push_back(dynamic_cast<const AddTileActionModel&>(*model).TileId);
    }
  }
  EXPECT_EQ(pictures, (std::vector<int>{A, 1012}));
  EXPECT_EQ(Controller().UserCustomActionModels().size(), 5u);
}

// The first fault counts random tiles as pictures too. One A with a RandomA and a RandomB makes
// three, so only the two random kinds are reported as odd; four A and three RandomA make seven and
// are reported. Three tiles such as A, A, B pass that count and still cannot be cleared.
TEST_F(ActionsTest, FaultsOfATemplateAreTold) {
  using namespace GameCore::TileTypeValues;
  const std::string odd = "普通 Tile 不是 3 的倍数\n", oddA = "RandomA Tile 不是 3 的倍数\n",
                    oddB = "RandomB Tile 不是 3 的倍数\n", stuck = "无法消除：",
                    keys = "条件消除的 Blocker 与其对应的 key 数量不相同";
  const std::vector<std::pair<std::vector<int>, std::string>> cases{
      {{}, ""},
      {{A, A, A}, ""},
      {{A, A, B}, stuck + "tile 1001, tile 1002\n"},
      {{A, A, A, A, RandomIdA, RandomIdA, RandomIdA}, odd + stuck + "tile 1001\n"},
      {{A, RandomIdA, RandomIdB}, oddA + oddB + stuck + "tile 1001\n"},
      {{A, RandomIdA}, odd + oddA + stuck + "tile 1001\n"},
      {{Key, Box}, ""},
      {{Key, Key, Box, Box}, ""},
      {{Box, Box}, stuck + "tile 10032\n" + keys + keys},
  };
  for (const auto& [ids, faults] : cases) {
    Board().ClearAll();
    Add(ids);
    EXPECT_EQ(LevelChecks::FindFaults(Board()), faults);
  }
}

TEST_F(ActionsTest, VariantsThatWereNeverSetAreAsTheOneBefore) {
  LevelV2Data level;
  level.LevelID = "L";
  level.TemplateID = "t";
  for (const char* variant : {"2|5|50|2", "6|7|100|6"}) {
    level.UpdateParam({0, "", variant});
    // Writing back the value that variant 1 takes from variant 0 must not fix it there. Otherwise
    // it would keep "2|5|50|2" from the first pass when variant 0 changes in the second.
    level.UpdateParam({1, "", level.GetParam(1).ConvertToString()});  // only looked at
  }
  level.UpdateParam({8, "", "3|1|0|3"});
  const std::string first = ",6|7|100|6", last = ",3|1|0|3";
  // Ten variants are written: 0 to 7 follow variant 0, and 9 follows variant 8.
  EXPECT_EQ(level.GetLine(), "L,,t,0" + first + first + first + first + first + first + first + first + last + last);
}

TEST_F(ActionsTest, ADemoNeedsEveryPictureInThrees) {
  EXPECT_EQ(DemoPlayChecker::CanPlay(Data().Counter()).second, "关卡数据为空");
  Add({A, A, A, B, Key});
  // The tiles went straight onto the board, so the data is refreshed before its counter is asked.
  // The single key is no obstacle; the single B is.
  Data().RefreshWithData(Data().CurrentEditorData());
  EXPECT_EQ(DemoPlayChecker::CanPlay(Data().Counter()),
            std::make_pair(false, std::string("tile 1002 数量不是3的倍数")));
}

// Two towers hold three tiles each and three places beside them two each, which makes 12, half of
// them on towers. The six beside them fill two layers, 3 in each. Under the top of each tower two
// are hidden, 4 of 12. Nine tiles are random, 9 of 12, and six of those stand on towers, 6 of 9.
TEST_F(ActionsTest, StatisticsCountPicturesOnAndBesideTowers) {
  for (const GameCore::GridPosition tower : {GameCore::GridPosition{12, 10}, {15, 10}}) {
    Board().AddTileTowerData(tower, 0);
    for (int i = 0; i < 3; ++i) Board().AddTileIdToPosition(tower, GameCore::TileTypeValues::RandomIdA);
  }
  for (int i = 0; i < 3; ++i) {
    Board().AddTileIdToPosition({i * 2, 0}, A);
    Board().AddTileIdToPosition({i * 2, 0}, GameCore::TileTypeValues::RandomIdA);
  }
  const TotalTilesInfo total = VelmoraLevelDataStaticsUtil::GetTotalTilesInfo(Board());
  EXPECT_EQ(total.TotalNormalTileCount, 12);
  EXPECT_EQ(total.TileWithTowerInAllTileRatio, "0.50");
  EXPECT_EQ(total.AvgTileCountPerLayerWithoutTower, "3.00");
  EXPECT_EQ(total.HidedTileWithTowerInAllTileRatio, "0.33");
  const auto random = VelmoraLevelDataStaticsUtil::GetRandomTilesInfo(Board(), GameCore::TileTypeValues::RandomIdA);
  EXPECT_EQ(random.InTotalTileRatio, "0.75");
  EXPECT_EQ(random.RandomTowerTileRatio, "0.67");
}

}  // namespace Tools
