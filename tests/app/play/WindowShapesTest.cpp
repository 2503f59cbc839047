// The window gets another shape while a level runs.

#include "PlayFixture.h"
#include "engine/script/Script.h"
#include "game/view/hints/BeginnerGuideHelper.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/stage/StagingView.h"
#include "game/view/widgets/top/TopView.h"

namespace {

using Engine::Vec2;

struct Size {
  int Width;
  int Height;
};
constexpr Size Phone{1170, 2532}, Short{1080, 1920}, Square{960, 1030}, Wide{1600, 900};

// Changes the window while a level runs and puts the phone's shape back at the end, since the
// screen is shared with the other tests.
class WindowShapesTest : public PlayTest {
 protected:
  ~WindowShapesTest() override { SetWindow(Phone); }

  static void SetWindow(Size size) {
    Engine::Screen::Instance().SetPixelSize(size.Width, size.Height);
    // The layout follows in a frame, not at once. Each change therefore also lets 0.01 seconds of
    // the game pass.
    FrameLoop::Instance().Step(0.01);
  }

  // Where everything is in the window, and how large.
  static std::vector<Vec2> Looks() {
    // The order is fixed: two entries for each tile, two each for top, bottom and bar, and one for
    // the stage. The same index thus means the same thing in two lists of the same level. Each
    // tile in play must have a view, which is not checked here.
    std::vector<Vec2> looks;
    const auto add = [&](const Engine::Node& node) {
      looks.push_back(node.WorldPosition());
      looks.push_back(node.WorldScale());
    };
    for (const auto* tile : TilesInPlay()) add(*GamePlayerViewHelper::GetTileView(*tile)->Owner());
    const Engine::Node& level = *Level().Owner();
    add(*level.GetInChildren<GameView::TopView>()->Owner());
    add(*level.GetInChildren<GameView::BottomView>()->Owner());
    add(*level.GetInChildren<GameView::BagView>()->Owner());
    looks.push_back(level.GetInChildren<GameView::StagingView>()->Owner()->WorldPosition());
    return looks;
  }
};

}  // namespace

TEST_F(WindowShapesTest, ALevelLooksAsIfItHadBegunInTheWindowAsItIsNow) {
  App::ScreenPlayer player(1);
  for (const Size size : {Wide, Square, Short}) {
    SCOPED_TRACE(std::to_string(size.Width) + " x " + std::to_string(size.Height));
    SetWindow(size);
    Open(player, 75);
    // The measure is the level opened in this very size. Below, it is opened on the phone's shape
    // and brought to the same size by way of others, and both must look alike.
    const std::vector<Vec2> wanted = Looks();
    Level().UnloadScene();
    GoHome(player);

    SetWindow(Phone);
    Open(player, 75);
    // The last size is the one that is measured. For Wide the way is Wide, Phone, Square, Wide, so
    // anything that adds up from change to change would show.
    for (const Size other : {Wide, Phone, Square, size}) SetWindow(other);
    const std::vector<Vec2> found = Looks();
    // Must hold before the loop, which uses the indexes of one list for the other.
    ASSERT_EQ(found.size(), wanted.size());
    for (size_t i = 0; i < wanted.size(); ++i) EXPECT_LT((found[i] - wanted[i]).Length(), 0.01f) << i;
    Level().UnloadScene();
    GoHome(player);
  }
}

TEST_F(WindowShapesTest, TapsAndFlightsGoOnWhileTheWindowChanges) {
  constexpr Size sizes[] = {Wide, Phone, Square, Short};
  App::ScreenPlayer player(2);
  Open(player, 75);
  for (int tap = 0; tap < 24 && !player.IsLevelOver(); ++tap) {
    player.TapNext();
    // There is no Settle between tap and change, so tiles are still flying when the window turns.
    // In 24 taps each of the four sizes comes up to six times.
    SetWindow(sizes[tap % std::size(sizes)]);
  }
  player.Settle();
  ExpectSameOnScreen();
  Level().UnloadScene();
  GoHome(player);
}

TEST_F(WindowShapesTest, AStrongHintStaysWithItsTile) {
  App::ScreenPlayer player(1);
  Open(player, 25);
  while (!GameView::BeginnerGuideHelper::GetMatchingTile()) ASSERT_TRUE(player.TapNext());
  player.Settle();
  // Remembered before the hint starts, because the tile is needed until the end, for its place and
  // for the tap that answers the hint.
  const auto* hinted = GameView::BeginnerGuideHelper::GetMatchingTile()->Target;
  auto& board = *Level().Owner()->GetInChildren<GameView::CheckerBoardView>();
  board.StartGuide(true);
  for (const Size size : {Wide, Square, Phone, Wide}) {
    SetWindow(size);  // in the middle of its entrance, too
    FrameLoop::Instance().StepFor(0.5);
    EXPECT_TRUE(Engine::Screen::Instance().IsFitted());
    const Engine::Node& tile = *GamePlayerViewHelper::GetTileView(*hinted)->Owner();
    // Worked out from the rules and the board's present transform, not from the tile's view. A
    // tile that was lifted out for the hint and missed a change of the window would be somewhere
    // else.
    const Vec2 place = board.Owner()->ToWorld(GameView::LayoutHelper::GetTilePosition(*hinted));
    EXPECT_LT((tile.WorldPosition() - place).Length(), 0.01f);
    EXPECT_EQ(Engine::Script("expect StrongGuidePopup").Play(), "");
  }
  // Tapping the hinted tile is what ends the hint. Afterwards the popup must be gone and the tile
  // must count as any other.
  player.Tap(*hinted);
  player.Settle();
  EXPECT_EQ(Engine::Script("expect no StrongGuidePopup").Play(), "");
  ExpectSameOnScreen();
  Level().UnloadScene();
  GoHome(player);
}
