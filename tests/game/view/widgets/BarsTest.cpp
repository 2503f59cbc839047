/*
 * Checks the bars above and below the board: the counters, level text and part light of the top
 * one, and the prop buttons of the bottom one. The tests put settings, profile and live events in
 * place before they add a widget, then compare what it shows as short texts. Coins in flight, a
 * closing bar and a countdown are followed by letting time pass between the checks. Taps on props
 * end either in TappedProps, in the shop popup or in a shake of the tile bar, depending on what
 * the player has and what there is to do.
 */
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupManager.h"
#include "game/view/popups/param/BuyPropPopupParam.h"
#include "game/view/widgets/WidgetStage.h"
#include "game/view/widgets/bag/BagView.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/top/TopView.h"
#include "kit/popups/PopupTemplatePathProvider.h"
#include "player/events/ISystemResourceRemain.h"
#include "remote/config/CmsLanguageRawMeta.h"
#include "remote/config/LanguageManager.h"

namespace GameView {
namespace {

// Golden is used as the debuff of a tile, and a level with such a tile has coins to count.
constexpr int A = 1001, Golden = 21000;

// The treasure hunt, which counts a tile double.
struct Treasure : Player::ILiveEvents, Player::ISystem, Player::ISystemResourceRemain {
  // Changed by the test from case to case. The tile counter needs both to be true and a level
  // without coins.
  bool IsActive = false;
  bool IsOpen = true;
  Treasure() { SetCurrent(this); }
  Player::ISystem* FindSystem(Player::ActivityType type) override {
    return type == Player::ActivityType::BountyTreasure ? this : nullptr;
  }
  bool CanCollect() override { return IsActive; }
  bool HasOpenTasks() override { return IsOpen; }
  bool IsCollectTileId(int) override { return true; }
  int GetTileMultiplier(int) override { return 2; }
};

class TopTest : public WidgetStage {
 protected:
  TopView& AddTop(bool hasMultiPart = false) {
    auto& top = Add<TopView>("VelmoraPlayer/Top/TopBar");
    top.Init(hasMultiPart);
    return top;
  }
};

TEST_F(TopTest, HasRoomForOneCounter) {
  Treasure treasure;
  struct Case {
    bool HasCoins, IsActive, IsOpen;
    const char* Shown;
  };
  // Coins take the place when both counters could be shown, as in the third case. A treasure hunt
  // without open tasks shows nothing, as in the last.
  for (const Case& it :
       {Case{false, false, true, ""}, Case{true, false, true, "Coins"}, Case{true, true, true, "Coins"},
        Case{false, true, true, "Tiles"}, Case{false, true, false, ""}}) {
    treasure.IsActive = it.IsActive;
    treasure.IsOpen = it.IsOpen;
    Start({{{0, 0, 0, A, it.HasCoins ? Golden : 0}}});
    auto& top = AddTop();
    std::string shown;
    for (const char* counter : {"Coins", "Tiles"}) shown += IsShown(top, counter) ? counter : "";
    EXPECT_EQ(shown, it.Shown);
    top.OnTilesCollected(3);
    // Only the case that shows the tile counter is checked here: three tiles, each counted double,
    // give "x6". In the others the text is compared with itself.
    EXPECT_EQ(TextAt(top, "Tiles/Number"), shown == "Tiles" ? "x6" : TextAt(top, "Tiles/Number"));
  }
}

TEST_F(TopTest, CountsCoinsAtOnceAndShowsThemAsTheyArrive) {
  Start({{{0, 0, 0, A, Golden}, {4, 4, 0, A}}});
  // There is no board in this test, so the view from which the coins fly is made by hand. Tile 1
  // gets none, which the last steps depend on.
  TileViewHelper::CreateTileView(*Tiles()[0], Level, {});
  auto& top = AddTop();
  EXPECT_EQ(TextAt(top, "Coins/Number"), "+0");
  top.SetCoin(5, Tiles()[0], Count("arrived"));
  Pass(0.3);
  // The second flight begins 0.3 s after the first. GetCoin has the sum of 5 and 3 right away,
  // while the text follows the arrivals: the first is in by 0.7 s, the second by 1.1 s.
  top.SetCoin(3, Tiles()[0], {});
  EXPECT_EQ(TextAt(top, "Coins/Number"), "+5");  // what there was before this one
  EXPECT_EQ(top.GetCoin(), 8);
  EXPECT_EQ(Calls["arrived"], 0);
  Pass(0.4);
  EXPECT_EQ(Calls["arrived"], 1);
  Pass(0.4);
  EXPECT_EQ(TextAt(top, "Coins/Number"), "+8");
  // The coins that flew must be cleared away after they arrive.
  EXPECT_EQ(top.Owner()->Find("Coins")->GetAllInChildren<CorePlayOneCoin>().size(), 0u);

  // With no view to fly from, the text goes from 8 to 10 and the callback comes before any frame.
  top.SetCoin(2, Tiles()[1], Count("arrived"));  // of a tile that is gone
  EXPECT_EQ(TextAt(top, "Coins/Number"), "+10");
  EXPECT_EQ(Calls["arrived"], 2);
  top.Release();
  EXPECT_EQ(top.GetCoin(), 0);
}

TEST_F(TopTest, ShowsTheLevelAndItsParts) {
  StartGame();
  Remote::CmsLanguageRawMeta row;
  row.TextId = 100100;
  row.en = "Level {0}";
  auto& texts = Remote::LanguageManager::Instance();
  texts.ClearAndResetUserData();
  texts.SetCmsProvider([&row] { return std::vector<const Remote::CmsLanguageRawMeta*>{&row}; });
  Profile.Level = 12;
  Start({{{0, 0, 0, A}}, {{0, 0, 0, A}}, {{0, 0, 0, A}}});
  auto& top = AddTop(true);
  // The provider refers to the local row, so it is removed while the row still exists. AddTop has
  // written the level text by then.
  texts.SetCmsProvider({});
  EXPECT_EQ(TextAt(top, "Level"), "Level 12");
  const Engine::Node& light = *top.Owner()->Find("Parts/Light");
  Pass(1);
  // For the first of three parts the light is left of the middle; for the second it stands at 0.
  EXPECT_NEAR(light.LocalPosition().X, -0.44f, 0.001f);
  // The rules move on first, because the animation is not told which part comes next.
  GameManager::Instance().GotoNextPart();
  top.PlayNextPartAnimation(false);
  Pass(1);
  EXPECT_NEAR(light.LocalPosition().X, 0, 0.001f);

  top.PlayHideAnimation(Count("gone"));
  Pass(0.2);
  EXPECT_EQ(Calls["gone"], 0);
  Pass(0.4);
  EXPECT_EQ(Calls["gone"], 1);
}

// Sells what it is asked for.
class TestShop : public Framework::PopupBaseV2<BuyPropPopupParam> {
 public:
  // The popup manager creates the popup, so the test gets hold of it through this pointer.
  static inline TestShop* Open = nullptr;
  void OnInit() override { Open = this; }
  static void Describe(Engine::TypeBuilder<TestShop>& type) { type.Base<Framework::PopupBase>(); }
};

class BottomTest : public WidgetStage {
 protected:
  BottomView& AddBottom(std::vector<int> order) {
    // The bar takes its buttons from this setting, so it is set before the widget exists.
    Config.Set("prop_coreplay_order", std::move(order));
    auto& bottom = Add<BottomView>("VelmoraPlayer/Bottom/BottomBar");
    bottom.Init(Service);
    return bottom;
  }
  // What stands on a button: the picture, the lock, "3", "+", "20m".
  static std::string Shown(PropView& prop) {
    // The picture is judged by its alpha, the other signs by whether their nodes are active. A
    // locked prop has no picture, so its text starts with a space.
    std::string shown = prop.Owner()->Find("Icon")->Get<Engine::SpriteView>()->Alpha() > 0 ? "icon" : "";
    if (IsShown(prop, "Lock")) shown += " lock";
    if (IsShown(prop, "Count")) shown += " " + TextAt(prop, "Count/Number");
    if (IsShown(prop, "Add")) shown += " +";
    if (IsShown(prop, "Time")) shown += " " + TextAt(prop, "Time/Number");
    return shown;
  }
};

TEST_F(BottomTest, ShowsThePropsOfTheSettings) {
  Start({{{0, 0, 0, A}}});
  Profile.Props = {{AssetEnum::undo, 3}};
  Profile.UnlockLevels = {{AssetEnum::shuffle, 9}};
  auto& bottom = AddBottom({502, 503, 515, 505, 506, 504});
  std::string shown;
  for (PropView* prop : bottom.GetPropViews()) shown += Shown(*prop) + "|";
  // Six ids give four buttons. Undo shows its stock of 3, props without stock show a plus, and the
  // shuffle, which opens at level 9, shows just its lock.
  EXPECT_EQ(shown, "icon 3|icon +| lock|icon +|");
  EXPECT_EQ(bottom.GetMagnet(), bottom.GetPropViews()[1]->Owner());
  EXPECT_EQ(bottom.GetPropButton(AssetEnum::propeller), nullptr);

  bottom.GetPropViews()[2]->OnClick();
  EXPECT_TRUE(TappedProps.empty());

  auto& two = AddBottom({502, 505});
  EXPECT_EQ(two.GetMagnet(), nullptr);
  // With two ids the third button still exists, but is switched off.
  EXPECT_FALSE(two.GetPropViews()[2]->Owner()->IsActive());
}

TEST_F(BottomTest, OffersToBuyWhatIsUsedUp) {
  // TestShop needs three things before it can open: a component name, a path and a template, whose
  // two entries point at the child nodes "cover" and "content".
  Engine::ComponentTypes::Register<TestShop>("BuyPropPopup");
  App::PopupTemplatePathProvider paths;
  paths.Register("BuyPropPopup", "BuyPropPopup");
  Engine::Files::WriteSafely(Folder / "package/templates/BuyPropPopup.json",
                             R"({"BuyPropPopup": {"Cover": "cover", "ContentTransform": "content"},
                                 "children": {"cover": {"SpriteView": {}}, "content": {}}})");
  Start({{{0, 0, 0, A}}});
  auto& bottom = AddBottom({503});
  PropView& magnet = *bottom.GetPropViews()[0];

  const auto package = Engine::Folders::Package();
  // The package is swapped just for the opening of the popup. The bar was added before, so it came
  // from the shipped one.
  Engine::Folders::SetPackage(Folder / "package");
  Framework::PopupManager::Instance().Init(&paths);
  magnet.OnClick();
  Engine::Folders::SetPackage(package);
  ASSERT_TRUE(TestShop::Open);
  EXPECT_EQ(TestShop::Open->Param()->ShowType, AssetEnum::magneto);
  EXPECT_TRUE(TappedProps.empty());

  // TestShop hands out nothing itself, so the purchase is played here: the stock rises, the
  // parameter reports success, and closing the popup makes the button show the new number.
  Profile.Props[AssetEnum::magneto] = 2;
  TestShop::Open->Param()->IsBuySuccess = true;
  Framework::PopupManager::Instance().Pop(TestShop::Open);
  EXPECT_EQ(Shown(magnet), "icon 2");
  magnet.OnClick();
  EXPECT_EQ(TappedProps, std::vector{AssetEnum::magneto});
}

TEST_F(BottomTest, LetsTheBarAnswerAPropThatFindsNothingToDo) {
  Start({{{0, 0, 0, A}}});
  Profile.Props = {{AssetEnum::undo, 1}};
  auto& bar = Add<BagView>("VelmoraPlayer/Bag/Bag");
  // The button has no direct link to the bar and gets it from the service, so the bar is
  // registered before the tap.
  Service.RegisterObj<IBagView>(&bar);
  AddBottom({502}).GetPropViews()[0]->OnClick();
  Pass(0.1);
  // The bar is shaken sideways and must end exactly where it was. The undo is not passed on, as
  // there is nothing to undo.
  EXPECT_NE(bar.Owner()->LocalPosition().X, 0);
  Pass(0.5);
  EXPECT_EQ(bar.Owner()->LocalPosition().X, 0);
  EXPECT_TRUE(TappedProps.empty());
}

TEST_F(BottomTest, CountsUnlimitedTimeDown) {
  StartGame();
  Config.Use();
  Start({{{0, 0, 0, A}}});
  Profile.Props = {{AssetEnum::extra_space, 1}, {AssetEnum::unlimited_extra_space, 1}};
  Root().asset.end_timestamps.Edit()[static_cast<int>(AssetEnum::unlimited_extra_space)] = Now() + 1200;
  PropView& button = *AddBottom({508}).GetPropViews()[0];
  EXPECT_EQ(Shown(button), "icon 20m");
  button.OnClick();
  EXPECT_EQ(TappedProps, std::vector{AssetEnum::unlimited_extra_space});

  // 1201 s is one second past the end set above. The frames after it let the button notice, and it
  // falls back to the ordinary stock of 1.
  Clock.Milliseconds += 1'201'000;
  Pass(1.1);
  EXPECT_EQ(Shown(button), "icon 1");
}

}  // namespace
}  // namespace GameView
