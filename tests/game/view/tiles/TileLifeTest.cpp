/*
 * Follows tile views from their appearance through flights, matches and shuffles to their return
 * to the pool. The rules of the game and the views are changed separately: a test alters tile data
 * through GameManager or the tile, and moves the view through its animation. Counters in Calls
 * show when each waiting caller was told. Time is stepped to just before and just after the
 * expected moment, so a change of a duration makes these tests fail.
 */
#include "engine/draw/SpriteView.h"
#include "engine/input/Input.h"
#include "game/core/board/DebuffData.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/TileStage.h"

using Engine::Vec2;
using GameCore::GameManager;
using GameCore::TileData;

namespace GameView {
namespace {

constexpr int A = 1001, B = 1002;

class TileLifeTest : public TileStage {
 protected:
  static TileView* ViewOf(const TileData& tile) { return GamePlayerViewHelper::GetTileView(tile); }
  static float ShadeOf(const TileView& view) { return view.Owner()->Find("Cover")->Get<Engine::SpriteView>()->Alpha(); }
  // Objects below the board that show a tile.
  size_t Shown() const { return Board->GetAllInChildren<TileView>().size(); }
};

// The near flight covers 2 units and ends between 0.14 s and 0.17 s; the far one covers 10 units
// (6 across, 8 down) and ends between 0.38 s and 0.42 s.
TEST_F(TileLifeTest, FliesForAsLongAsTheWayTakes) {
  Start({{0, 0, 0, A}, {2, 0, 0, B}});
  TileView& near = Show(*Tiles()[0]);
  TileView& far = Show(*Tiles()[1]);
  near.Animation().MoveToBag(near.Owner()->LocalPosition() + Vec2{0, -2}, Count("near"));
  far.Animation().MoveToBag(far.Owner()->LocalPosition() + Vec2{6, -8}, Count("far"));
  Pass(0.14);
  EXPECT_EQ(Calls["near"], 0);
  Pass(0.03);
  EXPECT_EQ(Calls["near"], 1);
  Pass(0.21);
  EXPECT_EQ(Calls["far"], 0);
  Pass(0.04);
  EXPECT_EQ(Calls["far"], 1);
  // The size settles only after the landing has been reported, so a little more time must pass.
  Pass(0.15);
  EXPECT_FLOAT_EQ(far.Owner()->LocalScale().X, 0.84f);
}

TEST_F(TileLifeTest, FliesInRowByRowFromBelow) {
  Start({{0, 9, 0, A}, {0, 0, 1, A}});
  const float height =
      static_cast<float>(GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().LevelHeight);
  for (TileData* tile : Tiles()) {
    TileView* view = TileViewHelper::CreateTileView(*tile, Board, {});
    TileViewHelper::PlayTileViewAppearAnimation(*view, true, true, Count("shown"));
    // Both tiles start above the board, whatever row they belong to.
    EXPECT_GT(view->Owner()->WorldPosition().Y, 12.66f);
  }
  // The delay grows by 0.05 s for each row further up and 0.03 s for each layer. The second tile
  // lies nine rows higher and one layer up, so it lands 0.48 s after the first.
  const float first = 0.03f + 0.05f * (height - 9) + 0.05f + 0.35f;
  const float second = 0.06f + 0.05f * height + 0.05f + 0.35f;
  // The steps stop 0.03 s before and after each landing, which leaves room for the length of a
  // frame.
  Pass(first - 0.03f);
  EXPECT_EQ(Calls["shown"], 0);
  Pass(0.06f);
  EXPECT_EQ(Calls["shown"], 1);
  EXPECT_EQ(ViewOf(*Tiles()[0])->Owner()->LocalPosition(), LayoutHelper::GetTilePosition(*Tiles()[0]));
  Pass(second - first - 0.06f);
  EXPECT_EQ(Calls["shown"], 1);
  Pass(0.06f);
  EXPECT_EQ(Calls["shown"], 2);
}

// Whoever waits is told once, at the moment at which it becomes clear that the animation will not end by itself.
TEST_F(TileLifeTest, AFlightEndsTheFlyInAndEarlierFlights) {
  Start({{0, 0, 0, A}});
  TileView* view = TileViewHelper::CreateTileView(*Tiles()[0], Board, {});
  TileViewHelper::PlayTileViewAppearAnimation(*view, false, true, Count("shown"));
  Pass(0.1);
  // Starting this flight cuts the fly-in short, and the one who waits for the fly-in is told
  // within the call.
  view->Animation().MoveToCorePlay({3, 3}, Count("back"), Count("back on the board"));
  EXPECT_EQ(Calls["shown"], 1);
  Pass(0.1);
  view->Animation().MoveToBag({-3, -3}, Count("in the bar"));
  // When the flight back is broken off, its first action is still called, but the second is
  // dropped because the tile never got back on the board.
  EXPECT_EQ(Calls["back"], 1);
  EXPECT_EQ(Calls["back on the board"], 0);
  Pass(0.05);
  // Moving up within the bar changes the target of the flight and does not end it; the waiting
  // caller is told later, and the tile comes to rest at the new place.
  view->Animation().MoveLeftTileAnimation({-4, -3});  // its neighbour has gone
  EXPECT_EQ(Calls["in the bar"], 0);
  Pass(1);
  EXPECT_EQ(Calls["in the bar"], 1);
  EXPECT_EQ(Calls["shown"] + Calls["back"], 2);
  // Late changes of the board leave tiles in the bar alone.
  view->OnDataUpdate();
  TileViewHelper::PlayTileViewAppearAnimation(*view, true, true, Count("shown again"));
  // The view refuses to fly in but still answers at once, so a caller that counts its tiles does
  // not hang.
  EXPECT_EQ(Calls["shown again"], 1);
  EXPECT_EQ(view->Owner()->LocalPosition(), (Vec2{-4, -3}));
}

TEST_F(TileLifeTest, AVanishedTileIsReleasedAndComesBackFresh) {
  Start({{0, 0, 0, A}, {0, 0, 1, B, 21000}});
  TileView& covered = Show(*Tiles()[0]);
  TileView& golden = Show(*Tiles()[1]);
  // The shade of a covered tile fades in, so its final value can be read only after some time.
  Pass(0.3);
  EXPECT_FLOAT_EQ(ShadeOf(covered), 0.5f);
  const GameCore::DebuffData* frame = Tiles()[1]->GetDebuffData();
  EXPECT_EQ(GamePlayerViewHelper::GetDebuffView(*frame), &golden.GetDebuffView());

  golden.Animation().DisappearAnimation(Count("vanished"));
  // The match is asked for while the flight is still under way; both actions must be called, each
  // of them once.
  covered.Animation().MoveToBag({0, -9}, Count("landed"));
  covered.Animation().Match3DisAppearAnimation({}, [this] {
    ++Calls["matched"];
    // The view is already unregistered when the match reports back, so code that follows may build
    // a new one for the same tile.
    EXPECT_EQ(ViewOf(*Tiles()[0]), nullptr);
  });
  Pass(1);
  EXPECT_EQ(Calls, (std::map<std::string, int>{{"landed", 1}, {"matched", 1}, {"vanished", 1}}));
  EXPECT_EQ(GamePlayerViewHelper::GetDebuffView(*frame), nullptr);
  EXPECT_EQ(Shown(), 0u);

  // Whichever pooled objects these are, nothing of their former lives is left.
  for (int i = 0; i < 120; ++i) {
    TileView& again = Show(*Tiles()[1]);
    // The covered tile was shaded to one half in its former life, and vanishing tiles may have
    // changed size; both values must start afresh each time.
    ASSERT_FLOAT_EQ(ShadeOf(again), 0);
    ASSERT_FLOAT_EQ(again.Owner()->LocalScale().X, LayoutHelper::GetTileViewScale());
    GamePlayerViewHelper::ClearTileViews();
  }
}

TEST_F(TileLifeTest, AShuffleTellsAllWhoWaitAndKeepsTheBar) {
  Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, B}, {6, 0, 0, B}});
  const GameCore::TileList tiles = Tiles();
  for (TileData* tile : tiles) Show(*tile);
  // This tap puts the tile into the bar by the rules, which is why its view outlives the shuffle
  // below.
  GameManager::Instance().OnClickTile(*tiles[2]);
  ViewOf(*tiles[2])->Animation().MoveToBag({0, -9}, Count("in the bar"));
  ViewOf(*tiles[0])->Animation().Match3DisAppearAnimation({}, [this, &tiles] {
    ++Calls["matched"];
    EXPECT_EQ(Shown(), 1u);  // all others are gone by now
    // This builds a view while the clearing is still going on; it must survive, and it is the
    // second of the two views counted afterwards.
    Show(*tiles[1]);         // what follows may build views again
  });
  ViewOf(*tiles[3])->Animation().MoveToStaging({0, -8}, Count("on the stage"));
  Pass(0.1);

  GamePlayerViewHelper::ClearTileViewsExceptBag();
  EXPECT_EQ(Calls, (std::map<std::string, int>{{"matched", 1}, {"on the stage", 1}}));
  EXPECT_EQ(&Show(*tiles[1]), ViewOf(*tiles[1]));  // no second view of a tile
  EXPECT_EQ(Shown(), 2u);
  Pass(1);
  EXPECT_EQ(Calls["in the bar"], 1);
  // The callers told during the shuffle must not be told again when the time of their old
  // animations has passed.
  EXPECT_EQ(Calls["matched"] + Calls["on the stage"], 2);
}

// The rules have melted the ice, but its record has not been shown yet.
TEST_F(TileLifeTest, AShuffleFreesTilesWhoseIceHasMelted) {
  Start({{0, 0, 0, A}, {2, 0, 0, A, 20001}});
  TileData& tile = *Tiles()[1];
  Show(tile);
  EXPECT_FALSE(tile.CanResponseToPointerClick());
  // Only the data changes here. The view is not informed and would keep the tile blocked if the
  // clearing did not release it.
  tile.RemoveDebuff();
  GamePlayerViewHelper::ClearTileViewsExceptBag();
  Show(tile);
  EXPECT_TRUE(tile.CanResponseToPointerClick());
}

TEST_F(TileLifeTest, TheEndOfTheLevelDropsWhatIsPending) {
  Start({{0, 0, 0, A}, {2, 0, 0, A}});
  Show(*Tiles()[0]).Animation().MoveToBag({0, -9}, Count("late"));
  Show(*Tiles()[1]).Animation().DisappearAnimation(Count("late"));
  Pass(0.05);
  // Unlike a shuffle, which tells those who wait, this drops their actions uncalled.
  GamePlayerViewHelper::ClearTileViews();
  Pass(1);
  EXPECT_EQ(Calls["late"], 0);
  EXPECT_EQ(GamePlayerViewHelper::TileViewCount(), 0u);
  EXPECT_EQ(Shown(), 0u);
}

TEST_F(TileLifeTest, OnlyFreeTilesTakeTaps) {
  // Tile 1 lies one cell right and down on the next layer and covers a quarter of tile 0. Tiles 2
  // and 3 each carry a debuff, but only that of tile 2 blocks taps.
  Start({{0, 0, 0, A}, {1, 1, 1, B}, {6, 0, 0, A, 20001}, {8, 0, 0, A, 21000}});
  const GameCore::TileList tiles = Tiles();
  for (TileData* tile : tiles) Show(*tile);
  // Press and release each get a few frames of their own, so that the input is seen as two
  // separate events.
  const auto tap = [&](const TileData& tile, Vec2 beside = {}) {
    const Vec2 pixel = Engine::Screen::Instance().ToPixels(ViewOf(tile)->Owner()->WorldPosition() + beside);
    Engine::Input::Instance().Press(pixel);
    Pass(0.02);
    Engine::Input::Instance().Release(pixel);
    Pass(0.02);
  };
  // The point up and left of the centre lies on the quarter of tile 0 that tile 1 leaves open, so
  // the refusal comes from the rule and not from the tile above.
  for (TileData* tile : tiles) tap(*tile, {-0.5f, 0.5f});
  EXPECT_EQ(Clicked, (GameCore::TileList{tiles[1], tiles[3]}));

  tiles[2]->RemoveDebuff();
  GameManager::Instance().OnClickTile(*tiles[1]);
  // The cover has gone by the rules alone; the view of tile 0 takes taps again once it has looked
  // at its data anew.
  ViewOf(*tiles[0])->OnDataUpdate();
  Clicked.clear();
  for (TileData* tile : {tiles[0], tiles[2]}) tap(*tile, {-0.5f, 0.5f});
  EXPECT_EQ(Clicked, (GameCore::TileList{tiles[0], tiles[2]}));
  Pass(0.2);
  EXPECT_FLOAT_EQ(ViewOf(*tiles[0])->Owner()->LocalScale().X, LayoutHelper::GetTileViewScale());

  // A tile that flies over another one leaves it the tap.
  ViewOf(*tiles[3])->Owner()->SetLocalPosition(ViewOf(*tiles[0])->Owner()->LocalPosition());
  ViewOf(*tiles[3])->Animation().MoveToBag({0, -9}, {});
  Clicked.clear();
  tap(*tiles[0], {-0.5f, 0.5f});
  EXPECT_EQ(Clicked, (GameCore::TileList{tiles[0]}));
}

}  // namespace
}  // namespace GameView
