/*
 * Checks the exact lines that five reporters hand to their services while adverts load, show, pay
 * and close. One object plays all five services and writes the calls into one list, so an expected
 * list also fixes the order across services. A test lets the scripted advert service act, waits
 * for the queued work and takes the lines told since its last look, which empties the list for the
 * next one.
 */
#include "AdsFixture.h"
#include "ads/sdk/reports/ABTestAdReporter.h"
#include "ads/sdk/reports/AFAdReporter.h"
#include "ads/sdk/reports/ESAdReporter.h"
#include "ads/sdk/reports/FireBaseAdReporter.h"
#include "ads/sdk/reports/FlurryAdReporter.h"
#include "engine/base/Json.h"

namespace Ads {
namespace {

using Engine::Value;

// Writes down what every service is told: "service event fields".
struct AllKits : IESKitReporter, IAFKitReporter, IFlurryKitReporter, IFireBaseKitReporter, IABTestKitReporter {
  void ESReport(const std::string& name, const Value::Object& param) override { Add("es " + name, param); }
  // Common parameters are kept apart from Told, so setting one adds no line to the expected lists.
  void SetESCommonParams(const std::string& key, const Value& value) override { Common.Set(key, value); }
  void AFReport(const std::string& name, const Value::Object& param) override { Add("af " + name, param); }
  void FlurryReport(const std::string& name, const Value::Object& param) override { Add("flurry " + name, param); }
  // Of the whole info only the unit is written down, so no other field is compared for this
  // service.
  void FireBaseReportAdImpression(const QVAdInfo& info) override { Told.push_back("firebase " + info.AdUnitId); }
  void Report(const std::string& name) override { Told.push_back("ab " + name); }
  void Report(const std::string& name, float value) override { Add("ab " + name, value); }

  // The fields become JSON text, so one comparison covers names, values, number formats and the
  // order in which the fields were set.
  void Add(const std::string& event, const Value& fields) { Told.push_back(event + " " + Engine::Json::Write(fields)); }
  std::vector<std::string> Told;
  Value::Object Common;  // what all events of the game carry from now on
};

class ReportsTest : public AdsTest {
 protected:
  ReportsTest() {
    Config.Reporters = {std::make_shared<ESAdReporter>(Kits), std::make_shared<AFAdReporter>(Kits),
                        std::make_shared<FlurryAdReporter>(Kits), std::make_shared<FireBaseAdReporter>(Kits),
                        std::make_shared<ABTestAdReporter>(Kits)};
    // The price is for a thousand impressions: 2.5 / 1000 gives the 0.0025 that the reports below
    // carry as revenue.
    Service.Units["int_1"] = {{.Ecpm = 2.5, .Network = "TikTok"}};
    // The first load is filled at a price below zero, which the reports are expected to give as
    // 0.0. The second load fails with -1009, and the third begins the script anew with the fill.
    Service.Units["rew_1"] = {{.Ecpm = -1, .Network = "Pellory"}, {.ErrorCode = -1009}};
    Start();
    // A result takes one second by default, so two seconds see the first loads through.
    Run(2);
  }

  // What has been told since the last call.
  std::vector<std::string> Told() {
    // Notices wait in the queue of the main thread. Without this step the lines of the latest ones
    // would be missing here and turn up in the next look.
    Settle();
    return std::exchange(Kits->Told, {});
  }

  // The initializer of this member runs before the body of the constructor, where the reporters
  // already need the object.
  std::shared_ptr<AllKits> Kits = std::make_shared<AllKits>();
};

// Two units load side by side, hence the pairs. Each answer has to give base_id_change before
// ad_request_return, because the base id is a common parameter and a return told first would go
// out with the old one.
TEST_F(ReportsTest, ALoadMovesTheTierBeforeItIsReported) {
  std::vector<std::string> names;
  for (const std::string& line : Told()) {
    // Cuts the event name out of a line of this one service. In "es ad_request {...}" the search
    // from 3 finds the blank at 13, which leaves the ten characters of ad_request.
    if (line.starts_with("es ")) names.push_back(line.substr(3, line.find(' ', 3) - 3));
  }
  EXPECT_THAT(names, ElementsAre("ad_initialization", "ad_request", "ad_request", "ad_request_max", "ad_request_max",
                                 "base_id_change", "ad_request_return", "base_id_change", "ad_request_return"));
}

TEST_F(ReportsTest, EachServiceHearsItsPartOfAnInterstitial) {
  // Throws away the lines of the start and of the first loads, so that the next look begins with
  // the show.
  Told();
  QVAdManager::ShowInterstitial("level");
  EXPECT_THAT(Told(), ElementsAre(R"(es ad_chance {"ad_type":"interstitial","source":"level"})",
                                  R"(es ad_willshow {"source":"level","ad_type":"interstitial"})",
                                  R"(af ad_interstitial_willshow_source {})",
                                  R"(flurry WQInterstitial {"willshow":"level","first_login_version":"1.0"})",
                                  R"(ab ad_interstitial_will_show)"));

  // Shared by the didshow, click and hidden lines. The closing brace is left out on purpose: each
  // line adds its own end, such as the currency after a didshow.
  const std::string common =
      R"({"ad_type":"interstitial","ad_unit_id":"int_1","ad_unit_format":"Fullscreen","network_name":"pangle",)"
      R"("source":"level","publisher_revenue":0.0025,"af_id":"player-1")";
  Service.Tell({Kind::Shown, Kind::Paid, Kind::Clicked, Kind::Closed});
  // The didshow lines answer Paid and not Shown, as the rewarded test below gets one from Paid
  // alone. Closed starts the next load before the closed advert is reported, so the new ad_request
  // stands ahead of ad_hidden.
  EXPECT_THAT(
      Told(),
      ElementsAre(R"(flurry WQInterstitial {"network":"1"})", "es ad_didshow " + common + R"(,"currency":"USD"})",
                  R"(af ad_interstitial_didshow_source {"AppVersion":"1.2","NetworkPlacementId":"place",)"
                  R"("NetworkName":"pangle","AdUnitId":"int_1","AdUnitFormat":"Fullscreen","Country":"DE",)"
                  R"("af_revenue":"0.0025","af_currency":"USD","af_customer_user_id":"player-1"})",
                  R"(flurry WQInterstitial {"did_show":"level"})",  //
                  R"(firebase int_1)",                              //
                  R"(ab interstitial_publisher_revenue 0.0025)",    //
                  "es ad_click " + common + "}",                    //
                  R"(flurry WQInterstitial {"click":"level"})",
                  R"(es ad_request {"ad_type":"interstitial","request_source":"ad_hidden","ad_unit_id":"int_1"})",
                  R"(flurry WQInterstitial {"network":"1"})",  //
                  "es ad_hidden " + common + "}",
                  R"(es ad_request_max {"ad_type":"interstitial","ad_unit_id":"int_1",)"
                  R"("ad_unit_format":"Fullscreen","request_source":"ad_hidden"})"));
}

TEST_F(ReportsTest, RewardedAdvertsAreCounted) {
  const auto rewarded = [](const std::string& counts) {
    return R"(es ad_didshow {"ad_type":"reward","ad_unit_id":"rew_1","ad_unit_format":"Rewarded Ad",)"
           R"("network_name":"pellory","source":"coins","publisher_revenue":0.0,"af_id":"player-1",)" +
           counts + R"(,"currency":"USD"})";
  };
  // Shows one advert and gives back the first line that Paid causes. The lines of the wish to show
  // are dropped before it, and front() needs at least one line to be there.
  const auto watch = [&] {
    QVAdManager::ShowRewarded("coins", nullptr);
    Told();
    Service.Tell({Kind::Paid});
    return Told().front();
  };
  // The stored counts are 7 in all and 5 for today. The first show is expected to report 0 and 0,
  // the second 8 and 1: the total goes on from the stored 7, while the count of today starts over.
  Preferences->SetInt("ArtRewardedAdManagerTotalRewardShowCountKey", 7);
  Preferences->SetInt("ArtRewardedAdManagerTodayRewardShowCountKey", 5);
  EXPECT_EQ(watch(), rewarded(R"("total_reward_show_count":0,"today_reward_show_count":0)"));
  // The common parameters already count the show whose own line still says 0.
  EXPECT_EQ(Engine::Json::Write(Kits->Common),
            R"({"interstitial_base_id":1,"reward_base_id":1,"user_reward_count":1,"user_reward_ltv":0.0})");

  // Closing asks for the next advert, which takes the second result of the script and fails one
  // second later.
  Service.Tell({Kind::Closed});
  Settle();
  Run(1);
  EXPECT_EQ(Told().back(), R"(es ad_request_return {"max_code":"-1009","ad_type":"reward","ad_unit_id":"rew_1"})");
  // Long enough for another try, which finds the script back at its filled result.
  Run(3);
  EXPECT_EQ(watch(), rewarded(R"("total_reward_show_count":8,"today_reward_show_count":1)"));
}

TEST_F(ReportsTest, ABannerTellsHowLongTheOneBeforeItWasSeen) {
  Settings().Set("banner_client_refresh_switch", true);
  // 0.1 / 1000 gives 0.0001, expected as a number for the new banner and as text for the one
  // before it.
  Service.Units["ban_1"] = {{.Ecpm = 0.1, .Network = "Vungle"}};
  Start();
  QVAdManager::ShowBanner("level");
  // The next banner is asked for while the first is on the screen, and its answer falls into the
  // sixteenth second. The look in between drops everything older, so front() is that answer.
  Run(15);
  Told();
  Run(1);
  EXPECT_EQ(Told().front(),
            R"(es ad_request_return {"ad_type":"banner","ad_unit_id":"ban_1","ad_unit_format":"Banner",)"
            R"("network_name":"vungle","source":"","publisher_revenue":0.0001,"af_id":"player-1","max_code":"200",)"
            R"("banner_displayed_time":15,"previous_network_name":"Vungle","previous_publisher_revenue":"0.0001"})");
}

TEST_F(ReportsTest, AFrameWaitsForOneWriteAtMost) {
  // Leaves the writes of the start out of the count.
  Preferences->Writes = 0;
  QVAdManager::ShowRewarded("coins", nullptr);
  Service.Tell({Kind::Shown, Kind::Paid});
  Settle();
  EXPECT_EQ(Preferences->GetInt("ArtRewardedAdManagerTodayRewardShowCountKey", 0), 1);
  // However many settings the two notices change, they have to be gathered into one write, or a
  // frame would wait for the disk several times.
  EXPECT_EQ(Preferences->Writes, 1);
}

}  // namespace
}  // namespace Ads
