/*
 * Follows the offers for money: the newcomer's series, the weekend's bundle and the removal of
 * adverts. Purchases go in through the product_iap_purchased action, whose result tells the store
 * whether to complete the payment. The tests then look at which product is shown, whether it can
 * be bought and whether its popup is due. Time decides much here, so Wait and GoHome move the
 * clock between the steps, and restarts in between show what is kept.
 */
#include "EventsFixture.h"
#include "events/rules/offers/NoviceIceBreakingSystem.h"
#include "events/rules/offers/RemoveAdInterstitialShowListener.h"
#include "events/rules/offers/RemoveAdSystem.h"
#include "events/rules/offers/WeekendDealSystem.h"

using namespace Events;
using Chance = RemoveAdPopupShowChance;

class OffersTest : public EventsFixture {
 protected:
  static NoviceIceBreakingSystem& Newcomer() { return Get<NoviceIceBreakingSystem>(Type::NoviceIceBreaking); }
  static WeekendDealSystem& Weekend() { return Get<WeekendDealSystem>(Type::WeekendDeal); }
  static RemoveAdSystem& Adverts() { return Get<RemoveAdSystem>(Type::RemoveAd); }
  static bool CanBuy(const std::string& group, const std::string& product) {
    return Player::Request::CanBuyPurchaseProduct(group, product);
  }
  // Counts from the present time of the game, so waits add up: 23.9, 0.2 and 0.1 hours end 24.2
  // hours after the start.
  void Wait(double hours) { GoTo(DateTime::Now().AddHours(hours)); }
};

TEST_F(OffersTest, NewcomersAreOfferedOneBundleAfterAnother) {
  StartGame();
  EXPECT_EQ(Newcomer().GetShowProductId(), "newbie_offer_1");
  EXPECT_FALSE(CanBuy("newbie_special_offer", "newbie_offer_2"));
  Wait(23.9);
  StartGame();
  EXPECT_TRUE(CanBuy("newbie_special_offer", "newbie_offer_1"));
  Wait(0.2);
  EXPECT_FALSE(Newcomer().HasGift());  // the pause
  Wait(0.1);
  EXPECT_EQ(Newcomer().GetShowProductId(), "newbie_offer_2");
  // The 24 hours of the second bundle count from the moment it appears, not from the end of the
  // first.
  EXPECT_EQ(Newcomer().GetInfo().GetActivityEndTime(), DateTime::Now().AddHours(24));

  Do("product_iap_purchased", "newbie_offer_2");
  EXPECT_FALSE(Newcomer().HasGift());
  Wait(100);
  StartGame();
  EXPECT_FALSE(Newcomer().HasGift());
}

TEST_F(OffersTest, AnOfferOfAClockThatWasAheadBeginsNow) {
  // The offer begins 400 days ahead. Once the clock is right its begin lies in the future, so it
  // starts over with 24 hours from now instead of lasting for more than a year.
  GoTo(CycleStart.AddDays(400));
  StartGame();
  GoTo(CycleStart);
  EXPECT_EQ(Newcomer().GetShowProductId(), "newbie_offer_1");
  EXPECT_EQ(Newcomer().GetInfo().GetActivityEndTime(), CycleStart.AddHours(24));
}

// The bundle on offer may still be bought; no further one comes.
TEST_F(OffersTest, AnyPurchaseEndsTheSeriesOfTheNewcomer) {
  StartGame();
  Do("product_iap_purchased", "no_ads");
  EXPECT_TRUE(Newcomer().HasGift());
  // Without the purchase the second bundle would be on offer from 24.2 hours at the latest, and a
  // further one does not come here.
  Wait(25);
  EXPECT_FALSE(Newcomer().HasGift());
}

TEST_F(OffersTest, TheNewcomersPopupComesEveryThirdLevel) {
  AddRow("config_client_game", "newbie_special_popup_level_count,3,3,3,3,3");
  StartGame();
  EXPECT_TRUE(Newcomer().NeedShowFlow());
  // The count starts at the recorded popup: two wins are too few, the third makes it due.
  Newcomer().RecordPopupFlow();
  WinLevel();
  WinLevel();
  EXPECT_FALSE(Newcomer().NeedShowFlow());
  WinLevel();
  EXPECT_TRUE(Newcomer().NeedShowFlow());
}

TEST_F(OffersTest, TheWeekendsBundleIsTheNextDearerOne) {
  AddRow("config_server_iap", "five,coins,1,100_5,5,0");
  // Bought is null for a player who has bought nothing.
  struct Case {
    const char* Bought;
    const char* Offered;
  };
  // The last case has nothing further to move on to, so weekend_deal_4 is offered again.
  for (const Case& c : {Case{nullptr, "weekend_deal_1"},
                        {"weekend_deal_2", "weekend_deal_3"},
                        {"five", "weekend_deal_3"},
                        {"weekend_deal_4", "weekend_deal_4"}}) {
    // Each case needs a new player. StartGame takes a missing File for a first run, and the
    // purchase of the former case must not carry over. The clock goes back as well, since that
    // case ended on a Saturday.
    std::filesystem::remove(File);
    std::filesystem::remove(File + ".last");
    SetTime(CycleStart);
    StartGame();
    if (c.Bought) Do("product_iap_purchased", c.Bought);
    EXPECT_FALSE(Weekend().HasGift());
    GoHome(6, 0);
    EXPECT_EQ(Weekend().GetShowProductId(), c.Offered);
  }
}

TEST_F(OffersTest, TheWeekendsBundleStaysUntilItIsBought) {
  StartGame();
  GoHome(6, 1);
  EXPECT_TRUE(Weekend().NeedShowFlow());
  // Opening another event is enough for the popup not to be due any more.
  Do("open_activity", Type::GoldenCup);
  EXPECT_FALSE(Weekend().NeedShowFlow());
  // A purchase during the weekend does not change the bundle already chosen, not even over a
  // restart. It counts only for the choice on the next Saturday, day 13.
  Do("product_iap_purchased", "newbie_offer_3");
  StartGame();
  EXPECT_TRUE(CanBuy("weekend_deal", "weekend_deal_1"));
  EXPECT_FALSE(CanBuy("weekend_deal", "weekend_deal_2"));

  Do("product_iap_purchased", "weekend_deal_1");
  EXPECT_FALSE(Weekend().HasGift());
  EXPECT_FALSE(CanBuy("weekend_deal", "weekend_deal_1"));
  GoTo(CycleStart.AddDays(7));
  EXPECT_EQ(StateOf(Type::WeekendDeal), State::NotEnable);
  GoHome(13, 0);
  EXPECT_EQ(Weekend().GetShowProductId(), "weekend_deal_3");
  EXPECT_TRUE(Weekend().NeedShowFlow());
}

TEST_F(OffersTest, AdvertsEndWithThePurchase) {
  StartGame();
  EXPECT_EQ(StateOf(Type::RemoveAd), State::Active);
  EXPECT_EQ(Adverts().GetChance(), Chance::PassLevel);
  // The first interstitial goes before the passed level. Each chance is used up when it is
  // recorded, so PassLevel comes back and then nothing is left.
  RemoveAdInterstitialShowListener::OnInterstitialShown();
  EXPECT_EQ(Adverts().GetChance(), Chance::FirstInterstitialShow);
  Adverts().RecordShowByChance(Chance::FirstInterstitialShow);
  StartGame();
  EXPECT_EQ(Adverts().GetChance(), Chance::PassLevel);
  Adverts().RecordShowByChance(Chance::PassLevel);
  EXPECT_EQ(Adverts().GetChance(), Chance::None);

  Do("product_iap_purchased", "newbie_offer_1");
  EXPECT_FALSE(Adverts().HasRemovedAd());
  Do("product_iap_purchased", "no_ads");
  StartGame();
  EXPECT_TRUE(Adverts().HasRemovedAd());
  EXPECT_EQ(StateOf(Type::RemoveAd), State::NotEnable);
  EXPECT_FALSE(Do("product_iap_purchased", "no_ads"));  // a second payment buys nothing, so the store keeps it
}

TEST_F(OffersTest, NoMoneyIsTakenForNothing) {
  // A product without content is refused, as is the pass whose event is not running. The purchase
  // of no_ads shows that the refusal is not general.
  AddRow("config_server_iap", "nothing,coins,0,,1,0");
  SetRows("config_server_activity_pve_reward", {"1,2,,1,5,nonsense,100_20"});  // so the pass does not start
  StartGame();
  EXPECT_FALSE(Do("product_iap_purchased", "com.velmora.pass.bundle"));
  EXPECT_FALSE(Do("product_iap_purchased", "nothing"));
  EXPECT_TRUE(Do("product_iap_purchased", "no_ads"));
}
