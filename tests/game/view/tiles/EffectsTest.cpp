/*
 * Plays the effects that fly or burst above the board and checks that each reports back once and
 * then leaves the effect layer. The effects hang below the Effects node of the stage, so its child
 * count tells whether one is still running. Tests start an effect, step the time and compare the
 * child count with the counters in Calls. Several cases take tiles or views away before or during
 * an effect, since the caller must still get its answer then.
 */
#include "engine/asset/Catalogue.h"
#include "game/view/tiles/EffectLayer.h"
#include "game/view/tiles/TileStage.h"
#include "game/view/tiles/TileTips.h"
#include "game/view/tiles/TileTipsHelper.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/GlassBoxView.h"
#include "game/view/tiles/attachments/HammerView.h"
#include "game/view/tiles/attachments/MagnetViewHelper.h"
#include "game/view/tiles/attachments/PropellerViewHelper.h"
#include "game/view/widgets/board/CheckerBoardView.h"

using Framework::RecyclablePoolName;

namespace GameView {
namespace {

constexpr int A = 1001, Hammer = 10016, Stone = 10017, GlassBox = 10032;

class EffectsTest : public TileStage {
 protected:
  // Every effect must end by itself: the level waits for it.
  void ExpectEnd(double within) {
    // Without this check an effect that never started would pass as one that has ended.
    EXPECT_GT(Effects->ChildCount(), 0);
    Pass(within);
    EXPECT_EQ(Effects->ChildCount(), 0);
  }
};

TEST_F(EffectsTest, EveryBurstGoesBackToItsPool) {
  for (int kind = 0; kind <= 9; ++kind) {
    SCOPED_TRACE(kind);
    // The kinds from 0 to 9 can be played; the cast of 10 at the end of the test names none and
    // throws.
    TileViewParticleHelper::PlayTileViewParticle(Service, 1, {}, static_cast<TileViewParticleEnum>(kind), 3);
    Pass(0.1);
    ExpectEnd(1);
  }
  TileViewParticleHelper::PlayTileViewParticle(Service, 1, {}, TileViewParticleEnum::GoldenTile, 7);  // no such state
  EXPECT_EQ(Effects->ChildCount(), 0);
  EXPECT_THROW(TileViewParticleHelper::PlayTileViewParticle(Service, 1, {}, TileViewParticleEnum{10}),
               std::out_of_range);
}

TEST_F(EffectsTest, AttacksHitOnceAndEnd) {
  Start({{0, 0, 0, Stone}, {12, 10, 0, GlassBox}});
  for (auto* tile : Tiles()) Show(*tile);
  // The second round fires the same shots again, so state left over in a reused effect would show
  // up as a missing or doubled hit.
  for (const std::string round : {"first", "from the pool"}) {
    FetchEffect<HammerView>(Service, RecyclablePoolName::HammerViewPool)->Play(*Tiles()[0], Count(round + " stone"));
    FetchEffect<GlassBoxView>(Service, RecyclablePoolName::GlassBoxPool)
        ->Play({0, -9}, *Tiles()[1], Count(round + " box"));
    // Neither hit may be reported at the start; the callers learn of it while the time passes in
    // ExpectEnd.
    EXPECT_EQ(Calls[round + " stone"] + Calls[round + " box"], 0);
    ExpectEnd(4);
    EXPECT_EQ(Calls[round + " stone"], 1);
    EXPECT_EQ(Calls[round + " box"], 1);
  }
  // Without a view of the tile there is nothing to fly to.
  GamePlayerViewHelper::ClearTileViews();
  FetchEffect<HammerView>(Service, RecyclablePoolName::HammerViewPool)->Play(*Tiles()[0], Count("unseen"));
  FetchEffect<GlassBoxView>(Service, RecyclablePoolName::GlassBoxPool)->Play({}, *Tiles()[1], Count("unseen"));
  // No time has passed since the two calls, so both have reported back at once.
  EXPECT_EQ(Calls["unseen"], 2);
}

TEST_F(EffectsTest, AStrikeGoesOnWhileTheBoardIsDealtAnew) {
  Start({{0, 0, 0, Stone}, {2, 0, 0, A}});
  Engine::Node* node = Engine::Catalogue::ReadTemplate(R"({
    "CheckerBoardView": {"EffectParentView": "Effects", "NextPartAnimation": "."},
    "SpriteView": {}, "TweenComponent": {}, "children": {"Effects": {}}
  })",
                                                       "board");
  node->SetParent(Board);
  // ExpectEnd counts the children of this field, so it must point to the node that the template
  // names as the effect parent of the board.
  Effects = node->Find("Effects");
  auto* board = node->Get<CheckerBoardView>();
  board->Init(Service, false, Count("shown"));
  HammerView* hammer = FetchEffect<HammerView>(Service, RecyclablePoolName::HammerViewPool);
  hammer->Owner()->SetWorldPosition(GamePlayerViewHelper::GetTileView(*Tiles()[0])->Owner()->WorldPosition());
  hammer->Play(*Tiles()[0], Count("hit"));
  Pass(0.1);
  // The shuffle comes 0.1 s into the strike. The hammer has to finish all the same and report its
  // hit once; the two calls of shown stem from Init and from Shuffle.
  board->Shuffle(Tiles(), Count("shown"));
  ExpectEnd(1);
  EXPECT_EQ(Calls, (std::map<std::string, int>{{"hit", 1}, {"shown", 2}}));
}

TEST_F(EffectsTest, ABombEndsWithItsLastTarget) {
  Start({{0, 0, 0, A}, {6, 0, 0, A}, {12, 14, 0, A}, {2, 0, 0, A}});
  const GameCore::TileList tiles = Tiles();
  for (size_t i = 0; i < 3; ++i) Show(*tiles[i]);  // the last one has no view
  PropellerViewHelper::PlayFlyAnimation({0, -9}, tiles, Service, Count("bomb"));
  // The tile without a view is sent away within the call itself, while the other three have to
  // wait for their hit.
  EXPECT_EQ(FlownAway, (GameCore::TileList{tiles[3]}));
  Pass(0.6);
  EXPECT_EQ(Calls["bomb"], 0);
  // After 2.6 s all four tiles were sent away, yet the caller was told only once, not once per
  // target.
  Pass(2);
  EXPECT_EQ(Calls["bomb"], 1);
  EXPECT_EQ(FlownAway.size(), 4u);
  EXPECT_EQ(GamePlayerViewHelper::TileViewCount(), 0u);
  EXPECT_EQ(Effects->ChildCount(), 0);
  // With no targets there is no last hit to wait for, so the answer comes at once.
  PropellerViewHelper::PlayFlyAnimation({}, {}, Service, Count("none"));
  EXPECT_EQ(Calls["none"], 1);
}

TEST_F(EffectsTest, ABombSparesTilesThatGotTheViewsOfItsTargets) {
  Start({{0, 0, 0, A}, {6, 0, 0, A}});
  GameCore::TileData& target = *Tiles()[0];
  GameCore::TileData& other = *Tiles()[1];
  // The address is kept to recognise the view later. The loop below clears and shows until the
  // other tile gets this very object, while the bomb is still on its way to it.
  const TileView* hit = &Show(target);
  PropellerViewHelper::PlayFlyAnimation({0, -9}, {&target}, Service, Count("bomb"));
  GamePlayerViewHelper::ClearTileViewsExceptBag();
  while (&Show(other) != hit) GamePlayerViewHelper::ClearTileViews();  // the pool hands out its views in turn
  Pass(3);
  EXPECT_EQ(Calls["bomb"], 1);
  // The bomb has ended, but it must not release a view that belongs to another tile by now.
  EXPECT_EQ(GamePlayerViewHelper::GetTileView(other), hit);
}

TEST_F(EffectsTest, MagnetsComeFromTheirOwnPoolsAndEnd) {
  using Player::AssetEnum;
  // The super magnet comes twice with the plain one in between, so the last round can meet an
  // effect that has already been played.
  for (AssetEnum prop : {AssetEnum::super_magneto, AssetEnum::magneto, AssetEnum::super_magneto}) {
    MagnetViewHelper::Play(Service, prop, Count("pulled"));
    // The next check reads child 0, so the test stops here if there is none.
    ASSERT_EQ(Effects->ChildCount(), 1);
    EXPECT_EQ(Effects->Child(0)->Get<Framework::IRecyclable>()->GetPoolId(),
              prop == AssetEnum::magneto ? RecyclablePoolName::MagnetPool : RecyclablePoolName::SuperMagnetPool);
    ExpectEnd(1.5);
  }
  EXPECT_EQ(Calls["pulled"], 3);
}

TEST_F(EffectsTest, TipsShowWhatABlockerWaitsFor) {
  Start({{0, 0, 0, Stone}, {4, 0, 0, Hammer}});
  for (auto* tile : Tiles()) {
    Show(*tile);
    TileTipsHelper::ShowTips(Service, *tile);
  }
  // Tips are found by their order below the effect layer, which is the order in which they were
  // shown: 0 for the stone, 1 for the hammer.
  const auto icon = [&](int tip) {
    return Effects->Child(tip)->Find("Bubble/Icon")->Get<Engine::SpriteView>()->GetSprite();
  };
  ASSERT_TRUE(icon(0));
  EXPECT_EQ(icon(0)->Name, "Common/tile_hammer");
  // The hammer tile waits for no tool, so its tip has no icon.
  EXPECT_FALSE(icon(1));
  EXPECT_LT(Effects->Child(0)->Get<Engine::SortingGroup>()->Order(),
            Effects->Child(1)->Get<Engine::SortingGroup>()->Order());
  // ExpectEnd first wants the tips to be there, so they last longer than 1.2 s and are gone by 1.3
  // s.
  Pass(1.2);
  ExpectEnd(0.1);
}

}  // namespace
}  // namespace GameView
