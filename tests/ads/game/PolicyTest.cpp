/*
 * Tests the rules that allow or refuse interstitials, rewards and banners, and the price bounds of
 * a country. Most tests call Launch first, which runs the advert module and leaves a player whom
 * no rule refuses; each then changes a setting, a level, a purchase or the time and looks at the
 * answer. Reasons are read from the log, because ShowInterstitial is not asked for a result.
 * Preferences, device profile and advert manager are reset around each test, since they are shared
 * state.
 */
#include "ads/game/host/CountryEcpmBounds.h"
#include "ads/game/host/QVAdSDKLaunchModule.h"
#include "ads/game/policy/QVAdInterstitialIntervalInterceptor.h"
#include "ads/game/policy/TileAdUtil.h"
#include "ads/sdk/QVAdManager.h"
#include "engine/device/DeviceProfile.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "player/PlayerFixture.h"
#include "player/events/IOfferSystems.h"
#include "support/TestSettings.h"

namespace Ads {
namespace {

using Foundation::QVPreferences;
using Framework::LaunchState;
using testing::ElementsAre;

// FindSystem answers each activity type with this same object, so whichever type the rules ask
// for, they reach the IsBought switch.
struct Removal : Player::ILiveEvents, Player::ISystem, Player::IRemoveAdSystem {
  Player::ISystem* FindSystem(Player::ActivityType) override { return this; }
  std::string RemoveAdProductId() const override { return ""; }
  bool HasRemovedAd() const override { return IsBought; }
  bool IsBought = false;
};

// A player who has begun the day at level 30 and stands at 32 now, after 20 minutes of play: nothing forbids adverts.
class PolicyTest : public PlayerFixture {
 protected:
  PolicyTest() {
    QVPreferences::Reset();
    Foundation::QVFAppInfo::Reset();
    Foundation::QVFAppInfo::Init();
    Player::ILiveEvents::SetCurrent(&Offer);
  }
  ~PolicyTest() override {
    QVAdManager::Reset();
    QVPreferences::Reset();
    Engine::DeviceProfile::Reset();
  }

  LaunchState Launch() {
    StartGame();
    Settings.Use();
    // The level at launch is the day's starting point: going on to 32 makes two levels won, while
    // a case that sets 31 has one and is refused.
    Root().level.current_level = 30;
    QVAdSDKLaunchModule module;
    int endings = 0;
    // No frame is stepped here, so the launch must finish within Start and report its end exactly
    // once. The routine must not run on either, as it uses the local module and counter.
    const auto run = Engine::RoutineRunner::Shared().Start(module.DoLaunchCoroutine([&](auto&, auto) { ++endings; }));
    EXPECT_FALSE(run.IsRunning());
    EXPECT_EQ(endings, 1);
    Root().level.current_level = 32;
    Clock.Milliseconds += 20 * 60'000;
    return module.State();
  }

  // Why the rules keep an advert away, as the collection server hears it.
  std::string ReasonAgainst(const std::string& interstitial) {
    // Looks only at lines written by this call, so a reason from an earlier case is not taken for
    // this one. No reason gives an empty string.
    const size_t before = Log.Infos().size();
    Adverts.ShowInterstitial(interstitial);
    std::string reason;
    for (size_t i = before; i < Log.Infos().size(); ++i) {
      const std::string& line = Log.Infos()[i];
      // "[reason, " has nine characters, so the reason starts at + 9.
      if (const size_t at = line.find("[reason, "); at != std::string::npos) reason = line.substr(at + 9);
    }
    // Drops the closing bracket: "IAP|]" becomes "IAP|". The check matters because pop_back on an
    // empty string is undefined.
    if (!reason.empty()) reason.pop_back();
    return reason;
  }

  struct : TestSettings {
    std::string Broken;  // one that cannot be read
    std::optional<Engine::Value> GetConfigValue(std::string_view key) override {
      // Throws for one chosen key, which lets a test make a single rule fail while the other
      // settings still answer.
      if (key == Broken) throw std::runtime_error("no such setting");
      return TestSettings::GetConfigValue(key);
    }
  } Settings;
  Removal Offer;
  TileAdUtil Adverts;
};

TEST_F(PolicyTest, EachRuleHasItsThresholdAndItsReason) {
  // The row names this device, yet the first case below still gets its interstitial. The reward at
  // the end of the test is what it refuses.
  AddRow("config_device_blacklist", "1,VELMORA,velmora desk,t,t,T");
  ASSERT_EQ(Launch(), LaunchState::Success);
  // These helpers return a closure and change nothing themselves. The table can so be built in one
  // go, and each change happens only when its case is run.
  const auto set = [this](const char* key, int value) { return [=, this] { Settings.Set(key, value); }; };
  const auto store = [](const char* key, int value) { return [=] { QVPreferences::SetInt(key, value); }; };
  const auto shown = [this](const char* key, int secondsAgo) {
    return [=, this] {
      // The stamp is text in milliseconds and includes the clock's offset. A negative secondsAgo
      // gives a later time: -24 * 3600 lies a day ahead.
      const int64_t now = Clock.Milliseconds + 1000 * Clock.OffsetSeconds;
      QVPreferences::SetString(key, std::to_string(now - 1000 * secondsAgo));
    };
  };
  const auto level = [](int number) { return [=] { Root().level.current_level = number; }; };
  using Interval = QVAdInterstitialIntervalInterceptor;
  // Limits are tested on both sides. At level 32 a start level of 31 passes and 32 does not; 120
  // seconds after an interstitial pass and 119 do not; after a reward it is 15 and 14. Launch
  // leaves exactly 20 minutes of play, so one millisecond less is refused, as is a daily minimum
  // of 21.
  const struct {
    std::function<void()> Change;
    std::string Reason;
  } cases[] = {
      {[] {}, ""},
      {set("interstitial", 0), "AdType Config|"},
      {set("interstitial_level_pass", 0), "AdChance Config Intercept|"},
      {set("interstitial_start_level", 31), ""},
      {set("interstitial_start_level", 32), "Level Intercept|"},
      {level(31), "Level Intercept|"},  // one level won today
      {[this] { Offer.IsBought = true; }, "IAP|"},
      {shown(Interval::INTERSTITIAL_AD_LAST_SHOW_TIME, 120), ""},
      {shown(Interval::INTERSTITIAL_AD_LAST_SHOW_TIME, 119), "Interstitial Interval Intercept|"},
      {shown(Interval::INTERSTITIAL_AD_LAST_SHOW_TIME, -24 * 3600), ""},  // the clock was ahead
      {shown(Interval::REWARD_AD_LAST_SHOW_TIME, 15), ""},
      {shown(Interval::REWARD_AD_LAST_SHOW_TIME, 14), "Interstitial Interval Intercept|"},
      {[] { QVPreferences::SetString(Interval::REWARD_AD_LAST_SHOW_TIME, "yesterday"); }, ""},
      {store("max_limit_Interstitial_count", 399), ""},
      {store("max_limit_Interstitial_count", 400), "AdType Show Count Limit Intercept|"},
      {[this] { Clock.Milliseconds -= 1; }, "Session Time|"},
      {set("daily_interstitial_start_time", 20), ""},
      {set("daily_interstitial_start_time", 21), "Daily Session Time|"},
  };
  for (const auto& one : cases) {
    const int64_t now = Clock.Milliseconds;
    one.Change();
    // The number printed on a failure is the index of the case in the table.
    EXPECT_EQ(ReasonAgainst("interstitial_level_pass"), one.Reason) << &one - cases;
    EXPECT_EQ(QVAdManager::CanShowAd(AdType::Interstitial, "interstitial_level_pass"), one.Reason.empty());
    // Each case must start from the allowed player again, so whatever a case can change is put
    // back. A stamp left behind, for example, would refuse the next case by the interval rule.
    Settings.Clear();
    Offer.IsBought = false;
    Clock.Milliseconds = now;
    Root().level.current_level = 32;
    store("max_limit_Interstitial_count", 0)();
    for (const char* key : {Interval::INTERSTITIAL_AD_LAST_SHOW_TIME, Interval::REWARD_AD_LAST_SHOW_TIME}) {
      QVPreferences::DeleteKey(key);
    }
  }
  EXPECT_FALSE(Adverts.CanShowReward("reward_buy_life")) << "the black list has this device, and only a T counts";
}

TEST_F(PolicyTest, OffersOfARewardBeginAtALevelAndEndWithTheDaysShare) {
  ASSERT_EQ(Launch(), LaunchState::Success);
  // Answers in a fixed order: life, bag, coin. "no no yes " means that just the coin offer is
  // open.
  const auto offers = [this](int level) {
    Root().level.current_level = level;
    std::string all;
    for (const char* chance : {"reward_buy_life", "reward_buy_ad_bag_spring", "reward_more_level_coin"}) {
      all += Adverts.CanShowReward(chance) ? "yes " : "no ";
    }
    return all;
  };
  EXPECT_EQ(offers(3), "no no no ");
  EXPECT_EQ(offers(4), "no no yes ");  // the third level has just been won
  EXPECT_EQ(offers(5), "yes no yes ");
  EXPECT_EQ(offers(12), "yes yes yes ");
  // Buying the removal of adverts leaves the rewards on offer, unlike the interstitials above.
  Offer.IsBought = true;
  EXPECT_EQ(offers(12), "yes yes yes ");
  // A daily count of 0 closes the offer at once, while -1 does not close it.
  Settings.Set("reward_buy_life_daily_count", 0);
  Settings.Set("reward_more_level_coin_daily_count", -1);
  EXPECT_EQ(offers(12), "no yes yes ");
}

TEST_F(PolicyTest, ABannerIsSettledForEachLevel) {
  ASSERT_EQ(Launch(), LaunchState::Success);
  Root().level.current_level = 30;
  Adverts.EnterGamePlayerView();
  EXPECT_FALSE(Adverts.CanShowBanner());
  Root().level.current_level = 31;
  Adverts.EnterGamePlayerView();
  EXPECT_TRUE(Adverts.CanShowBanner());
  // EnterGamePlayerView settles the answer and CanShowBanner repeats it. The purchase therefore
  // changes nothing for the level being played and counts from the next entry.
  Offer.IsBought = true;
  EXPECT_TRUE(Adverts.CanShowBanner());
  Adverts.EnterGamePlayerView();
  EXPECT_FALSE(Adverts.CanShowBanner());
}

TEST_F(PolicyTest, TheGameGoesOnWithoutAdverts) {
  Settings.Set("ad_initialization", 0);
  EXPECT_EQ(Launch(), LaunchState::Fail);
  // After a failed launch these calls must still return normally; an exception from one would fail
  // the test.
  Adverts.ShowInterstitial("interstitial_level_pass");
  Adverts.HideBanner();
  EXPECT_FALSE(Adverts.CanShowReward("reward_buy_life"));

  // Turned on again, so that this second failure comes from the repeated reward id and not from
  // the switch.
  Settings.Set("ad_initialization", 1);
  Settings.Set("dynamic_ad_reward_id", std::vector<std::string>{"twice", "twice"});
  EXPECT_EQ(Launch(), LaunchState::Fail);
}

TEST_F(PolicyTest, ARuleThatFailsRefusesTheAdvertAndStopsNothing) {
  ASSERT_EQ(Launch(), LaunchState::Success);
  // The setting has the same name as the advert chance, so one string chooses both what is asked
  // for and what throws.
  Settings.Broken = "interstitial_level_pass";
  Adverts.ShowInterstitial(Settings.Broken);
  Settings.Broken = "reward_buy_life";
  // The exception must end inside the advert code: the answer is a plain refusal, and the text of
  // the exception reaches the fault log.
  EXPECT_FALSE(Adverts.CanShowReward(Settings.Broken));
  EXPECT_EQ(Log.Faults().back(), "AD - The adverts failed|no such setting|P2");
}

TEST_F(PolicyTest, PriceBoundsAreThoseOfTheCountry) {
  // The second number of the first list cannot be read, and the next column is empty; the last
  // checks below use one each.
  AddRow("config_adunit_ecpm", "FR,20|x|40,,0,0,0,0");
  StartGame();
  const auto boundsIn = [](const std::string& country, AdType type) {
    Engine::DeviceProfile device;
    device.SettingsCountry = country;
    Engine::DeviceProfile::SetCurrent(device);
    // Preferences and app info are cleared after the profile is set, so that Init works out the
    // country anew and nothing kept from the previous call decides the bounds.
    QVPreferences::DeleteAll();
    Foundation::QVFAppInfo::Reset();
    Foundation::QVFAppInfo::Init();
    return CountryEcpmBounds().Get(type);
  };
  EXPECT_THAT(boundsIn("DE", AdType::Interstitial), ElementsAre(12, 22, 40));
  EXPECT_THAT(boundsIn("DE", AdType::Reward), ElementsAre(15, 28, 50));
  EXPECT_THAT(boundsIn("DE", AdType::Banner), ElementsAre(10, 30));
  EXPECT_THAT(boundsIn("XY", AdType::Interstitial), ElementsAre(3, 6, 12));
  // The unreadable "x" becomes 1 and its neighbours keep their values.
  EXPECT_THAT(boundsIn("FR", AdType::Interstitial), ElementsAre(20, 1, 40));
  // Must come before the reward is asked for: the unreadable number is not logged as a fault, but
  // the empty column adds one.
  EXPECT_TRUE(Log.Faults().empty());
  EXPECT_THAT(boundsIn("FR", AdType::Reward), ElementsAre(10, 30));
  EXPECT_EQ(Log.Faults().size(), 1u);
}

}  // namespace
}  // namespace Ads
