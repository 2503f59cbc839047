#include <gmock/gmock.h>

#include "PageFixture.h"
#include "engine/device/DiskSpace.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "home/popups/NextLevelPopup.h"
#include "kit/scenes/SceneActions.h"
#include "player/Request.h"
#include "support/Outside.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::MatchesRegex;

namespace {

int Lives() { return Ferrule::RootAttr().life.current_life; }
void HaveLives(int lives) {
  // Lives can only be lowered here by failing levels, so they are filled up first and then failed
  // down to the number. For 5 the loop doesn't run.
  Ferrule::DoAction("life_refill_without_cost");
  while (Lives() > lives) Ferrule::DoAction("level_fail");
}

}  // namespace

TEST_F(PageTest, SettingsActAtOnceAndOpenThePages) {
  TestSupport::Browser browser;
  const auto isMusicOn = [] {
    return Framework::ApplicationSwitchManager::Instance().IsSwitchOn(Framework::ApplicationSwitchConst::MusicKey);
  };
  EXPECT_EQ(Play("tap Settings\nexpect Vibration/Title Vibration\ntap Music/Switch\ntap Policy\ntap Terms"), "");
  EXPECT_FALSE(isMusicOn());
  EXPECT_THAT(browser.Opened, ElementsAre(HasSubstr("privacy"), HasSubstr("terms")));
  // Without a browser the tap has to end in a tip, which must not have been there before the tap.
  browser.IsThere = false;
  EXPECT_EQ(Play("expect no tips_text\ntap Terms\nexpect tips_text \"browser\""), "");
  EXPECT_THAT(TextOf("Content/Version"), MatchesRegex("Version [0-9.]+-[0-9]+-[0-9]+"));
  EXPECT_EQ(Play("tap Music/Switch\ntap Content/Close\nwait 0.5\nexpect no HomeSettingsPopup"), "");
  EXPECT_TRUE(isMusicOn());
}

TEST_F(PageTest, LivesAreRefilledForCoins) {
  HaveLives(0);
  Ferrule::DoAction("gain_reward", "100_300");
  const int coins = Player().currency.current_coin;
  EXPECT_EQ(Play("tap Play\nexpect \"No More Lives!\"\ntap Refill\nwait 0.5\nexpect no NoMoreSpacePopup"), "");
  EXPECT_EQ(Lives(), 5);
  EXPECT_EQ(Player().currency.current_coin, coins - ::Player::Request::GetLifeRefillCoinCount());
}

TEST_F(PageTest, WhoHasTooFewCoinsForLivesIsSentToTheShop) {
  TestSupport::Shop shop;
  HaveLives(3);
  const int coins = Player().currency.current_coin;
  // The amount has to lie below the price of a refill. The popup stays open after the first tap,
  // so the second one asks the shop again.
  Player().currency.current_coin = 299;
  EXPECT_EQ(Play("tap Lives\nexpect \"Refill Lives!\"\ntap Refill\nwait 0.2\ntap Refill\nexpect Refill"), "");
  EXPECT_THAT(shop.Sources, ElementsAre("life_refill_popup", "life_refill_popup"));
  EXPECT_EQ(Lives(), 3);
  Player().currency.current_coin = coins;
}

TEST_F(PageTest, AnAdvertThatWasWatchedPaysOneLifeOnce) {
  TestSupport::Adverts adverts;
  HaveLives(3);
  // Two quick taps may ask for one advert only. The life comes when its callback is run below,
  // which takes 3 lives to 4.
  EXPECT_EQ(Play("tap Lives\ntap Advert\ntap Advert\nwait 0.2"), "");
  ASSERT_EQ(adverts.Earned.size(), 1u);
  adverts.Earned[0]();
  EXPECT_EQ(Play("wait 0.5\nexpect no NoMoreSpacePopup"), "");
  EXPECT_EQ(Lives(), 4);
}

TEST_F(PageTest, TheNextLevelPopupLeadsIntoTheLevel) {
  std::string ends;
  // The inner function copies the pointer, because the parameter is gone when a popup calls it
  // later.
  const auto note = [&](const char* end) { return [&ends, end] { ends += end; }; };
  using Home::NextLevelPopup;
  NextLevelPopup::ShowNextLevelPopup(note("finished "), note("aborted "), Home::NextLevelPopupType::FinishOneStory);
  FrameLoop::Instance().StepFor(0.5);
  Framework::PopupManager::Instance().PopAll();
  FrameLoop::Instance().StepFor(0.5);
  // Play leads into the level only with a life left; with none it opens the refill popup instead.
  HaveLives(5);
  NextLevelPopup::ShowNextLevelPopup(note("finished "), note("aborted "), Home::NextLevelPopupType::HomeStarBarClick);
  EXPECT_EQ(Play("expect \"Earn More Stars\"\ntap Content/Play\nexpect no NextLevelPopup\n"
                 "tap PreGamePopup/Content/Play\nwait 1"),
            "");
  EXPECT_EQ(ends, "finished aborted ");
  EXPECT_TRUE(App::SceneActions::IsInGameScene());
  App::SceneActions::BackToHomeScene();
}
