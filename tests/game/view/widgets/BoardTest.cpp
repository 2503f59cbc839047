/*
 * Checks the board, the staging row and the layout of the whole screen with the shipped widgets.
 * The board and the row each make views for the tiles they are given, and the tests follow these
 * views as they fall in, slide, fly back or answer a touch. Movements start within the call and
 * end some frames later, so places are compared on both sides of a Pass. Touches go through the
 * engine's input and end in the fixture, which just notes them; where a tile has to move in the
 * rules, a test calls GameManager itself.
 */
#include "engine/input/Input.h"
#include "engine/script/Script.h"
#include "game/core/service/IStageDataService.h"
#include "game/view/hints/WeakGuideAnimation.h"
#include "game/view/hints/WeakGuideUiControl.h"
#include "game/view/widgets/WidgetStage.h"
#include "game/view/widgets/bag/BagView.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/stage/StagingView.h"
#include "game/view/widgets/top/TopView.h"

namespace GameView {
namespace {

constexpr int A = 1001, B = 1002;

class BoardTest : public WidgetStage {
 protected:
  // Init is left to the tests: they pass different arguments, and some add a listener or lay the
  // board out before it.
  CheckerBoardView& AddBoard() { return Add<CheckerBoardView>("VelmoraPlayer/Board/Board"); }
  StagingView& AddStage() {
    auto& stage = Add<StagingView>("VelmoraPlayer/Board/StageRow");
    stage.Init(Service);
    return stage;
  }
};

TEST_F(BoardTest, FirstPartFallsInAndLaterOnesSlideIn) {
  Start({{{0, 0, 0, A}, {2, 0, 0, A}}, {{0, 0, 0, B}}});
  auto& board = AddBoard();
  board.PartShown.Add([this](GameCore::LevelPlayData&) { ++Calls["shown"]; });
  board.Init(Service, true, Count("appeared"));
  // The screen is 1170 by 2532 pixels, at 100 to the unit. Half its height is 12.66, so the tile
  // starts above the upper edge; its full width is the 11.7 from which the next part slides in.
  EXPECT_GT(ViewOf(*Tiles()[0])->Owner()->WorldPosition().Y, 12.66f);
  Pass(0.3);
  EXPECT_EQ(Calls["appeared"], 0);
  Pass(2);
  EXPECT_EQ(Calls["appeared"], 1);

  // The old views go before the rules move on, since Tiles() lists the new part afterwards.
  GamePlayerViewHelper::ClearTileViews();
  GameManager::Instance().GotoNextPart();
  board.Init(Service, false, Count("appeared"));
  EXPECT_EQ(Calls["appeared"], 2);  // when the slide begins
  EXPECT_EQ(board.Owner()->LocalPosition(), Vec2(11.7f, 2.84f));
  // The slide moves the board as a whole, so the tiles already lie at their final places within
  // it.
  EXPECT_EQ(ViewOf(*Tiles()[0])->Owner()->LocalPosition(), LayoutHelper::GetTilePosition(*Tiles()[0]));
  Pass(0.6);
  EXPECT_EQ(board.Owner()->LocalPosition(), Vec2(0, 2.84f));
  EXPECT_EQ(Calls["shown"], 2);

  // An empty list has nothing to animate, but the callback must still come, and at once.
  board.AddTileView({}, true, true, Count("nothing"));
  EXPECT_EQ(Calls["nothing"], 1);
}

TEST_F(BoardTest, ShuffleLeavesTheTilesOfTheBar) {
  Start({{{0, 0, 0, A}, {2, 0, 0, B}}});
  auto& board = AddBoard();
  board.Init(Service, true, {});
  Pass(2);
  TileData& inBar = *Tiles()[0];
  // The tap takes the tile off the level's list, so from here on Tiles()[0] is the B. Its
  // reference was taken before that.
  GameManager::Instance().OnClickTile(inBar);
  const TileView* view = ViewOf(inBar);
  const Vec2 place = view->Owner()->WorldPosition();
  board.Shuffle(Tiles(), Count("shuffled"));
  EXPECT_EQ(ViewOf(inBar), view);
  EXPECT_EQ(view->Owner()->WorldPosition(), place);
  // The tile left on the board falls in anew, while the one in the bar keeps its view and its
  // place.
  EXPECT_GT(ViewOf(*Tiles()[0])->Owner()->WorldPosition().Y, 12.66f);
  Pass(2);
  EXPECT_EQ(Calls["shuffled"], 1);
}

TEST_F(BoardTest, TileFliesBackAboveTheOthers) {
  Start({{{0, 3, 1, A}}});
  auto& board = AddBoard();
  auto& stage = AddStage();
  board.Init(Service, false, {});
  TileData& tile = *Tiles()[0];
  Engine::Node& node = *ViewOf(tile)->Owner();
  stage.FlyToStaging(tile, {});
  Pass(1);
  const Vec2 from = node.WorldPosition();
  board.FlyToCore(tile, Count("back"));
  // The node changes its parent for the flight but must keep its place in the world, or the tile
  // would jump. After landing it belongs to the board again.
  EXPECT_EQ(node.Parent(), board.GetEffectParentView());
  EXPECT_LT((node.WorldPosition() - from).Length(), 0.001f);
  EXPECT_EQ(node.Get<Engine::SortingGroup>()->Order(), 23);
  Pass(1);
  EXPECT_EQ(Calls["back"], 1);
  EXPECT_EQ(node.Parent(), board.Owner());
  EXPECT_EQ(node.LocalPosition(), LayoutHelper::GetTilePosition(tile));
}

TEST_F(BoardTest, StageColumnsLieATileApart) {
  Start({{{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, B}}});
  auto& stage = AddStage();
  const TileList tiles = Tiles();
  auto& rules = GameManager::Instance().GetDataServices().Stage;
  for (TileData* tile : tiles) rules.AddTile(*tile);
  stage.AddNewTilesToStaging(tiles, Count("finished"));
  // New tiles come in from the far left, and this is checked before any frame has passed.
  EXPECT_FLOAT_EQ(ViewOf(*tiles[2])->Owner()->LocalPosition().X, -10);
  Pass(1);
  EXPECT_EQ(Calls["finished"], 1);
  for (size_t column = 0; column < 3; ++column) {
    // The columns end up at -4.44, -2.96 and -1.48.
    EXPECT_NEAR(ViewOf(*tiles[column])->Owner()->LocalPosition().X, (static_cast<float>(column) - 3) * 1.48f, 0.001f);
  }
  // The new order may hold an empty column and one with two tiles.
  stage.Shuffle({{tiles[1]}, {}, {tiles[0], tiles[2]}}, Count("shuffled"));
  EXPECT_EQ(Calls["shuffled"], 0);
  Pass(1);
  EXPECT_EQ(Calls["shuffled"], 1);
  // Nothing has to move in these two calls, so their callbacks come without a Pass.
  stage.Shuffle({{}, {}}, Count("shuffled"));
  stage.AddNewTilesToStaging({}, Count("finished"));
  EXPECT_EQ(Calls["shuffled"], 2);
  EXPECT_EQ(Calls["finished"], 2);
}

TEST_F(BoardTest, TapsReachTheController) {
  Start({{{0, 0, 0, A}, {4, 0, 0, A}}});
  auto& board = AddBoard();
  board.Init(Service, false, {});
  auto& stage = AddStage();
  TileData& staged = *Tiles()[1];
  // Init has given both tiles a view on the board. All are dropped, so that tile 0 gets its view
  // from the board and tile 1 from the row.
  GamePlayerViewHelper::ClearTileViews();
  board.AddTileView({Tiles()[0]}, false, false, {});
  stage.AddNewTilesToStaging({&staged}, {});
  Pass(1);
  for (const TileData* tile : {Tiles()[0], &staged}) {
    const Vec2 place = ViewOf(*tile)->Owner()->WorldPosition();
    const std::string tap = "tap " + std::to_string(place.X) + " " + std::to_string(place.Y);
    // Play answers with an empty text when the script has run through.
    EXPECT_EQ(Engine::Script(tap).Play(), "");
  }
  EXPECT_EQ(TappedTiles, (TileList{Tiles()[0], &staged}));

  // Let go elsewhere, it lies among those of its column as before.
  const auto& order = *ViewOf(staged)->Owner()->Get<Engine::SortingGroup>();
  const Vec2 pixel = Engine::Screen::Instance().ToPixels(ViewOf(staged)->Owner()->WorldPosition());
  // Holding a tile lifts its order above 1000. Letting go away from it has to bring back the old
  // order of 0.
  Engine::Input::Instance().Press(pixel);
  Pass(0.1);
  EXPECT_GT(order.Order(), 1000);
  Engine::Input::Instance().Release({0, 0});
  Pass(0.1);
  EXPECT_EQ(order.Order(), 0);
}

TEST_F(BoardTest, HintPointsAtTheTileThatCompletesAMatch) {
  StartGame();
  Start({{{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, B}, {6, 0, 0, A}}});
  auto& board = AddBoard();
  board.Init(Service, false, {});
  const TileList tiles = Tiles();
  const auto pulsing = [&] {
    std::string pulses;
    for (const TileData* tile : tiles) {
      pulses += ViewOf(*tile)->Owner()->GetInChildren<WeakGuideAnimation>() ? 'x' : '.';
    }
    return pulses;
  };
  // Nothing is in the bar yet, so there is no match to point at.
  board.StartGuide(false);
  EXPECT_EQ(pulsing(), "....");
  GameManager::Instance().OnClickTile(*tiles[0]);
  GameManager::Instance().OnClickTile(*tiles[1]);
  board.StartGuide(false);
  // Two As are in the bar and the last tile is the third, so these three pulse and the B does not.
  EXPECT_EQ(pulsing(), "xx.x");
  // The control is reached statically and not through the board, so the test lets go of it itself.
  WeakGuideUiControl::Release();
}

// The whole screen at once, with room for a banner.
TEST_F(BoardTest, FitsTheScreen) {
  struct Screen {
    int Width, Height;
    float Top, BoardY, BoardHeight, TileScale, StageY, BagY, BagScale, BottomY;
  };
  // On the shorter screen the board shrinks from 12.18 to 10.00, and tiles and bar shrink by
  // nearly the same share: 1 to 0.823 and 1.19 to 0.979.
  for (const Screen& screen : {Screen{1080, 2338, 11.2f, 3.69f, 12.18f, 1, -3.60f, -5.80f, 1.19f, -8.60f},
                               Screen{1080, 1920, 9.20f, 3.03f, 10.00f, 0.823f, -2.95f, -4.77f, 0.979f, -7.07f}}) {
    constexpr float banner = 1.7f;
    // Wide enough for values that are written with two decimals.
    constexpr float near = 0.011f;
    SetScreen(screen.Width, screen.Height);
    Start({{{0, 0, 0, A}}});
    auto& top = Add<TopView>("VelmoraPlayer/Top/TopBar");
    auto& bottom = Add<BottomView>("VelmoraPlayer/Bottom/BottomBar");
    auto& board = AddBoard();
    auto& bag = Add<BagView>("VelmoraPlayer/Bag/Bag");
    auto& stage = AddStage();
    top.AutoLayout();
    bottom.AutoLayout(banner);
    board.AutoLayout(banner);
    // Start has set a board of 10.36 by 14. The real size is known after the board's AutoLayout
    // and must be set before the bar asks for its scale.
    LayoutHelper::InitWithCorePlaySize(board.GetSize().X, board.GetSize().Y);
    bag.AutoLayout(LayoutHelper::GetBagScale(), banner);
    stage.AutoLayout(banner);
    top.Init(false);
    bottom.Init(Service);
    bag.Init(*this);
    Pass(1);
    EXPECT_NEAR(top.Owner()->LocalPosition().Y, screen.Top, near);
    EXPECT_NEAR(board.Owner()->LocalPosition().Y, screen.BoardY, near);
    EXPECT_NEAR(board.GetSize().Y, screen.BoardHeight, near);
    EXPECT_NEAR(LayoutHelper::GetTileViewScale(), screen.TileScale, near);
    EXPECT_NEAR(stage.Owner()->LocalPosition().Y, screen.StageY, near);
    EXPECT_NEAR(bag.Owner()->LocalPosition().Y, screen.BagY, near);
    EXPECT_NEAR(bag.Owner()->LocalScale().X, screen.BagScale, near);
    EXPECT_NEAR(bottom.Owner()->LocalPosition().Y, screen.BottomY, near);
  }
  // The fixture sets this size just once for the whole run, so later tests depend on getting it
  // back.
  SetScreen(1170, 2532);
}

}  // namespace
}  // namespace GameView
