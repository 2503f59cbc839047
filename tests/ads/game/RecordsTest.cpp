/*
 * Follows the events that GEAdReporter makes out of advert callbacks. Params plays the host, Kits
 * collects what is reported, and the tests call the reporter directly, in the order of an advert's
 * life. Advert moves the clock by a second each time it is called, so the expected durations can
 * be counted from the number of adverts made. Events returns the collected events in short form
 * and empties the list.
 */
#include <gmock/gmock.h>

#include "ads/game/records/GEAdReporter.h"
#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/TestHost.h"
#include "engine/base/Clock.h"

namespace Ads {
namespace {

using Engine::Value;
using testing::ElementsAre;

struct Params : IGEAdReportParamsProvider {
  std::string GetUUid() override { return "install-1"; }
  std::string GetCountryCode(std::string& countrySource) override {
    // The host knows no country here: the source goes out through the reference and the code is
    // empty. The device record is expected to say "xx" then.
    countrySource = "unknown";
    return "";
  }
  int64_t GetTimeZoneOffset() override { return 3600; }
  std::string GetAppVersionName() override { return "1.2"; }
  int GetVersionCode() override { return 12; }
  std::string GetAppInstanceId() override { return ""; }
  std::string GetAppsFlyerID() override { return "af-1"; }
  std::string GetIdfa() override { return ""; }
  std::string GetIdfv() override { return ""; }
  std::string GetGaid() override { return ""; }
  std::string GetAppIdFromAppAppStore() override { return ""; }
  std::string GetMemSizeWithMB() override { return "4096MB"; }
  std::string GetOSVersion() override { return "14"; }
  std::string GetDeviceType() override { return "phone"; }
  std::string GetDeviceBrand() override { return "velmora"; }
  std::string GetDeviceModel() override { return "Desktop"; }
  std::string GetSystemLanguage() override { return "en"; }
  // Keeps the action instead of running it, so a test decides when the player returns to the game
  // by calling Return.
  void OnAdReturn(Engine::Action action) override { Return = std::move(action); }
  // Runs at once, which is why the device record is there before a test begins.
  void OnDeviceInfoLog(Engine::Action action) override { action(); }

  Engine::Action Return;
};

struct Kits : IGEAdLogKitReporter {
  void ReportAdEvent(const Value::Object& event) override { Events.push_back(event); }
  void LogDeviceInfo(const Value::Object& info) override { Devices.push_back(info); }
  std::vector<Value> Events;
  std::vector<Value> Devices;
};

class RecordsTest : public testing::Test {
 protected:
  // Member initialisers run before this body, so the reporter already exists when the config takes
  // it. The clock is set before InitSdk.
  RecordsTest() {
    Engine::Clock::SetCurrent(&Clock);
    QVAdSdkInitConfig config;
    config.BasicAdProvider = std::make_shared<TestHost>();
    config.BasicPreferences = std::make_shared<TestPreferences>();
    config.Auspex = std::make_shared<TestAuspex>();
    config.Reporters = {Reporter};
    QVAdManager::InitSdk(config, [](bool) {});
  }
  // The manager goes first, while the clock is still set; the clock is a member and must not stay
  // current after the fixture is gone.
  ~RecordsTest() override {
    QVAdManager::Reset();
    Engine::Clock::SetCurrent(nullptr);
  }

  // An advert of the unit, a second after the last one.
  QVAdInfo Advert(const std::string& unit, AdType type) {
    // Arguments are worked out before the call, so the reporter is called at the new time, which
    // is also the advert's EventTime.
    Clock.Milliseconds += 1000;
    QVAdInfo info;
    info.AdUnitId = unit;
    info.AdType = type;
    info.NetworkName = "AppLovin";
    info.Placement = "place";
    info.Revenue = 0.0025;
    info.EventTime = Clock.Milliseconds;
    return info;
  }
  // The events since the last call: name, duration or result.
  std::vector<std::string> Events() {
    std::vector<std::string> lines;
    // The exchange takes the list and leaves an empty one, so each call sees only what is new.
    // References into the old list end with it.
    for (const Value& event : std::exchange(Kit->Events, {})) {
      const Value& meta = event["event_meta"];
      // A request event has no duration of its own to show, so the result of its first request is
      // used instead.
      const Value& result = meta.Has("request_list") ? meta["request_list"][0]["load_result"] : meta["duration"];
      lines.push_back(event["event_name"].AsText() + " " + result.ToText());
    }
    return lines;
  }

  Engine::SetClock Clock{1'700'000'000'000};
  std::shared_ptr<Params> Host = std::make_shared<Params>();
  std::shared_ptr<Kits> Kit = std::make_shared<Kits>();
  // Must stay below Host and Kit: members are initialised in the order of declaration, and this
  // one is built from both.
  std::shared_ptr<GEAdReporter> Reporter = std::make_shared<GEAdReporter>(Host, Kit);
};

TEST_F(RecordsTest, FollowsARewardedAdvertThroughItsLife) {
  Reporter->OnAdRequest("session_start", "rew", AdType::Reward);
  Reporter->OnAdLoaded(Advert("rew", AdType::Reward));
  const Value first = Kit->Events.back();
  EXPECT_THAT(Events(), ElementsAre("request_summary match"));
  Reporter->OnAdWillShow("place", AdType::Reward);
  // No advert has been named yet at this point, so the event has no unit and its vendor is null.
  EXPECT_FALSE(Kit->Events.back().Has("placement_tagid"));
  EXPECT_EQ(Kit->Events.back()["event_meta"]["vendor"], Value());
  Reporter->OnAdDisplayed(Advert("rew", AdType::Reward));
  Reporter->OnAdClick(Advert("rew", AdType::Reward));
  Reporter->OnAdClick(Advert("rew", AdType::Reward));
  // Shown at second 2, clicked at 3 and 4: the first click counts from the display, the second
  // from the click before it.
  EXPECT_THAT(Events(), ElementsAre("ad_chance ", "ad_impression 0", "ad_click 1000", "ad_click 1000"));
  Reporter->OnUserRewarded(Advert("rew", AdType::Reward), {});
  // Asked for while the first advert is still open, to check that the two are not mixed up.
  Reporter->OnAdRequest("ad_hidden", "rew", AdType::Reward);  // the next one
  const int64_t nextRequest = Clock.Milliseconds;
  Reporter->OnAdHidden(Advert("rew", AdType::Reward));
  const Value reward = Kit->Events.back();
  // Hidden at second 6: the return counts from the first click at 3, the reward from the display
  // at 2. The reward event is sent on hiding, not when the reward is earned.
  EXPECT_THAT(Events(), ElementsAre("ad_return 3000", "ad_reward 4000"));
  Host->Return();
  EXPECT_TRUE(Events().empty()) << "the player has returned already";

  // The reward still has the id of the first request, although a newer one for the same unit is
  // waiting.
  EXPECT_EQ(reward["request_id"], first["request_id"]);
  EXPECT_EQ(reward["event_type"].AsLong(), 5);
  EXPECT_EQ(reward["placement_tagid"].AsText(), "rew");
  EXPECT_EQ(reward["event_meta"]["ad_finish"], Value(true));
  EXPECT_EQ(reward["event_meta"]["vendor"].AsText(), "applovin");
  // Revenue is for one impression and ecpm for a thousand: 0.0025 * 1000 = 2.5.
  EXPECT_EQ(reward["event_meta"]["ecpm"].AsReal(), 2.5);

  Reporter->OnAdLoaded(Advert("rew", AdType::Reward));
  const Value next = Kit->Events.back();
  EXPECT_NE(next["request_id"], first["request_id"]);
  // The start is the time of the request, made before the first advert was hidden, and not the
  // time of loading.
  EXPECT_EQ(next["event_meta"]["request_list"][0]["start_time"].AsLong(), nextRequest);
  Reporter->OnAdDisplayed(Advert("rew", AdType::Reward));
  Reporter->OnAdHidden(Advert("rew", AdType::Reward));
  // OnUserRewarded was not called for this advert, and the true of the previous one must not carry
  // over.
  EXPECT_EQ(Kit->Events.back()["event_meta"]["ad_finish"], Value(false));
}

TEST_F(RecordsTest, EachLoadOfABannerIsARequestAndAFailureSaysNothingOfAnAdvert) {
  Reporter->OnAdLoaded(Advert("ban", AdType::Banner));  // nobody has asked for it
  const Value first = Kit->Events.back();
  Reporter->OnAdDisplayed(Advert("ban", AdType::Banner));
  Events();
  Reporter->OnAdClick(Advert("ban", AdType::Banner));
  EXPECT_EQ(Kit->Events.back()["event_time"].AsLong(), Clock.Milliseconds);
  Clock.Milliseconds += 500;
  Host->Return();
  // Loaded at second 1, shown at 2, clicked at 3: the 2000 of a banner's click reach back to its
  // load. The return comes 500 after the click.
  EXPECT_THAT(Events(), ElementsAre("ad_click 2000", "ad_return 500"));
  Reporter->OnAdLoaded(Advert("ban", AdType::Banner));
  // The second load gets an id of its own, again without a request.
  EXPECT_NE(Kit->Events.back()["request_id"], first["request_id"]);

  Reporter->OnAdRequest("session_start", "int", AdType::Interstitial);
  const Value open = Kit->Events.back();
  // The same unit is asked for twice before anything loads; the failure that follows must still be
  // written as an error.
  Reporter->OnAdRequest("empty_pool", "int", AdType::Interstitial);
  QVAdError error;
  error.AdUnitId = "int";
  error.AdType = AdType::Interstitial;
  Reporter->OnAdLoadFailed("", error);
  // Refers into the kit's list, so it must be read before Events empties that list below.
  const Value& failed = Kit->Events.back();
  EXPECT_EQ(failed["placement_tagid"], Value(""));
  EXPECT_EQ(failed["event_meta"]["request_list"][0]["load_result"].AsText(), "error");
  EXPECT_EQ(failed["event_meta"]["request_list"][0]["vendor"], Value(""));
  Events();
  // This unit was never requested or loaded, so there is no record for the click to belong to and
  // nothing is written.
  Reporter->OnAdClick(Advert("unknown", AdType::Interstitial));
  EXPECT_TRUE(Events().empty());
}

TEST_F(RecordsTest, EveryRecordSaysWhoSendsIt) {
  ASSERT_EQ(Kit->Devices.size(), 1u);
  const Value& device = Kit->Devices[0];
  EXPECT_EQ(device["uid"].AsText(), "install-1");
  EXPECT_EQ(device["uid_type"].AsText(), "3");
  EXPECT_EQ(device["country"].AsText(), "xx");
  // The record was made during the set-up, and the clock has not moved since.
  EXPECT_EQ(device["event_time"].AsLong(), Clock.Milliseconds);
  Reporter->OnAdWillShow("place", AdType::Interstitial);
  const Value& event = Kit->Events.back();
  // The host gives a memory size, but advert events do not repeat it.
  EXPECT_FALSE(event.Has("ram"));
  EXPECT_EQ(event["network_type"].AsText(), "1");
  EXPECT_EQ(event["customer_user_id"].AsText(), "player-1");
}

}  // namespace
}  // namespace Ads
