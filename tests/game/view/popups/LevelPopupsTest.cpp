/*
 * Plays the popups around a level, namely the level pass, the rating, the prop sale, the settings
 * and the tips, by tapping them as a player would. World stands in for adverts, shop, web pages,
 * review prompt and reports, and adds a word to one text for each call it notes. Take returns that
 * text and empties it, so a comparison covers just what happened since the last one. Advert
 * rewards are kept in Earned until the test runs them, while pages and reviews answer within the
 * call. Tuned changes the settings that decide which offers and ratings appear.
 */
#include "engine/device/ReviewPrompt.h"
#include "engine/device/WebPages.h"
#include "engine/script/Things.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/tips/TipsManager.h"
#include "game/core/Fixture.h"
#include "game/view/popups/BuyPropPopup.h"
#include "game/view/popups/CorePlaySettingsPopup.h"
#include "game/view/popups/GuidePopup.h"
#include "game/view/popups/LevelPassPopup.h"
#include "game/view/popups/PopupFixture.h"
#include "game/view/popups/RateAlertHelper.h"
#include "game/view/popups/RateAlertPopup.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"
#include "player/config/ConfigClientLevelTipsRawMeta.h"
#include "support/TestSettings.h"

namespace GameView {
namespace {

using Engine::Things::Find;
using Framework::ApplicationSwitchConst;
using Player::AssetEnum;

// Everything that the popups do outside of themselves is written down in order.
struct World : App::IAdverts, App::IHomeFeatures, Engine::WebPages, Engine::ReviewPrompt, GameCore::HostReports {
  World() {
    App::IAdverts::SetCurrent(this);
    App::IHomeFeatures::SetCurrent(this);
    Engine::WebPages::SetCurrent(this);
    Engine::ReviewPrompt::SetCurrent(this);
    GameCore::HostReports::SetCurrent(this);
  }

  bool CanShowReward(std::string_view) override { return HasAdverts; }
  // The reward is only stored here. Running Earned later plays the part of an advert watched to
  // its end.
  void ShowReward(std::string_view, Engine::Action earned) override { Happened += "advert ", Earned = earned; }
  void ShowInterstitial(std::string_view placement) override { Happened += std::string(placement) + " "; }
  void ReportRewardPageShowSuccess(std::string_view) override { Happened += "offered "; }
  void ReportRewardPageShowFail(std::string_view) override { Happened += "refused "; }

  bool IsShopOpen() override { return HasShop; }
  void PushShop(std::string_view source) override { Happened += "shop:" + std::string(source) + " "; }
  void ShowLevelPassReward(const Player::Reward2&, Engine::Node& target) override {
    Happened += "gift to " + target.Name() + " ";
  }

  void Open(const std::string& address, Engine::Action failed) override {
    Happened += "page:" + address + " ";
    // An empty address is the one that fails, and it does so before Open returns.
    if (address.empty()) failed();
  }
  void Request(Engine::Delegate<void(bool)> answered) override { Happened += "request ", answered(HasReviews); }
  void Show(Engine::Action closed) override { Happened += "review ", closed(); }

  void Log(const std::string& event, Engine::Value::Object fields) override {
    // Only the first field is written down, so an event needs at least one, and its order decides
    // what the tests compare.
    Happened += event + "=" + fields.begin()->second.ToText() + " ";
  }

  std::string Take() { return std::exchange(Happened, ""); }

  bool HasAdverts = false;
  bool HasShop = false;
  bool HasReviews = true;
  Engine::Action Earned;
  std::string Happened;
};

class LevelPopupsTest : public PopupFixture {
 protected:
  LevelPopupsTest() {
    Tuned.Use();
    RateAlertHelper::Reset();
    // The rating would otherwise hold back the buttons of the level pass popup. Tests that need it
    // switch it on themselves.
    Tuned.Set("rate_alert_switch", false);
    Framework::TipsManager::Instance()->Init();
    Step(0.1);
    // Whatever was noted during the setup is thrown away, so each test starts with an empty text.
    Outside.Take();
  }
  // The tips manager is shared between tests, so a tip still on screen must not be left for the
  // next one.
  ~LevelPopupsTest() override { Framework::TipsManager::Instance()->HideTips(); }

  std::shared_ptr<PopupLevelPassParam> Win(int level, int coins, int levelCoin = 20, int multiple = 3) {
    // The player has already been moved on when the popup appears, so passing level 5 means that
    // the current level is 6.
    Root().level.current_level = level + 1;
    // These are all the coins won, while levelCoin is the part of them that the multiplier applies
    // to.
    Root().level.level_Pass_reward_coin = coins;
    const auto param = std::make_shared<PopupLevelPassParam>();
    param->levelCoin = levelCoin;
    param->levelMultiple = multiple;
    Open<LevelPassPopup>(param);
    return param;
  }
  static std::string TextOf(const std::string& thing) {
    const Engine::Node* node = Find(thing);
    return node ? Engine::Things::TextOf(*node) : "none";
  }
  int Coins() const { return Root().currency.current_coin; }

  TestSettings Tuned;
  World Outside;
};

TEST_F(LevelPopupsTest, APassedLevelOffersOneBonusAtMost) {
  // Style 0 offers coins and style 1 offers gifts. With a start level of 5 and an interval of 3,
  // gifts come at levels 5 and 8 but not at 4 or 7, and an interval of -1 gives one at level 7
  // too. Gifts need no coins won, whereas extra coins need both some coins and a multiplier above
  // 1.
  struct Case {
    const char* What;
    int Level, Coins, Multiple, Style, Interval;
    bool HasAdverts;
    const char* Offer;
  };
  const Case cases[] = {
      {"coins", 5, 30, 3, 0, 0, true, "MoreCoins"},
      {"no coins won", 5, 0, 3, 0, 0, true, ""},
      {"no multiplier", 5, 30, 0, 0, 0, true, ""},
      {"a multiplier that adds nothing", 5, 30, 1, 0, 0, true, ""},
      {"no adverts", 5, 30, 3, 0, 0, false, ""},
      {"gift at the first level", 5, 0, 0, 1, 3, true, "MoreGifts"},
      {"gift before it", 4, 0, 0, 1, 3, true, ""},
      {"gift between", 7, 0, 0, 1, 3, true, ""},
      {"gift at the next", 8, 0, 0, 1, 3, true, "MoreGifts"},
      {"gift at every level", 7, 0, 0, 1, -1, true, "MoreGifts"},
  };
  Tuned.Set("reward_more_level_coin_start_level", 5);
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    Tuned.Set("reward_more_level_coin_style", each.Style);
    Tuned.Set("reward_more_level_coin_award_interval", each.Interval);
    Outside.HasAdverts = each.HasAdverts;
    Win(each.Level, each.Coins, 20, each.Multiple);
    // An empty Offer means that neither button may appear, and the popup then reports a refusal.
    EXPECT_EQ(Outside.Take(), *each.Offer ? "offered " : "refused ");
    for (const std::string offer : {"MoreCoins", "MoreGifts"}) EXPECT_EQ(Find(offer) != nullptr, offer == each.Offer);
    EXPECT_EQ(Find("Content/Coins") != nullptr, each.Coins > 0);
    EXPECT_EQ(Tap("Home"), "");
    // Leaving asks for the advert between levels whether or not a bonus was offered.
    EXPECT_EQ(Outside.Take(), "interstitial_level_pass ");
    EXPECT_FALSE(IsOpen());
  }
}

TEST_F(LevelPopupsTest, EarnedCoinsAreCountedUp) {
  struct Case {
    int LevelCoin, Multiple;
    std::string Shown;
  };
  // The difference is counted up in at most ten steps of at least 1. For 20 coins times 3 it is
  // 40, so the steps are 4. For 7 it is seven steps of 1. For 23 the steps are 2, and the tenth
  // goes from 48 straight to 53 so that the total is exact.
  const Case cases[] = {{20, 3, "30 34 38 42 46 50 54 58 62 66 70 "},
                        {7, 2, "30 31 32 33 34 35 36 37 "},
                        {23, 2, "30 32 34 36 38 40 42 44 46 48 53 "}};
  Outside.HasAdverts = true;
  for (const Case& each : cases) {
    Win(5, 30, each.LevelCoin, each.Multiple);
    EXPECT_EQ(Find("MoreCoins/Badge"), nullptr) << "not all of the coins are multiplied";
    Outside.Take();
    // The level's coins have been paid once already, so only the further multiples are added: 20 *
    // (3 - 1) = 40, which makes 70 out of 30.
    const int earned = each.LevelCoin * (each.Multiple - 1);
    EXPECT_EQ(Play("expect MoreCoins \"Make It " + std::to_string(30 + earned) + "!\""), "");
    // The second tap must not start another advert, as the single word in the next check shows.
    EXPECT_EQ(Play("tap MoreCoins\ntap MoreCoins"), "");
    EXPECT_EQ(Outside.Take(), "advert ");
    const int coins = Coins();
    Outside.Earned();
    // The account has the full sum at once. Only the number on the popup climbs slowly.
    EXPECT_EQ(Coins(), coins + earned);
    EXPECT_EQ(Find("MoreCoins"), nullptr);
    std::string shown, last;
    // Ninety frames are one and a half seconds. The text is read before each step, so the starting
    // 30 is seen too, and repeated values are left out.
    for (int frame = 0; frame < 90; ++frame) {
      const std::string text = TextOf("Coins/Text").substr(std::string("<sprite=0> +").size());
      if (text != last) shown += text + " ";
      last = text;
      Step(1 / 60.0);
    }
    EXPECT_EQ(shown, each.Shown);
    EXPECT_EQ(Tap("Home"), "");
  }
  // Here all of the 20 coins won come from the level, so the badge with the multiplier may be
  // shown.
  Win(5, 20, 20, 2);
  EXPECT_EQ(Play("expect MoreCoins \"Make It 40!\"\nexpect Badge/Text \"x2\""), "");
}

TEST_F(LevelPopupsTest, AGiftFliesToTheHomeButton) {
  Tuned.Set("reward_more_level_coin_style", 1);
  Outside.HasAdverts = true;
  Win(5, 0);
  EXPECT_EQ(Tap("MoreGifts"), "");
  Outside.Take();
  Outside.Earned();
  // The popup hands its Home button over as the target of the flight.
  EXPECT_EQ(Outside.Take(), "gift to Home ");
  EXPECT_EQ(Find("MoreGifts"), nullptr);
  EXPECT_EQ(Root().level.level_pass_award_reward_count, 1);
}

TEST_F(LevelPopupsTest, TheRatingComesAfterTheStarsOfItsLevelAndHoldsTheButtons) {
  Win(9, 20);
  Step(1);
  EXPECT_EQ(Tap("Home"), "");

  Tuned.Set("rate_alert_switch", true);
  Win(10, 20);
  Outside.Take();
  // The rating is already due for level 10, so the button does nothing yet, and not even the
  // advert between levels is requested.
  EXPECT_EQ(Tap("Home"), "");
  EXPECT_TRUE(IsOpen());
  EXPECT_EQ(Outside.Take(), "");
  Step(0.5);
  EXPECT_EQ(Outside.Take(), "rate_alert_show=10 ");
  EXPECT_EQ(Tap("RateAlert/Content/Close"), "");
  EXPECT_EQ(Tap("Home"), "");
  EXPECT_FALSE(IsOpen());
  // The rating has been shown, so level 20 is refused as well until Reset forgets it. Level 11 is
  // refused even then.
  EXPECT_FALSE(RateAlertHelper::CanShow(20));
  RateAlertHelper::Reset();
  EXPECT_TRUE(RateAlertHelper::CanShow(20));
  EXPECT_FALSE(RateAlertHelper::CanShow(11));
}

TEST_F(LevelPopupsTest, FewStarsAreThankedForAndFiveLeadToTheShop) {
  Tuned.Set("rate_alert_switch", true);
  Tuned.Set("rate_alert_android_url", "https://shop.example/a?b='c'");
  const auto open = [this] { Open<RateAlertPopup>(std::make_shared<Framework::PopupNoneParam>()); };
  open();
  // The first star pressed counts: the report below says 3, although Five was tapped right after
  // it.
  EXPECT_EQ(Play("tap Three\ntap Five"), "");
  Step(0.7);
  // The popup stays for a moment after the press, so it is still there at 0.7 seconds and gone at
  // 1.
  EXPECT_TRUE(IsOpen());
  Step(0.3);
  EXPECT_FALSE(IsOpen());
  EXPECT_EQ(Outside.Take(), "rate_alert_click=3 ");
  EXPECT_EQ(Play("expect tips_text \"Thank you\""), "");
  // A low rating leaves later questions possible, while the five stars further down end them.
  EXPECT_TRUE(RateAlertHelper::CanShow(10));

  // Closed while the stars still fill.
  open();
  EXPECT_EQ(Play("tap Five\ntap RateAlert/Content/Close"), "");
  EXPECT_FALSE(IsOpen());
  Step(2);
  // Closing early does not cancel the visit to the shop page, and the quotes in the address arrive
  // unchanged.
  EXPECT_EQ(Outside.Take(), "rate_alert_click=5 page:https://shop.example/a?b='c' ");
  EXPECT_FALSE(RateAlertHelper::CanShow(10));

  Tuned.Set("rate_alert_android_url", "");  // no shop has a page of the game
  open();
  // The wait lets the earlier tip vanish first, so the text found at the end must come from the
  // failed page.
  EXPECT_EQ(Play("wait 4\n expect no tips_text\n tap Five\n wait 2\n expect tips_text \"Thank you\""), "");
  Outside.Take();

  Tuned.Set("rate_alert_in_app_reviews_switch", true);
  // With reviews switched on, the popup asks whether one is possible. A refusal leads to nothing
  // further, not even a page.
  for (const bool hasReviews : {true, false}) {
    Outside.HasReviews = hasReviews;
    open();
    EXPECT_EQ(Tap("Five"), "");
    Step(2);
    EXPECT_EQ(Outside.Take(), hasReviews ? "rate_alert_click=5 request review " : "rate_alert_click=5 request ");
  }
}

TEST_F(LevelPopupsTest, PropsAreSoldForCoins) {
  // A purchase costs 300 coins and gives three pieces, so 299 is just too little. Without enough
  // coins an open shop is visited and the popup stays, while a closed shop lets the popup close.
  struct Case {
    const char* What;
    AssetEnum Asset;
    int Coins;
    bool HasShop;
    const char* Name;
    const char* Description;
    bool IsBought, StaysOpen;
    const char* Happened;
  };
  const Case cases[] = {
      {"enough", AssetEnum::undo, 300, false, "Undo", "last tile", true, false, ""},
      {"too little", AssetEnum::undo, 299, false, "Undo", "last tile", false, false, ""},
      {"too little, and a shop", AssetEnum::shuffle, 0, true, "Shuffle", "Mixes", false, true,
       "shop:coreplay_buy_shuffle "},
      {"a booster", AssetEnum::magic_hat, 900, false, "Magic Hat", "wildcard", true, false, ""},
      {"not for sale", AssetEnum::life, 900, true, "", "", false, false, ""},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    Root().currency.current_coin = each.Coins;
    Outside.HasShop = each.HasShop;
    // A count below zero is taken as none, so that the difference afterwards is exactly the number
    // bought.
    const int owned = std::max(Owned(each.Asset), 0);
    const auto param = std::make_shared<BuyPropPopupParam>();
    param->ShowType = each.Asset;
    Open<BuyPropPopup>(param);
    if (*each.Name) {
      EXPECT_EQ(TextOf("Head/Title"), each.Name);
      EXPECT_THAT(TextOf("Description"), testing::HasSubstr(each.Description));
      EXPECT_EQ(TextOf("Badge/Count"), "x3");
    }
    EXPECT_EQ(Tap("Buy"), "");
    EXPECT_EQ(param->IsBuySuccess, each.IsBought);
    EXPECT_EQ(std::max(Owned(each.Asset), 0) - owned, each.IsBought ? 3 : 0);
    EXPECT_EQ(Coins(), each.Coins - (each.IsBought ? 300 : 0));
    EXPECT_EQ(IsOpen(), each.StaysOpen);
    EXPECT_EQ(Outside.Take(), each.Happened);
    // The case that leads to the shop leaves its popup open, and it must be gone before the next
    // one is opened.
    Framework::PopupManager::Instance().PopAll();
  }
  EXPECT_EQ(Play("expect tips_text \"Not enough coins\""), "");
}

TEST_F(LevelPopupsTest, SettingsAreKeptAtOnceAndLeadOutOfTheLevel) {
  struct Provider : Framework::IApplicationSwitchsProvider {
    Switches ProvideSwitches() override {
      Switches all;
      for (const char* key :
           {ApplicationSwitchConst::MusicKey, ApplicationSwitchConst::SoundKey, ApplicationSwitchConst::VibrationKey}) {
        all.Set(key, Framework::ApplicationSwitch(key, true));
      }
      return all;
    }
  } switches;
  auto& manager = Framework::ApplicationSwitchManager::Instance();
  manager.Init(switches);
  // Music starts off and sound on, so the two taps below try both directions, and vibration shows
  // that the others are untouched.
  manager.SetSwitch(ApplicationSwitchConst::MusicKey, false);

  const auto param = std::make_shared<CorePlaySettingsPopupParam>();
  Open<CorePlaySettingsPopup>(param);
  EXPECT_EQ(Play("expect Music/Switch/Off\nexpect no Music/Switch/On\ntap Music/Switch\ntap Sound/Switch"), "");
  // The switches are read while the popup is still open, since they must not wait for it to close.
  EXPECT_TRUE(manager.IsSwitchOn(ApplicationSwitchConst::MusicKey));
  EXPECT_FALSE(manager.IsSwitchOn(ApplicationSwitchConst::SoundKey));
  EXPECT_TRUE(manager.IsSwitchOn(ApplicationSwitchConst::VibrationKey));
  EXPECT_EQ(Play("tap 0 4.6"), "");  // the window itself
  EXPECT_TRUE(IsOpen());
  // A tap beside the window closes it but is no wish to leave the level, so ShouldQuit stays
  // false.
  EXPECT_EQ(Play("tap 5 -12"), "");
  EXPECT_FALSE(IsOpen());
  EXPECT_FALSE(param->ShouldQuit);

  Open<CorePlaySettingsPopup>(param);
  EXPECT_EQ(Tap("Quit"), "");
  EXPECT_TRUE(param->ShouldQuit);
}

TEST_F(LevelPopupsTest, ATipCanBeClosedOnceItHasAppeared) {
  const auto param = std::make_shared<PopupGuideParam>();
  param->LevelTipsRawMeta = Player::ClientConfig::GetRawMetas<Player::ConfigClientLevelTipsRawMeta>()[1];
  bool isOpen = true;
  // The popup is pushed directly because Open would first let half a second pass, and the tap that
  // comes too early could not be tried.
  Framework::PopupManager::Instance().Push<GuidePopup>(param, [&] { isOpen = false; });
  EXPECT_EQ(Play("tap 0 10"), "");
  EXPECT_TRUE(isOpen);
  EXPECT_EQ(TextOf("Head/Title"), "New Booster");
  EXPECT_THAT(TextOf("Tips"), testing::HasSubstr("Undo"));
  // The same popup that ignored the early tap accepts Continue after this wait.
  Step(0.4);
  EXPECT_EQ(Tap("Content/Continue"), "");
  EXPECT_FALSE(isOpen);
}

}  // namespace
}  // namespace GameView
