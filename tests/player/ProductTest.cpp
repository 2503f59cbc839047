/*
 * Checks when an offer of the shop can be bought: its time window, its limits on purchases, its
 * switch and its level. Rows go into the tables before StartGame; after that a test moves the
 * clock or edits the purchases and has the windows worked out again by
 * RefreshAllLimitConfigTimeSwitch. Without that refresh the windows would still be those of the
 * earlier time.
 */
#include "PlayerFixture.h"
#include "player/Request.h"
#include "player/TimeHelper.h"
#include "player/product/IAPHelper.h"

namespace Player {
namespace {

using Foundation::DateTime;

class ProductTest : public PlayerFixture {
 protected:
  // With the offset at 0 local time equals UTC, so dates in the tests can be compared directly
  // with the windows.
  void SetNow(const DateTime& local) {
    Clock.OffsetSeconds = 0;
    Clock.Milliseconds = (local - DateTime(1970, 1, 1)).Ticks / Foundation::TimeSpan::PerMillisecond;
  }
  // Puts a purchase into the stored times without paying or granting anything. The key may be that
  // of a product or of a group, and the refresh makes the windows count it.
  void Bought(const std::string& key, const DateTime& time) {
    Root().iap.products_buy_times.Edit()[IAPHelper::BuyTimesKeyForSave(key)].push_back(
        TimeHelper::DateTimeToString(time));
    Request::RefreshAllLimitConfigTimeSwitch();
  }
  // The group needs a row in the shop table, as the result is dereferenced unchecked.
  static TimeSwitch& Window(const char* group) {
    return *FerruleProductController::FindGroupIdLimitConfig(group)->TimeSwitch;
  }
};

// Two days every week from a Monday on, one purchase each time.
TEST_F(ProductTest, AWeeklyOfferOpensAgainAndCountsEveryProductOfItsGroup) {
  AddRow("config_server_shop", "offer,1,1,0,20240101,48,1,7");
  AddRow("config_server_iap", "small,offer,1,100_5,0.99,0");
  // The second window runs from Monday the 8th to the 10th at midnight, so this is its middle.
  SetNow(DateTime(2024, 1, 9, 12));
  StartGame();
  EXPECT_EQ(Window("offer").TimerState(), TimerStateEnum::CountDownToEnd);
  EXPECT_EQ(Window("offer").CanBuyDurationStartDateTime(), DateTime(2024, 1, 8));
  Bought("offer", DateTime(2024, 1, 8));  // the start itself lies outside
  EXPECT_TRUE(Request::CanBuyPurchaseProduct("offer", "small"));
  Bought("small", DateTime(2024, 1, 8, 10));
  EXPECT_FALSE(Request::CanBuyPurchaseProduct("offer", "small"));
  // The purchase of the 8th at 10:00 lies before this window and no longer counts. The next
  // refresh puts the window of the table back.
  Window("offer").UpdateCurrentCanBuyDurationInfo(DateTime(2024, 1, 9), DateTime(2024, 1, 10));  // one of its own
  EXPECT_TRUE(Request::CanBuyPurchaseProduct("offer", "small"));

  SetNow(DateTime(2024, 1, 10, 12));
  Request::RefreshAllLimitConfigTimeSwitch();
  EXPECT_EQ(Window("offer").TimerState(), TimerStateEnum::CountDownToStart);
  EXPECT_FALSE(Request::CanBuyPurchaseProduct("offer", "small"));
  // The third window began an hour ago, and the purchase from the second does not use it up.
  SetNow(DateTime(2024, 1, 15, 1));
  Request::RefreshAllLimitConfigTimeSwitch();
  EXPECT_TRUE(Request::CanBuyPurchaseProduct("offer", "small"));
}

TEST_F(ProductTest, AnOfferComesAgainHoweverLongAgoItBegan) {
  AddRow("config_server_shop", "daily,1,1,0,0,24,0,1");
  AddRow("config_server_shop", "unbroken,1,1,0,0,0,0,1");  // until the next one
  StartGame();
  for (const int year : {2024, 2070}) {
    SetNow(DateTime(year, 1, 9, 12));
    Request::RefreshAllLimitConfigTimeSwitch();
    for (const char* group : {"daily", "unbroken"}) {
      EXPECT_TRUE(Window(group).CanBuy()) << group << year;
      EXPECT_EQ(Window(group).CanBuyDurationStartDateTime(), DateTime(year, 1, 9)) << group;
      EXPECT_EQ(Window(group).CanBuyDurationEndDateTime(), DateTime(year, 1, 10)) << group;
    }
  }
}

TEST_F(ProductTest, SwitchLevelLifetimeAndDayLimitAGroup) {
  // Each row but the first has one reason to stay closed: switched off, level 9 not reached, two
  // purchases in a lifetime, a start that is no date.
  const char* rows[] = {"open,1,1,0,0,0,0,0", "off,0,1,0,0,0,0,0", "later,1,9,0,0,0,0,0", "twice,1,1,2,0,0,0,0",
                        "never,1,1,0,soon,0,0,0"};
  for (const char* row : rows) AddRow("config_server_shop", row);
  AddRow("config_server_iap", "p,twice,1,100_5,0.99,0");
  StartGame();
  Root().iap.products_count.Edit().Set("p", 2);
  // A purchase whose product has no row must not disturb the count of the others.
  Root().iap.products_count.Edit().Set("gone from the catalogue", 7);
  for (const int year : {2024, 2070}) {
    SetNow(DateTime(year, 1, 9));
    Request::RefreshAllLimitConfigTimeSwitch();
    std::string open;
    // Names are joined, so a failure shows which group was open by mistake.
    for (const char* group : {"open", "off", "later", "twice", "never", "unknown"}) {
      if (FerruleProductController::CanBuyProduct(group)) open += group;
    }
    EXPECT_EQ(open, "open") << year;
  }
}

TEST_F(ProductTest, AnUnreadableRewardTakesOnlyItsOwnProductAway) {
  AddRow("config_server_iap", "good,g,1,100_5,0.99,0");
  AddRow("config_server_iap", "bad,g,1,coins,0.99,0");
  StartGame();
  EXPECT_EQ(FerruleProductController::FindFerruleProduct("bad"), nullptr);
  EXPECT_NE(FerruleProductController::FindFerruleProduct("good"), nullptr);
}

TEST_F(ProductTest, OldPurchasesAreRecordedOnce) {
  AddRow("config_server_iap", "old,g,1,100_5,1.5,0");
  StartGame();
  Root().iap.products_count.Edit().Set("old", 2);
  Root().iap.products_count.Edit().Set("gone from the catalogue", 1);
  // Two purchases in the count give one record, and asking again adds no second. The price comes
  // from the table.
  for (int i = 0; i < 2; ++i) {
    const auto records = Request::GetPurchasedProductRecords();
    ASSERT_EQ(records.size(), 1u);
    EXPECT_EQ(records[0].BuyPrice, 1.5f);
  }
}

}  // namespace
}  // namespace Player
