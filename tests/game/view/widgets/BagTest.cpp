/*
 * Checks the bar that collects tiles, first as a single BagView and then through the BagController
 * that picks one of two bars. BagTest deals a row of tiles, flies them to the bar by index and
 * reads the bar's order back as letters, so a test compares one short string. That order changes
 * during the call itself, while the views need frames to reach their slots, so checks before and
 * after Pass look at different things. ExtraSpaceTest starts a level of two parts and watches
 * whether the button of the extra slot is still there.
 */
#include "engine/motion/Animator.h"
#include "foundation/events/EventBus.h"
#include "game/view/widgets/WidgetStage.h"
#include "game/view/widgets/bag/BagController.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "player/events/ISystemResourceRemain.h"

namespace GameView {
namespace {

// The ids must stay consecutive, because Ids() makes letters from their distance to A: 1003 is two
// behind 1001 and reads as "C".
constexpr int A = 1001, B = 1002, C = 1003, D = 1004;

class BagTest : public WidgetStage {
 protected:
  // A board with these tiles in a row, and an empty bar.
  void StartWith(const std::vector<int>& ids) {
    std::vector<Tile> tiles;
    // The size is read before the tile is added, so x runs 0, 2, 4 and so on, all on layer 0.
    for (int id : ids) tiles.push_back({static_cast<int>(tiles.size()) * 2, 0, 0, id});
    Start({tiles});
    Board = &Add<CheckerBoardView>("VelmoraPlayer/Board/Board");
    Board->Init(Service, false, {});
    Bag = &Add<BagView>("VelmoraPlayer/Bag/Bag");
    // The fixture hands over itself; its OnTileAnimationFinished is what counts "landed".
    Bag->Init(*this);
    Pass(1);
  }
  void Fly(size_t first, size_t last) {
    // Both ends are included, so Fly(0, 3) sends four tiles.
    for (size_t i = first; i <= last; ++i) Bag->FlyToBag(*Tiles()[i], Count("finished"));
  }
  std::string Ids() const {
    std::string ids;
    for (const TileData* tile : Bag->Tiles()) ids += static_cast<char>('A' + tile->GetTileId() - A);
    return ids;
  }
  // Whether every tile of the bar rests on its slot.
  void ExpectAtRest() const {
    for (size_t slot = 0; slot < Bag->Tiles().size(); ++slot) {
      // Slot 0 lies at -3.78 and each further one 1.26 to the right, which puts slot 3 at 0 and
      // slot 6 at 3.78. Every tile in the bar needs a view here.
      const Vec2 place = ViewOf(*Bag->Tiles()[slot])->Owner()->LocalPosition();
      EXPECT_NEAR(place.X, -3.78f + 1.26f * static_cast<float>(slot), 0.001f) << slot;
      EXPECT_NEAR(place.Y, 0, 0.001f) << slot;
    }
  }

  CheckerBoardView* Board = nullptr;
  BagView* Bag = nullptr;
};

TEST_F(BagTest, PutsTilesBehindTheirEquals) {
  StartWith({A, B, C, B, B, B, D});
  Fly(0, 3);
  EXPECT_EQ(Ids(), "ABBC");
  EXPECT_EQ(ViewOf(*Tiles()[3])->Owner()->Get<Engine::SortingGroup>()->Order(), 22);
  Pass(0.02);  // the next ones arrive while the first are on their way
  // The third B joins its equals and makes ABBBC. The group is full then, so the fourth B goes to
  // the end.
  Fly(4, 5);
  EXPECT_EQ(Ids(), "ABBBCB");  // the three wait for their match
  Fly(6, 6);
  Pass(1);
  EXPECT_EQ(Ids(), "ABBBCBD");
  ExpectAtRest();
  EXPECT_EQ(Calls["finished"], 7);
  EXPECT_EQ(Calls["landed"], 1);  // hints wait for the last one
}

// A magnet shows its match a second after the rules have made it, and taps need not wait for it.
TEST_F(BagTest, KeepsTheOrderOfTheRulesWhileAMatchIsStillToCome) {
  StartWith({A, A, C, A, A});
  // A tap takes a tile off the level's list, so the indexes are kept in a copy.
  const TileList tiles = Tiles();
  const auto tap = [](TileData* tile) { GameManager::Instance().OnClickTile(*tile); };
  for (size_t i = 0; i < 3; ++i) {
    tap(tiles[i]);
    Bag->FlyToBag(*tiles[i], {});
  }
  // With tile 3 the rules have their match of 0, 1 and 3, though it has not flown yet. Tile 4
  // flies first and must go behind the C, since the place beside the two As belongs to tile 3.
  tap(tiles[3]);
  tap(tiles[4]);
  Bag->FlyToBag(*tiles[4], {});
  EXPECT_EQ(Ids(), "AACA");
  Bag->FlyToBag(*tiles[3], {});
  Bag->DoMatch3({tiles[0], tiles[1], tiles[3]}, {});
  EXPECT_EQ(Ids(), "CA");
}

TEST_F(BagTest, ClosesTheGapOfAMatchWhileItVanishes) {
  StartWith({A, B, B, B, C, D});
  Fly(0, 5);
  Pass(1);
  // Read beforehand, because the view is gone after the match, and AttackStartPos has to tell
  // where the middle tile stood.
  const Vec2 middle = ViewOf(*Tiles()[2])->Owner()->WorldPosition();
  Bag->DoMatch3({Tiles()[1], Tiles()[2], Tiles()[3]}, Count("matched"));
  EXPECT_EQ(Ids(), "ACD");
  EXPECT_EQ(Bag->AttackStartPos(), middle);
  EXPECT_EQ(Calls["matched"], 0);
  Pass(1);
  EXPECT_EQ(Calls["matched"], 1);
  EXPECT_EQ(ViewOf(*Tiles()[2]), nullptr);
  ExpectAtRest();

  // Both calls answer before any frame has passed. A tile that has left the bar must still get its
  // callback, or the caller would wait for good.
  Bag->FlyAway(*Tiles()[0], Count("away"));
  Bag->FlyAway(*Tiles()[0], Count("away"));  // not there any more
  EXPECT_EQ(Calls["away"], 2);
  Pass(1);
  EXPECT_EQ(Ids(), "CD");
  ExpectAtRest();
}

TEST_F(BagTest, GoesOnWithoutAView) {
  StartWith({A, A, A});
  GamePlayerViewHelper::ClearTileViews();
  // Without views there is nothing to animate, so the callbacks come within the calls and no Pass
  // is needed.
  Fly(0, 2);
  EXPECT_EQ(Calls["finished"], 3);
  Bag->DoMatch3(Tiles(), Count("matched"));
  EXPECT_EQ(Calls["matched"], 1);
  EXPECT_EQ(Ids(), "");
}

// A live event that collects A.
struct Festival : Player::ILiveEvents, Player::ISystem, Player::ISystemResourceRemain {
  // Creating one puts it in place, so it is declared before the widgets are built.
  Festival() { SetCurrent(this); }
  Player::ISystem* FindSystem(Player::ActivityType type) override {
    return type == Player::ActivityType::FlowerFestival ? this : nullptr;
  }
  bool CanCollect() override { return true; }
  bool IsCollectTileId(int tileId) override { return tileId == A; }
  int GetTileMultiplier(int) override { return 1; }
};

TEST_F(BagTest, ShowsWhatAnEventCollects) {
  Festival festival;
  StartWith({B, B, B, A, A, A});
  // One letter for each Animator under the bar, "x" while it plays "PlayFromAs".
  const auto collecting = [this] {
    std::string cells;
    for (const auto* animator : Bag->Owner()->GetAllInChildren<Engine::Animator>()) {
      cells += animator->IsIn("PlayFromAs") ? 'x' : '.';
    }
    return cells;
  };
  Fly(0, 5);
  Pass(1);
  Bag->DoMatch3({Tiles()[0], Tiles()[1], Tiles()[2]}, {});
  Pass(0.3);
  EXPECT_EQ(collecting(), ".......");
  Pass(1);
  // The Bs have gone and the As have moved up to slots 0 to 2, so the mark on the second cell is
  // at the middle one of the match.
  Bag->DoMatch3({Tiles()[3], Tiles()[4], Tiles()[5]}, {});
  Pass(0.3);
  EXPECT_EQ(collecting(), ".x.....");
}

class ExtraSpaceTest : public WidgetStage {
 protected:
  // The switch has to be set before this, as the bars are built and shown here. The second part is
  // there for GotoNextPart.
  void Begin() {
    StartGame();
    Config.Use();
    Profile.Props[AssetEnum::unlimited_extra_space] = 1200;  // seconds
    Start({{{0, 0, 0, A}}, {{0, 0, 0, A}}});
    Bags = &Add<BagController>("VelmoraPlayer/Bag/Bags");
    Bags->Init(Service, *this);
    Bags->OnPartShown();
  }
  void GiveUnlimited() {
    Root().asset.end_timestamps.Edit()[static_cast<int>(AssetEnum::unlimited_extra_space)] = Now() + 1200;
  }
  bool HasButton() const {
    const Engine::Node* button = Bags->Owner()->Find("BagPlus/ExtraSpace");
    // A button that is still active but shrunk to nothing counts as gone too.
    return button->ActiveInTree() && button->LocalScale().X > 0;
  }

  BagController* Bags = nullptr;
};

TEST_F(ExtraSpaceTest, OnlyTheLongBarHasTheSlot) {
  Config.Set("prop_ingame_extraspace_switch", false);
  Begin();
  EXPECT_EQ(Bags->GetCurrentBagView().Owner()->Name(), "Bag");
  EXPECT_FALSE(HasButton());
  // The short bar has nothing to open, yet the callback must come, and at once.
  Bags->AutoUseInGameUnlimitedProp(Count("finished"));
  EXPECT_EQ(Calls["finished"], 1);
}

TEST_F(ExtraSpaceTest, UsesTheUnlimitedFormOnceForTheWholeLevel) {
  Config.Set("prop_ingame_extraspace_switch", true);
  Begin();
  EXPECT_EQ(Bags->GetCurrentBagView().Owner()->Name(), "BagPlus");
  EXPECT_TRUE(HasButton());

  GiveUnlimited();
  Foundation::EventBus::Trigger(Foundation::EventBusConst::IapBuySuccess);  // it was bought just now
  EXPECT_EQ(TappedProps, std::vector{AssetEnum::unlimited_extra_space});
  Pass(1);
  EXPECT_FALSE(HasButton());

  GameManager::Instance().GotoNextPart();
  Bags->OnPartShown();
  Bags->AutoUseInGameUnlimitedProp(Count("finished"));  // the slot is open already: no tap, which would shake the bar
  EXPECT_EQ(Calls["finished"], 1);
  EXPECT_EQ(TappedProps.size(), 1u);
}

TEST_F(ExtraSpaceTest, TellsWhenTheSlotIsOpenAlsoInALaterPart) {
  Config.Set("prop_ingame_extraspace_switch", true);
  Begin();
  GameManager::Instance().GotoNextPart();
  Bags->OnPartShown();
  GiveUnlimited();
  Bags->AutoUseInGameUnlimitedProp(Count("finished"));
  // This time there is a slot to open, so the callback waits until that is done.
  EXPECT_EQ(Calls["finished"], 0);
  Pass(1);
  EXPECT_EQ(Calls["finished"], 1);
  EXPECT_FALSE(HasButton());
}

}  // namespace
}  // namespace GameView
