// The replay with recorders in place of the views.

#include "engine/base/FrameLoop.h"
#include "game/core/Fixture.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/api/IStagingView.h"
#include "game/view/api/ITopView.h"
#include "game/view/replay/ActionHandler.h"
#include "support/FaultRecorder.h"

namespace GameView {

using Engine::Action;
using namespace GameCore;

// Writes down every call; flights end when the test says so, unless AtOnce is set.
class ReplayTest : public CoreTest, public ICheckerBoardView, public IBagView, public IStagingView, public ITopView {
 protected:
  // One object registers for all four interfaces, so calls to different views land in one string
  // in the order in which they were made. Tapping the three A tiles makes a match; the B tile is
  // the odd one out.
  ReplayTest() {
    Service.RegisterObj<ICheckerBoardView>(this);
    Service.RegisterObj<IBagView>(this);
    Service.RegisterObj<IStagingView>(this);
    Service.RegisterObj<ITopView>(this);
    Start({{0, 0, 0, A}, {2, 0, 0, A}, {4, 0, 0, A}, {6, 0, 0, B}});
  }

  // Writes the call down first and only then runs or queues the finish action, so whatever that
  // action sets off is noted behind the call that caused it. An empty action is neither run nor
  // queued.
  std::string Note(const std::string& call, const TileList& tiles, Action finish) {
    Calls += call + "(" + ToText(tiles) + ") ";
    if (AtOnce) {
      if (finish) finish();
    } else if (finish) {
      Waiting.push_back(finish);
    }
    return Calls;
  }
  // Ends the flight that has waited longest. The action is copied and taken out of the list before
  // it runs, because it may start new flights that grow the same vector. At least one flight must
  // be waiting.
  void EndFlight() {
    const Action finish = Waiting.front();
    Waiting.erase(Waiting.begin());
    finish();
  }
  std::string Take() { return std::exchange(Calls, ""); }
  void PutOnStage(TileData& tile) {
    Services().Tile.RemoveTilesFromLevelPlayData(tile);
    Services().Stage.AddTile(tile);
  }

  void FlyToCore(TileData& tile, Action finish) override { Note("ToCore", {&tile}, finish); }
  void AddTileView(const TileList& tiles, bool, bool, Action finish) override { Note("Add", tiles, finish); }
  void UpdateTileView(const TileList& tiles) override {
    // Updates without tiles leave no trace, so a test can play many of them and still compare a
    // short string.
    if (!tiles.empty()) Note("Update", tiles, {});
  }
  void TransformTileView(const TileList& tiles) override { Note("Transform", tiles, {}); }
  Engine::Node* GetEffectParentView() override { return nullptr; }
  void Shuffle(const TileList& tiles, Action finish) override { Note("ShuffleBoard", tiles, finish); }
  void FlyToBag(TileData& tile, Action finish) override { Note("ToBag", {&tile}, finish); }
  void FlyAway(TileData& tile, Action finish) override { Note("FlyAway", {&tile}, finish); }
  void DoMatch3(const TileList& tiles, Action finish) override { Note("Match", tiles, finish); }
  void SyncAndResetTiles() override { Calls += "Sync "; }
  Engine::Vec2 AttackStartPos() override { return {}; }
  void FlyToStaging(TileData& tile, Action finish) override { Note("ToStage", {&tile}, finish); }
  void AddNewTilesToStaging(const TileList& tiles, Action finish) override { Note("AddToStage", tiles, finish); }
  void Shuffle(const std::vector<TileList>&, Action finish) override { Note("ShuffleStage", {}, finish); }
  // The action is dropped here, so a list that reaches Done after a Coin call did not need it.
  void SetCoin(int count, TileData*, Action) override { Calls += "Coin(" + std::to_string(count) + ") "; }
  void OnTilesCollected(int count) override { Calls += "Collected(" + std::to_string(count) + ") "; }

  // Can be called again while an earlier list still runs; each call reports its own Done or
  // Failed.
  void Play(ActionList actions) {
    Replay.HandleActions(
        std::move(actions), Service, [this] { Calls += "Done "; }, [this] { Calls += "Failed "; });
  }

  GameViewService Service;
  ActionHandler Replay;
  std::string Calls;
  std::vector<Action> Waiting;
  bool AtOnce = false;
};

// The first two taps change the game only; their records are not played. Ending the flight of #3
// queues the match behind the flight of #4, so the second EndFlight finishes the list of tap four
// and the third finishes the match and the list of tap three.
TEST_F(ReplayTest, EachRecordWaitsForTheLastOneAndTapsPlaySideBySide) {
  Game().OnClickTile(Num(1));
  Game().OnClickTile(Num(2));
  Play(Game().OnClickTile(Num(3)).Actions);
  Play(Game().OnClickTile(Num(4)).Actions);
  EXPECT_EQ(Take(), "ToBag(#3) ToBag(#4) ");
  EndFlight();
  EXPECT_EQ(Take(), "Match(#1 #2 #3) ");
  EndFlight();
  EXPECT_EQ(Take(), "Done ");
  EndFlight();
  EXPECT_EQ(Take(), "Collected(3) Done ");
  EXPECT_EQ(Replay.RunningCount(), 0u);
}

TEST_F(ReplayTest, ListsThatEndAtOnceArePlayedWithinTheCall) {
  AtOnce = true;
  Play({});
  EXPECT_EQ(Take(), "Done ");
  ActionList many;
  for (int i = 0; i < 100'000; ++i) AppendAction<UpdateTileActionModel>(many);  // must not nest
  // A record with something to show at the end proves that the whole list before it was worked
  // through.
  AppendAction<AcquireAssetActionModel>(many, Num(1), 100, 5);
  Play(many);
  EXPECT_EQ(Take(), "Coin(5) Done ");
}

TEST_F(ReplayTest, ATileThatLeavesTheBarFreesItsSlotFirst) {
  for (int tile : {1, 2, 4}) PutOnStage(Num(tile));
  ActionList actions;
  AppendAction<MoveActionModel>(actions, AreaEnum::BagArea, AreaEnum::StageArea, Num(1));
  // Both targets are on the stage when the record is made, but #4 is tapped before the record is
  // played, so only #2 flies.
  AppendAction<SkillActionModel>(actions, SkillType::Spring).TargetTiles = {&Num(2), &Num(4)};
  Play(actions);
  EXPECT_EQ(Take(), "FlyAway(#1) ToStage(#1) ");
  Game().OnClickTile(Num(4));  // before its turn has come: it stays in the bar
  EndFlight();
  // Done comes without another EndFlight, so the list does not wait for the flight of #2.
  EXPECT_EQ(Take(), "ToStage(#2) FlyAway(#2) Sync Done ");
}

TEST_F(ReplayTest, ATransformationTakesItsOwnTime) {
  ActionList actions;
  AppendAction<TransformActionModel>(actions).TransformTiles = {&Num(1)};
  Play(actions);
  // The view gets no finish action for a transformation, so the replay measures the time itself:
  // not over after 0.1 s, over after 0.2 s.
  Engine::FrameLoop::Instance().StepFor(0.1);
  EXPECT_EQ(Take(), "Transform(#1) ");
  Engine::FrameLoop::Instance().StepFor(0.1);
  EXPECT_EQ(Take(), "Done ");
}

TEST_F(ReplayTest, ARecordThatCannotBeShownEndsItsListOnly) {
  TestSupport::FaultRecorder log;
  ActionList actions;
  AppendAction<MoveActionModel>(actions, AreaEnum::BagArea, AreaEnum::TopArea, Num(1));
  // This update has a tile and would be noted if it were played, so its absence shows that the
  // rest of the list is skipped.
  AppendAction<UpdateTileActionModel>(actions).UpdatedTiles = {&Num(2)};
  Play(actions);
  EXPECT_EQ(Take(), "Failed ");
  EXPECT_EQ(log.Faults().size(), 1u);
}

TEST_F(ReplayTest, NothingIsPlayedOnceTheLevelHasGone) {
  Play(Game().OnClickTile(Num(4)).Actions);
  Take();
  Replay.Release();
  // The view still holds the action of the flight to the bar and calls it after the release;
  // neither Done nor Failed may follow.
  EndFlight();
  EXPECT_EQ(Take(), "");
}

}  // namespace GameView
