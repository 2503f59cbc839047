/*
 * Checks the offers for newcomers, the weekend and the end of the adverts: when they appear, what
 * they sell and when they go. SetOutcome writes how the shop will answer, a script taps the
 * purchase, and the count of bought products tells whether it went through. Counts are compared
 * with those taken beforehand, because the game and its player are shared by all tests.
 */
#include "EventScreensFixture.h"
#include "engine/base/Files.h"
#include "events/rules/offers/RemoveAdInterstitialShowListener.h"
#include "events/rules/offers/RemoveAdSystem.h"
#include "foundation/settings/QVPreferences.h"
#include "home/store/IAPHelper.h"
#include "player/events/records/NoviceIceBreakingRecord.h"

using Foundation::QVPreferences;

class OfferScreensTest : public EventScreensTest {
 protected:
  OfferScreensTest() {
    // Preferences outlast a test, and what they remember would keep popups from coming in the next
    // one.
    for (const char* key : {"novice_ice_breaking_flow", "RemoveAdPopupShowChanceKey_FirstInterstitialShow",
                            "RemoveAdPopupShowChanceKey_PassLevel", "RemoveAdInterstitialShowPersistKey"}) {
      QVPreferences::DeleteKey(key);
    }
    Player::PersistHelper::Edit<Player::NoviceIceBreakingRecord>(Type::NoviceIceBreaking) = {};
  }

  // How the shop answers from now on.
  static void SetOutcome(const std::string& productId, const std::string& outcome) {
    // The file is written anew each time, so it holds the outcome of the last product named and no
    // other.
    Engine::Files::WriteSafely(Engine::Folders::Persistent() / "store.json",
                               R"({"Products": {")" + productId + R"(": {"Outcome": ")" + outcome + "\"}}}");
  }
};

TEST_F(OfferScreensTest, SellOnceAndGo) {
  const struct {
    int Day;
    const char* Icon;
    const char* Group;
    const char* Buy;
  } offers[] = {{2, "NoviceIceBreaking", "newbie_special_offer", "tap NoviceIceBreaking\nwait 1\ntap Content/Buy\n"},
                {6, "WeekendDeal", "weekend_deal", "tap WeekendDeal\nwait 1\ntap Content/Buy\n"},
                {9, "RemoveAd", "no_ads", "tap RemoveAd\n"}};
  for (const auto& offer : offers) {
    SCOPED_TRACE(offer.Icon);
    SetHasBought(false);
    GoTo(offer.Day, 9);
    // Lets the game notice the new day before the page is shown.
    Run(2);
    ComeHome();
    SeeWhatOpens();
    // Looked up after the clock is set, as the product behind a group can change with the day.
    const std::string product = Home::IAPHelper::GetProductIdFromGroupId(offer.Group);
    const int count = Root().iap.products_count->GetOr(product, 0);
    // A purchase that fails must leave both the count and the icon as they were, so the offer can
    // be tried again.
    for (const char* outcome : {"UserCancelled", "PaymentDeclined"}) {
      SetOutcome(product, outcome);
      EXPECT_EQ(Play(std::string(offer.Buy) + "wait 3"), "");
      // Clears away whatever the failed purchase left open, so that the next tap reaches the icon.
      SeeWhatOpens();
      EXPECT_EQ(Root().iap.products_count->GetOr(product, 0), count) << outcome;
      EXPECT_TRUE(IsThere(offer.Icon)) << outcome;
    }
    SetOutcome(product, "Bought");
    EXPECT_EQ(Play(std::string(offer.Buy) + "expect \"Thank You!\"\ntap \"Continue\"\nwait 1"), "");
    EXPECT_EQ(Root().iap.products_count->GetOr(product, 0), count + 1);
    EXPECT_FALSE(IsThere(offer.Icon));
  }
}

// Left open for a day, the first bundle must not sell the second one, which is dearer.
TEST_F(OfferScreensTest, SellNothingButWhatTheyShow) {
  SetHasBought(false);
  GoTo(2, 9);
  Run(2);
  ComeHome();
  SeeWhatOpens();
  EXPECT_EQ(Home::IAPHelper::GetProductIdFromGroupId("newbie_special_offer"), "newbie_offer_1");
  EXPECT_EQ(Play("tap NoviceIceBreaking\nwait 1"), "");
  // The popup stays open across 25 hours, and the group changes from the first bundle to the
  // second behind it.
  GoTo(3, 10);
  Run(2);
  EXPECT_EQ(Home::IAPHelper::GetProductIdFromGroupId("newbie_special_offer"), "newbie_offer_2");
  const int count = Root().iap.products_count->GetOr("newbie_offer_2", 0);
  // The popup was opened for the first bundle, so this tap must not add to the count of the
  // second.
  EXPECT_EQ(Play("tap Content/Buy\nwait 3"), "");
  EXPECT_EQ(Root().iap.products_count->GetOr("newbie_offer_2", 0), count);
}

TEST_F(OfferScreensTest, TheNextOneWaitsForTheThanks) {
  SetHasBought(false);
  GoTo(2, 9);
  Run(2);
  ComeHome();
  // Here nothing is closed after coming home, so the offers queue up by themselves. The next one
  // may open after "Continue" but not over the thanks.
  EXPECT_EQ(Play("expect NewFriendGiftPopup\ntap Content/Buy\nexpect \"Thank You!\"\nwait 1\n"
                 "expect no RemoveAdPopup\ntap \"Continue\"\nexpect RemoveAdPopup"),
            "");
}

TEST_F(OfferScreensTest, ComeByThemselvesOnTheirOccasions) {
  const auto popups = [] {
    std::vector<std::string> seen;
    ComeHome();
    // Each round gives a popup 1.5 seconds to open and then closes it, which lets the next one
    // come. The names are therefore in the order of appearance, and one that came twice would be
    // listed twice.
    for (int i = 0; i < 6; ++i) {
      Run(1.5);
      for (const char* popup : {"NewFriendGiftPopup", "WeekendDealPopup", "RemoveAdPopup"}) {
        if (IsThere(popup)) seen.emplace_back(popup);
      }
      Framework::PopupManager::Instance().PopAll();
    }
    return seen;
  };
  using testing::ElementsAre;
  SetHasBought(false);
  GoTo(20, 9);
  Run(2);  // until the first bundle is on offer
  EXPECT_THAT(popups(), ElementsAre("NewFriendGiftPopup", "WeekendDealPopup", "RemoveAdPopup"));
  // Coming home again without a new occasion must show nothing.
  EXPECT_THAT(popups(), ElementsAre());
  // An advert shown and a rise from level 40 to 60 are new occasions. They bring back two of the
  // popups, but not the weekend deal.
  Events::RemoveAdInterstitialShowListener::OnInterstitialShown();
  Root().level.current_level = 60;
  EXPECT_THAT(popups(), ElementsAre("NewFriendGiftPopup", "RemoveAdPopup"));
}
