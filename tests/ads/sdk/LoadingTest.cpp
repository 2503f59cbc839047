/*
 * Checks which ad unit is loaded at which second and for what reason. Each test scripts the
 * answers of the units, moves the clock second by second and compares the list of loads with a
 * full timetable. The script of a unit begins again when it is used up, and a unit without a
 * script does not answer. Settings and preferences outlive a Start, so a test can play several
 * runs in a row and see what is carried over.
 */
#include "AdsFixture.h"

namespace Ads {
namespace {

// Which unit is loaded when, and why.
class LoadingTest : public AdsTest {
 protected:
  // Begins a new run and watches one interstitial after each pause. With 0 runs it gives only the
  // loads of the start.
  std::vector<std::string> LoadsOf(int runs, int secondsBetween) {
    Start();
    for (int i = 0; i < runs; ++i) {
      Run(secondsBetween);
      WatchInterstitial();
    }
    return Loads;
  }
  int BaseTier() { return Preferences->GetInt("unit_id_base_level_interstitial", -1); }
};

TEST_F(LoadingTest, FailedLoadsComeAgainEachTimeLaterAndSilentOnesAfterAWhile) {
  Service.Units["rew_1"] = {{.ErrorCode = 204}};
  Start();
  Run(200);
  // A failure is known after one second, and the waits then double: 2, 4, 8, 16, 32 and 64
  // seconds, where they stay. So the loads of rew_1 come at 0, 3, 8, 17, 34, 67, 132 and 197.
  // int_1 never answers and is asked again every 90 seconds.
  EXPECT_THAT(Loads, ElementsAre("0 int_1 session_start", "0 rew_1 session_start", "3 rew_1 request_fail",
                                 "8 rew_1 request_fail", "17 rew_1 request_fail", "34 rew_1 request_fail",
                                 "67 rew_1 request_fail", "90 int_1 empty_pool", "132 rew_1 request_fail",
                                 "180 int_1 empty_pool", "197 rew_1 request_fail"));
}

TEST_F(LoadingTest, ASuccessEndsTheLoadsUntilTheAdvertIsUsedUp) {
  Settings().Set("interstitial_request_time", 2);
  Settings().Set("dynamic_ad_reward_id", Engine::Value::List{});
  Service.Units["int_1"] = {{.ErrorCode = 204}, {.ErrorCode = 204}, {}};
  Start();
  Run(200);
  WatchInterstitial();
  Run(3);
  // The first load waits for the 2 seconds of the setting. The third one succeeds, and nothing is
  // loaded until the advert is used at 200. That load fails, and its repetition comes after 3
  // seconds and not after 9 or more: the success has set the wait back.
  EXPECT_THAT(Loads, ElementsAre("2 int_1 session_start", "5 int_1 request_fail", "10 int_1 request_fail",
                                 "200 int_1 ad_hidden", "203 int_1 request_fail"));
}

TEST_F(LoadingTest, AnAdvertThatTakesLongIsAskedForAgain) {
  Settings().Set("dynamic_ad_reward_id", Engine::Value::List{});
  Service.Units["int_1"] = {{.Seconds = 95}};
  Start();
  Run(200);
  WatchInterstitial();
  Run(94);
  // The watch looks every 90 seconds from the start of the run, not from the last load. At 90 the
  // first answer is still 5 seconds away, at 180 an advert is ready, and at 270 the load of 200 is
  // still under way.
  EXPECT_THAT(Loads, ElementsAre("0 int_1 session_start", "90 int_1 empty_pool", "200 int_1 ad_hidden",
                                 "270 int_1 empty_pool"));
}

TEST_F(LoadingTest, TheBaseTierFollowsWhatTheAdvertsPay) {
  Settings().Set("dynamic_ad_reward_id", Engine::Value::List{});
  // The list goes from the lowest tier to the highest. int_3 has nothing to give, so a climb to it
  // has to end with a step back to int_2.
  Service.Units["int_1"] = {{.Ecpm = 25}};
  Service.Units["int_2"] = {{.Ecpm = 40}};
  Service.Units["int_3"] = {{.ErrorCode = 204}};
  EXPECT_THAT(LoadsOf(7, 5), ElementsAre("0 int_1 session_start", "5 int_1 ad_hidden", "10 int_1 ad_hidden",  //
                                         "15 int_2 ad_hidden", "20 int_2 ad_hidden",     // two dear ones
                                         "25 int_3 ad_hidden", "26 int_2 request_fail",  // none there: the one below
                                         "30 int_3 ad_hidden", "31 int_2 request_fail",  // again: the tier falls
                                         "35 int_2 ad_hidden"));

  Settings().Set("interstitial_cold_start_interval", 24);
  Settings().Set("interstitial_interval_up_type", 2);
  EXPECT_THAT(LoadsOf(0, 0), ElementsAre("0 int_2 session_start")) << "after a restart";
  // 25 hours, more than the 24 of the setting, so the tier goes up by one. The restart before it
  // came at once and kept int_2.
  Clock.Milliseconds += 25 * 3'600'000;
  EXPECT_THAT(LoadsOf(0, 0), ElementsAre("0 int_3 session_start")) << "after a day away";
  // A saved time that is no number must not keep the adverts from starting.
  Preferences->SetString("interstitial_ad_cold_start_time_key", "nonsense");
  EXPECT_TRUE(Start());
}

TEST_F(LoadingTest, TheBaseTierRisesThreeTimesInARun) {
  Settings().Set("dynamic_ad_interstitial_id", Engine::Value::List{"a", "b", "c", "d", "e"});
  for (const char* unit : {"a", "b", "c", "d", "e"}) Service.Units[unit] = {{.Ecpm = 200}};
  LoadsOf(12, 2);
  // The tiers count from 1, so three rises lead to 4, however many dear adverts follow. The next
  // run goes on from there and reaches 5, the last of the list.
  EXPECT_EQ(BaseTier(), 4);
  LoadsOf(12, 2);
  EXPECT_EQ(BaseTier(), 5);
}

TEST_F(LoadingTest, WithoutANetworkNoTierFallsAndAdvertsAreBackSoonAfterIt) {
  Preferences->SetInt("unit_id_base_level_interstitial", 3);
  const std::vector<LoadResult> none = {{.ErrorCode = -1009}};
  const std::vector<LoadResult> some = {{.Ecpm = 10}};
  for (const char* unit : {"int_1", "int_2", "int_3"}) Service.Units[unit] = none;
  Start();
  Run(600);
  EXPECT_FALSE(QVAdManager::IsReady(AdType::Interstitial));
  // Unlike the failures with 204 in the test of the base tier, these leave the tier where it was.
  EXPECT_EQ(BaseTier(), 3);
  for (const char* unit : {"int_1", "int_2", "int_3"}) Service.Units[unit] = some;
  // The longest wait between two loads is 64 seconds and the answer takes one more, so 66 are
  // enough wherever the wait stood.
  Run(66);
  EXPECT_TRUE(QVAdManager::IsReady(AdType::Interstitial));
}

TEST_F(LoadingTest, TheDearerOfTwoAdvertsIsShown) {
  struct Case {
    std::vector<LoadResult> Layer, Alternate;
    const char* Shown;
    const char* Winner;
  };
  const std::vector<LoadResult> none = {{.ErrorCode = 204}};
  // With equal pay the layer wins. The alternate has to pay more, or be the only one there.
  const Case cases[] = {{{{.Ecpm = 5}}, {{.Ecpm = 5}}, "int_1", "layer"},
                        {{{.Ecpm = 5}}, {{.Ecpm = 6}}, "other", "alternate"},
                        {{{.Ecpm = 5}}, none, "int_1", "only_layer"},
                        {none, {{.Ecpm = 5}}, "other", "only_alternate"}};
  Settings().Set("interstitial_winner_switch", true);
  Settings().Set("ad_interstitial_id_w", "other");
  for (const Case& each : cases) {
    Service.Forget();
    Service.Units["int_1"] = each.Layer;
    Service.Units["other"] = each.Alternate;
    Start();
    Run(2);
    QVAdManager::ShowInterstitial("level");
    EXPECT_EQ(Service.Shown, each.Shown);
    EXPECT_EQ(QVAdManager::FindQVAd(each.Shown)->ExternalParams["winner"], each.Winner);
  }
}

TEST_F(LoadingTest, ABannerIsRefreshedByTheTimeThatItHasBeenSeen) {
  Settings().Set("banner_client_refresh_switch", true);
  Settings().Set("dynamic_ad_interstitial_id", Engine::Value::List{});
  Settings().Set("dynamic_ad_reward_id", Engine::Value::List{});
  Service.Units["ban_1"] = {{.Network = "Google AdMob"}, {.Network = "Vungle"}, {.ErrorCode = 204}, {}};
  Start();
  QVAdManager::ShowBanner("level");
  Run(41);  // the first one is seen from 1 to 30, the second from 31 on
  QVAdManager::HideBanner();
  Run(20);
  QVAdManager::ShowBanner("level");
  Run(10);
  // The first banner is replaced after 30 seconds in view, the one from Vungle after 15: 11 of
  // them up to second 41, then 4 from 62 to 65. The 20 hidden seconds do not count. The load at 65
  // fails and comes again at 68.
  EXPECT_THAT(Loads, ElementsAre("30 ban_1 banner_refresh", "65 ban_1 banner_refresh", "68 ban_1 request_fail"));
  EXPECT_THAT(Service.Banners,
              ElementsAre("create ban_1", "stop refresh ban_1", "show ban_1", "hide ban_1", "show ban_1"));
}

TEST_F(LoadingTest, UnitsWithoutAnIdAreLeftAlone) {
  Settings().Clear();
  EXPECT_TRUE(Start());
  QVAdManager::ShowBanner("level");
  QVAdManager::HideBanner();
  QVAdManager::ShowInterstitial("level");
  Run(100);
  EXPECT_THAT(Loads, IsEmpty());
  EXPECT_THAT(Service.Banners, IsEmpty());
}

TEST_F(LoadingTest, AUnitInTwoTiersSwitchesTheAdvertsOff) {
  Settings().Set("dynamic_ad_interstitial_id", Engine::Value::List{"int_1", "int_1"});
  EXPECT_FALSE(Start());
  // The mistake is in the interstitials, but the banner is off as well.
  EXPECT_FALSE(QVAdManager::CanShowAd(AdType::Banner, "level"));
  QVAdManager::ShowBanner("level");
  Run(100);
  EXPECT_THAT(Loads, IsEmpty());
  EXPECT_EQ(Faults.Faults().size(), 1u);
}

}  // namespace
}  // namespace Ads
