/*
 * Checks the arithmetic that turns cells of a level into places and sizes on the screen. Some
 * tests build a LayoutInfo for one board directly; the others start a game and ask LayoutHelper,
 * which covers all its boards.
 */
#include "game/core/service/IBagViewService.h"
#include "game/view/tiles/TileStage.h"

using Engine::Vec2;

namespace GameView {
namespace {

constexpr int A = 1001;
constexpr int Up = 0, Left = 1, Down = 2;
constexpr Vec2 Space{10.36f, 14};

class LayoutTest : public TileStage {};

TEST_F(LayoutTest, FitsBoardsBetweenTheSmallestAndTheLargestGrid) {
  struct Case {
    std::vector<Tile> Corners;
    int Width;
    int Height;
    Vec2 InTheMiddle;  // the tile place that lies there
  };
  // A tile adds two cells to the distance of the corners. The first board spans 9 by 12 and is
  // raised to 14 by 16, the second keeps its 16 by 19, and the third spans 20 by 24 and is cut to
  // 18 by 20.
  const Case cases[] = {
      {{{0, 0, 0, A}, {7, 10, 0, A}}, 14, 16, {4, 6}},  // a span of 9 cells has its middle at 4
      {{{2, 1, 0, A}, {16, 18, 0, A}}, 16, 19, {10, 10}},
      {{{0, 0, 0, A}, {18, 22, 0, A}}, 18, 20, {10, 12}},
  };
  for (const Case& each : cases) {
    const LayoutInfo layout(*MakeBoard(each.Corners), Space);
    EXPECT_EQ(layout.LevelWidth(), each.Width);
    EXPECT_EQ(layout.LevelHeight(), each.Height);
    const Vec2 middle = layout.GetTileCenterPointForPosition(static_cast<int>(each.InTheMiddle.X) - 1,
                                                             static_cast<int>(each.InTheMiddle.Y) - 1);
    EXPECT_NEAR(middle.Length(), 0, 1e-5f);
  }
}

TEST_F(LayoutTest, MakesRoomForATowerThatReachesDown) {
  std::vector<Tile> tiles{{0, 0, 0, A}, {12, 0, 0, A}};
  for (int z = 0; z < 30; ++z) tiles.push_back({4, 14, z, A});
  const LayoutInfo plain(*MakeBoard(tiles, {{4, 14, Up}}), Space);
  EXPECT_FLOAT_EQ(plain.LevelSize().X, Space.X);
  EXPECT_FLOAT_EQ(plain.CenterShift(), 0);

  const LayoutInfo fitted(*MakeBoard(tiles, {{4, 14, Down}}), Space);
  const float grid = Space.X / 14;
  // The grid is 0.74, so 15 cells and 30 layers of a fifth of a cell need 15.54. That is more than
  // the height of 14, and the width shrinks in proportion from 10.36 to about 9.33.
  const float needed = grid * 15 + grid / 5 * 30;
  EXPECT_FLOAT_EQ(fitted.LevelSize().X, Space.X * Space.Y / needed);
  // Its last tile ends at the lower edge.
  const Vec2 foot = fitted.GetTileCenterPointForPosition(4, 14);
  EXPECT_NEAR(foot.Y - fitted.StackShift() * 30 - fitted.GridWidth(), -Space.Y / 2, 1e-4f);
}

TEST_F(LayoutTest, EveryPartHasTheSizeOfTheSmallestTiles) {
  std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
  boards.push_back(MakeBoard({{0, 0, 0, A}, {12, 0, 0, A}}));
  boards.push_back(MakeBoard({{0, 0, 0, A}, {16, 0, 0, A}}));
  GameCore::GameManager::Instance().InitGame({}, std::move(boards));
  LayoutHelper::InitWithCorePlaySize(Space.X, Space.Y);
  // The boards are 14 and 18 cells wide; the wider one has the smaller cells and decides for both.
  EXPECT_FLOAT_EQ(LayoutHelper::GetTileViewScale(), Space.X / 18 * 2 / 1.48f);
  EXPECT_FLOAT_EQ(LayoutHelper::GetBagScale(), LayoutHelper::GetTileViewScale() / 0.84f);
  EXPECT_EQ(LayoutHelper::GetLayoutInfo({}), nullptr);
}

TEST_F(LayoutTest, TowersFanOut) {
  Start(MakeBoard({{0, 0, 0, A}, {12, 14, 0, A}, {4, 4, 0, A}, {4, 4, 3, A}}, {{4, 4, Left}}));
  const Vec2 foot = LayoutHelper::GetTilePosition(*Tiles()[2]);
  const Vec2 top = LayoutHelper::GetTilePosition(*Tiles()[3]);
  // Three layers up at a fifth of the 0.74 grid each moves the top tile 0.444 to the left.
  EXPECT_NEAR(foot.X - top.X, 3 * 0.148f, 1e-4f);
  EXPECT_FLOAT_EQ(foot.Y, top.Y);
}

}  // namespace
}  // namespace GameView
