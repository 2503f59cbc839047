// The shop, its popups and banners in the whole game, without a window.

#include "app/auto/ScreenPlayer.h"
#include "engine/asset/Catalogue.h"
#include "engine/device/DeviceProfile.h"
#include "engine/draw/Screen.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "framework/popup/PopupManager.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/popups/param/BuyPropPopupParam.h"
#include "home/page/HomeViewHelper.h"
#include "home/store/IAPHelper.h"
#include "home/store/IAPManager.h"
#include "home/store/StorePage.h"
#include "home/store/banner/IAPBannerMeta.h"
#include "home/store/cells/IAPCell.h"
#include "kit/features/IHomeFeatures.h"
#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/events/ILiveEvents.h"
#include "player/reward/RewardHelper.h"
#include "support/TestSettings.h"
#include "support/WholeGameTest.h"

using namespace Home;
using Engine::FrameLoop;
namespace Things = Engine::Things;
using Player::Ferrule;

// Plays the game by short scripts of taps and expectations, and checks what purchases leave
// behind. The outcome of a purchase comes from store.json in the persistent folder, so a test
// writes it before the tap that buys. Play's result is compared with an empty string, which stands
// for a script that ran through. Coins, lives and purchase counts are then read from the root
// attributes, and prices and rewards from the product itself. Device profile, live events and
// drawing are global, so a test that changes them puts them back at its end.
class ShopTest : public TestSupport::WholeGameTest {
 protected:
  // An empty object, so that no outcome written by an earlier test is left for this one.
  ShopTest() { Engine::Files::WriteSafely(StoreFile(), "{}"); }

  static std::filesystem::path StoreFile() { return Engine::Folders::Persistent() / "store.json"; }
  // Replaces the whole file, so only the last product answered for keeps an outcome.
  // Answer("coins_1", "Bought") writes {"Products": {"coins_1": {"Outcome": "Bought"}}}. Both
  // strings go in unescaped.
  static void Answer(const std::string& productId, const std::string& outcome) {
    Engine::Files::WriteSafely(StoreFile(),
                               R"({"Products": {")" + productId + R"(": {"Outcome": ")" + outcome + R"("}}})");
  }
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }
  static int Coins() { return Ferrule::RootAttr().currency.current_coin; }
  // A product that was never bought has no entry and counts as 0.
  static int Bought(const char* product) { return Ferrule::RootAttr().iap.products_count->GetOr(product, 0); }
  static std::string PriceOf(const char* product) {
    return IAPManager::Instance().GetPurchaseProduct(product)->GetLocalizedPrice();
  }
  static int CoinsIn(const char* product) {
    const auto reward = IAPManager::Instance().GetPurchaseProduct(product)->GetReward();
    return Player::RewardHelper::GetAssetNum(reward, static_cast<int>(Player::AssetEnum::coin));
  }
  // As far as the last tap.
  static void WinLevel() {
    Ferrule::DoAction("level_jump", 1);
    App::ScreenPlayer player(1);
    player.OpenLevel();
    // A round without a possible tap lets the board settle instead and tries again. The loop ends
    // as soon as the level is over, so whatever the end of the level opens is still to come when
    // this returns.
    while (!player.IsLevelOver()) {
      if (!player.TapNext()) player.Settle();
    }
  }
  // Joins the names of the open popups in list order, without a separator. Equality with one name
  // therefore also proves that the other five are closed, PayLoading among them, and an empty
  // string means that none of the six is open.
  static std::string ShownPopups() {
    std::string shown;
    for (const char* popup :
         {"CompletedPopup", "CancelledPopup", "FailPopup", "NoWifiPopup", "UnavailablePopup", "PayLoading"}) {
      if (Things::Find(popup)) shown += popup;
    }
    return shown;
  }
};

TEST_F(ShopTest, EveryOutcomeHasItsPopupAndTheLoadingEnds) {
  struct Case {
    const char* ProductId;
    const char* Outcome;
    const char* Popup;
  };
  // The last row is no answer of the store: its outcome text is what makes the loop below take the
  // network away. "nothing" fails although its outcome is Bought.
  const Case cases[] = {{"coins_1", "UserCancelled", "CancelledPopup"},
                        {"coins_1", "PaymentDeclined", "FailPopup"},
                        {"coins_1", "PurchasingUnavailable", "UnavailablePopup"},
                        {"nothing", "Bought", "FailPopup"},
                        {"", "Bought", "UnavailablePopup"},
                        {"coins_1", "no network", "NoWifiPopup"}};
  const auto device = Engine::DeviceProfile::Current();
  for (const auto& [productId, outcome, popup] : cases) {
    SCOPED_TRACE(std::string(productId) + " " + outcome);
    auto changed = device;
    changed.Network =
        outcome == std::string("no network") ? Engine::NetworkKind::None : Engine::NetworkKind::LocalNetwork;
    Engine::DeviceProfile::SetCurrent(changed);
    Answer(productId, outcome);
    int failed = 0;
    // The success callback fails the test. The other one counts, so that a failure reported twice
    // is noticed as well as one never reported.
    IAPHelper::BuyProduct(
        productId, [] { ADD_FAILURE(); }, [&] { ++failed; });
    FrameLoop::Instance().StepFor(2);
    EXPECT_EQ(ShownPopups(), popup);
    EXPECT_EQ(failed, 1);
    // The popup has to be gone before the next row, or it would be found among that row's popups.
    EXPECT_EQ(Play("tap Continue\nwait 1"), "");
    EXPECT_EQ(ShownPopups(), "");
  }
  Engine::DeviceProfile::SetCurrent(device);
}

// A drag that starts on a card must scroll and not buy, and two quick taps on a price must end in
// one purchase.
TEST_F(ShopTest, SellsOnceForTwoTapsAndNothingForADrag) {
  const int coins = Coins();
  EXPECT_EQ(Play("tap Coins/Shop\nexpect Head/Title Shop\nwait 1\ndrag Coins/Card 0 2\nwait 1.5"), "");
  EXPECT_EQ(ShownPopups(), "");
  // Needs the shop to be open, since the price is looked up among the shown texts and the result
  // is dereferenced unchecked. Tapping a point instead of a name makes the second tap land on the
  // same spot, whatever covers it by then.
  const Engine::Vec2 price = Things::Middle(*Things::FindText(PriceOf("coins_1")));
  const std::string tap = "tap " + std::to_string(price.X) + " " + std::to_string(price.Y) + "\n";
  EXPECT_EQ(Play(tap + tap + "wait 2.5\nexpect CompletedPopup\ntap Continue\nwait 1\nexpect no IapShop"), "");
  // Exactly one reward: a second sale would add the product's coins twice and raise its count to
  // 2.
  EXPECT_EQ(Coins(), coins + CoinsIn("coins_1"));
  EXPECT_EQ(Bought("coins_1"), 1);
}

TEST_F(ShopTest, ASecondTapOnMoreOffersBuysNothing) {
  TestSettings settings;
  // A low limit leaves some offers out of the first list, which is what brings up the "More
  // Offers" button.
  settings.Set("shop_recommend_max_count", 2);
  EXPECT_EQ(Play("tap Coins/Shop\nwait 1"), "");
  const Engine::Vec2 more = Things::Middle(*Things::FindText("More Offers"));
  // The first tap changes the list, so the second one hits whatever has moved to the button's
  // place.
  const std::string tap = "tap " + std::to_string(more.X) + " " + std::to_string(more.Y) + "\n";
  EXPECT_EQ(Play(tap + tap + "wait 1"), "");
  EXPECT_EQ(ShownPopups(), "");
  // The shop still has to react after the double tap: this tap on the coins closes it.
  EXPECT_EQ(Play("tap Head/Coins\nwait 0.5\nexpect no IapShop"), "");
}

TEST_F(ShopTest, TakesWhatCannotBeBoughtOffTheList) {
  struct NoTreasure : Player::ILiveEvents {
    bool GetActivityProductCanBuy(const std::string& productId) override { return productId != "treasure_bundle"; }
  };
  EXPECT_EQ(Play("tap Coins/Shop\nwait 1\nexpect \"Treasure Bundle\""), "");
  NoTreasure events;
  auto& before = Player::ILiveEvents::Current();
  Player::ILiveEvents::SetCurrent(&events);
  // The shop stays open during the refresh, so the list on the screen has to drop the bundle by
  // itself.
  IAPManager::Instance().RefreshShopProducts();
  EXPECT_EQ(Play("wait 0.5\nexpect no \"Treasure Bundle\""), "");
  // The replacement is a local object, so the former one must be back before this scope ends.
  Player::ILiveEvents::SetCurrent(&before);
}

TEST_F(ShopTest, ABannerInTheLivesPopupAlsoRefillsTheLives) {
  Ferrule::DoAction("level_fail");
  Ferrule::DoAction("level_fail");
  // A reference, so the check at the end reads the lives as they are then and not as they were
  // here.
  const auto& lives = Ferrule::RootAttr().life.current_life;
  EXPECT_LT(lives, 5);
  Answer("life_offer", "UserCancelled");
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::NoMoreLife, {});
  // The quotes keep a price with a space in it together as one text.
  const std::string buy = "tap \"" + PriceOf("life_offer") + "\"\n";
  EXPECT_EQ(Play("wait 1\n" + buy + "expect CancelledPopup\ntap Continue\nwait 1\nexpect NoMoreSpacePopup"), "");
  // The same banner is tapped again with a new answer. The cancelled try left the lives popup
  // open, and the paid one closes it and fills the lives to 5.
  Answer("life_offer", "Bought");
  EXPECT_EQ(Play(buy + "expect CompletedPopup\ntap Continue\nwait 1\nexpect no NoMoreSpacePopup"), "");
  EXPECT_EQ(lives, 5);
  EXPECT_EQ(Bought("life_offer"), 1);
}

TEST_F(ShopTest, SellsNoLivesWhileNoneIsMissing) {
  Ferrule::DoAction("life_refill_without_cost");
  // A known sum, so that the last check notices any coins charged for a refill that gives nothing.
  Ferrule::RootAttr().currency.current_coin = 1000;
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::RefillLife, {});
  EXPECT_EQ(Play("wait 1\ntap Card/Refill\nwait 1\nexpect NoMoreSpacePopup"), "");
  EXPECT_EQ(Coins(), 1000);
}

TEST_F(ShopTest, ThePlayerComesBackFromTheShopToTheLivesWhileSomeAreMissing) {
  // Too few for a refill, so the button leads to the shop instead.
  Ferrule::RootAttr().currency.current_coin = 299;
  Ferrule::RootAttr().life.state = Player::LifeState::Full;  // no longer unlimited
  Ferrule::DoAction("level_fail");
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::RefillLife, {});
  EXPECT_EQ(Play("tap Card/Refill\nexpect Head/Title Shop\nwait 1\ntap Head/Close\nwait 1\nexpect NoMoreSpacePopup"),
            "");
  // The bundle holds unlimited ones.
  EXPECT_EQ(Play("tap Card/Refill\nwait 1\ntap Treasure/Card\nexpect CompletedPopup\ntap Continue\nwait 1\n"
                 "expect no IapShop\nexpect no NoMoreSpacePopup"),
            "");
  // The bundle's coins come on top of the full 299, so nothing was spent on a refill along the
  // way.
  EXPECT_EQ(Coins(), 299 + CoinsIn("treasure_bundle"));
}

TEST_F(ShopTest, ClosesWhenTheLevelBelowHasEndedAndStillDelivers) {
  WinLevel();
  const int coins = Coins();
  // Written by hand because Answer sets no delay. The delay keeps the purchase pending while the
  // level's end closes the shop, and the completed popup has to follow over the pass popup.
  Engine::Files::WriteSafely(StoreFile(), R"({"Products": {"treasure_bundle": {"Outcome": "Bought", "Delay": 4}}})");
  App::IHomeFeatures::Current().PushShop("test");
  EXPECT_EQ(Play("tap Treasure/Card\nexpect LevelPassPopup\nexpect no IapShop\nexpect no CompletedPopup"), "");
  EXPECT_EQ(Play("expect CompletedPopup\ntap Continue\nwait 1\ntap Home\nwait 2\nexpect Bottom1/Play"), "");
  // A lower bound, so coins that the end of the level adds do not matter.
  EXPECT_GE(Coins(), coins + CoinsIn("treasure_bundle"));
}

TEST_F(ShopTest, UncoversNoOfferOfAPropThatTheBundleHeld) {
  Ferrule::DoAction("level_jump", 31);
  // Without any left, a tap on the prop opens its offer. The 10 coins below are too few for it, so
  // Buy leads on to the shop.
  Ferrule::RootAttr().asset.current_assets.Edit()[static_cast<int>(Player::AssetEnum::undo)] = 0;
  Ferrule::RootAttr().currency.current_coin = 10;
  App::ScreenPlayer player(1);
  player.OpenLevel();
  EXPECT_EQ(Play("tap Prop1\nexpect BuyPropPopup\nwait 0.5\ntap Buy\nwait 1\ntap Treasure/Card\n"
                 "expect CompletedPopup\ntap Continue\nwait 1\nexpect no BuyPropPopup"),
            "");
  // The level is not played to its end here, so its scene is unloaded by hand.
  App::ScreenPlayer::Level()->UnloadScene();
}

TEST_F(ShopTest, APropThatIsBoughtWhileItsOfferOpensIsCounted) {
  Ferrule::DoAction("level_jump", 31);
  Ferrule::RootAttr().asset.current_assets.Edit()[static_cast<int>(Player::AssetEnum::undo)] = 0;
  Ferrule::RootAttr().currency.current_coin = 300;
  App::ScreenPlayer player(1);
  player.OpenLevel();
  // No wait between the two taps: Buy is hit while the popup is still opening. The count beside
  // the prop must show the bought ones all the same.
  EXPECT_EQ(Play("tap Prop1\ntap Buy\nwait 1\nexpect Prop1/Count/Number 3"), "");
  App::ScreenPlayer::Level()->UnloadScene();
}

TEST_F(ShopTest, UncoversNoOfferOfAPropWhenTheLevelHasEnded) {
  WinLevel();
  // The offer is pushed directly, since the level is already over and no prop is tapped for it.
  const auto offer = std::make_shared<GameView::BuyPropPopupParam>();
  offer->ShowType = Player::AssetEnum::undo;
  Framework::PopupManager::Instance().Push("BuyPropPopup", offer);
  EXPECT_EQ(Play("wait 0.5"), "");
  App::IHomeFeatures::Current().PushShop("test");
  // Both lines can hold only one after the other: the shop opens over the offer and then closes by
  // itself. The offer beneath must have gone with it.
  EXPECT_EQ(Play("expect IapShop\nexpect no IapShop"), "");
  EXPECT_FALSE(Things::Find("BuyPropPopup"));
}

TEST_F(ShopTest, ThePassTellsHowLongItIsSold) {
  Player::ConfigClientShopRawMeta row;
  row.UiType = 13;
  const auto sold = *IAPManager::Instance().GetPurchaseProduct("treasure_bundle");  // for some days at a time
  // Type 0 hides the time and type 1 shows it, for the same product both times.
  for (const int countdownType : {0, 1}) {
    row.CountdownType = countdownType;
    Engine::Node* cell = Engine::Catalogue::Create("IAP/Shop/Pass");
    cell->Get<IAPCell>()->InitUi(std::make_shared<IAPCellMeta>(row, sold));
    EXPECT_EQ(cell->Find("Card/Time")->IsActive(), countdownType > 0);
    cell->Get<IAPCell>()->Release();
  }
}

TEST_F(ShopTest, PromisesNoDiscountThatAProductDoesNotName) {
  Player::ConfigClientShopRawMeta row;
  row.TagType = 4;
  // A copy, so the tag ids set below do not reach the manager's own product.
  auto product = *IAPManager::Instance().GetPurchaseProduct("starter_bundle");
  for (const auto& [look, tag] : {std::pair("Bundle", "Card/Tags/Discount"),
                                  {"NewcomersOffer", "Card/Discount"},
                                  {"WeekendDeal", "Card/Tags/Percent"}}) {
    // The row asks for a tag in every round, so only the product's id decides: with 0 the tag
    // stays hidden, with the other id it shows.
    for (const int textId : {0, 151122}) {
      SCOPED_TRACE(look);
      product.TagId = textId;
      Engine::Node* cell = Engine::Catalogue::Create(std::string("IAP/Shop/") + look);
      cell->Get<IAPCell>()->InitUi(std::make_shared<IAPCellMeta>(row, product));
      EXPECT_EQ(cell->Find(tag)->IsActive(), textId != 0);
      cell->Get<IAPCell>()->Release();
    }
  }
}

TEST_F(ShopTest, AStripPromisesTheDiscountOfItsProductAlone) {
  Player::ConfigClientIapBannerRawMeta row;
  row.UiType = 1;
  auto product = *IAPManager::Instance().GetPurchaseProduct("life_offer");
  Engine::Node* page = Engine::Catalogue::Create("IAP/Banner/Page1");
  const Engine::Node* tag = page->Find("Card/Tag");
  // Takes the product by reference, so the second call sees the changed tag id. The same page is
  // updated twice and must switch its tag on after having hidden it.
  const auto show = [&] {
    page->Get<Framework::UiPageViewCell>()->UpdateUi(std::make_shared<IAPBannerMeta>(row, product, ""));
  };
  show();
  EXPECT_FALSE(tag->IsActive());
  product.TagId = 151122;
  show();
  EXPECT_TRUE(tag->IsActive());
  EXPECT_EQ(Things::TextOf(*tag->Find("Text")), "50%\nOFF");
  page->Destroy();
}

TEST_F(ShopTest, TheStoreShowsWhatItAsksFor) {
  const std::pair<const char*, const char*> pictures[] = {{"coins_1", "Coins/Small"},
                                                          {"coins_3", "Coins/Large"},
                                                          {"starter_bundle", "Bundle"},
                                                          {"no_ads", "no_ads"},
                                                          {"com.velmora.pass.bundle", "tile_pass"}};
  // The sheet is examined with drawing on, and drawing is switched off again after the loop
  // because the screen is shared.
  Engine::Screen::Instance().SetDrawing(true);
  for (const auto& [productId, picture] : pictures) {
    StorePage::Ask(productId, [](bool) {});
    // Each sheet is closed before the next product is asked for, so a picture cannot be found on
    // the sheet of the product before.
    EXPECT_EQ(Play("expect Picture/" + std::string(picture) + "\ntap Sheet/Close\nwait 0.1"), "") << productId;
  }
  Engine::Screen::Instance().SetDrawing(false);
}

TEST_F(ShopTest, AsksBeforeItSells) {
  const int coins = Coins();
  // With drawing on, a tap on a card opens the store's sheet first. The other tests leave it off
  // and get their outcome without confirming.
  Engine::Screen::Instance().SetDrawing(true);  // somebody is there
  EXPECT_EQ(Play("tap Coins/Shop\nwait 1\ntap Treasure/Card\nexpect StorePage \"Treasure Bundle\""), "");
  // Escape on the sheet counts as cancelling, so the coins stay as they were. Only Sheet/Buy, on
  // the second try, delivers the bundle.
  EXPECT_EQ(Play("expect Sheet/Price \"" + PriceOf("treasure_bundle") +
                 "\"\nkey Escape\nexpect CancelledPopup\ntap Continue"),
            "");
  EXPECT_EQ(Coins(), coins);
  EXPECT_EQ(Play("wait 1\ntap Treasure/Card\ntap Sheet/Buy\nexpect CompletedPopup\ntap Continue"), "");
  EXPECT_EQ(Coins(), coins + CoinsIn("treasure_bundle"));
  Engine::Screen::Instance().SetDrawing(false);
}
