/*
 * Checks when a player is given other ad units, either for too many clicks or on the word of a
 * risk service. A local server plays that service in real time, while the clock of the SDK moves
 * only by hand. Banner is the probe used throughout: the unit it finds tells how the player is
 * treated at that moment.
 */
#include <chrono>
#include <thread>

#include "AdsFixture.h"
#include "support/HttpServer.h"

namespace Ads {
namespace {

// Players whose clicks harm the advertisers get other ad units.
class ProtectionTest : public AdsTest {
 protected:
  static constexpr int64_t Day = 86'400'000;

  // No reward unit is set for the two kinds, so a player treated this way loads only an
  // interstitial at the start.
  ProtectionTest() {
    for (const char* kind : {"garbage", "malicious"}) {
      Settings().Set("ad_banner_id_" + std::string(kind), "ban_" + std::string(kind));
      Settings().Set("ad_interstitial_id_" + std::string(kind), "int_" + std::string(kind));
    }
    Config.RiskServiceAddress = Server.Address();
  }

  // The banner that a player gets now.
  std::string Banner() {
    // HideBanner makes a banner if there is none, so the old one is destroyed first and the record
    // of that is dropped. What is left begins with the new unit. The banner that was there is
    // lost, and a test that needs one in view has to show it again.
    Service.Banners.clear();
    QVAdManager::DestroyBanner();
    Service.Banners.clear();
    QVAdManager::HideBanner();
    return Service.Banners.empty() ? "" : Service.Banners.front();
  }

  // The pause lies between the clicks, so 10 clicks with 34 seconds span 9 times 34. The first
  // click comes at the time where the clock stands.
  void Click(int count, int secondsBetween, const std::string& network = "Vungle") {
    for (int i = 0; i < count; ++i) {
      if (i > 0) Clock.Milliseconds += secondsBetween * 1000;
      Engine::AdEvent click;
      click.Is = Kind::Clicked;
      click.UnitId = "ban_1";
      click.Network = network;
      Service.Happened(click);
      Settle();
    }
  }

  // Frames of no time, until the server has been asked and its answer has come.
  void WaitFor(const std::string& path) {
    // Gives up after 5000 rounds, so the caller has to check that the request came.
    for (int i = 0; i < 5000 && Server.Requests(path).empty(); ++i) Wait();
    for (int i = 0; i < 50; ++i) Wait();
  }
  void Wait() {
    Settle();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }

  TestSupport::HttpServer Server;
};

TEST_F(ProtectionTest, TenClicksWithinFiveMinutesBanForThreeDays) {
  Start();
  Click(10, 34);  // 306 seconds
  // These ten span only 270 seconds and still bring no ban, so clicks on this network are not
  // counted.
  Click(10, 30, "AppLovin");
  EXPECT_EQ(Banner(), "create ban_1");

  QVAdManager::ShowBanner("level");
  Service.Banners.clear();
  // Nine are enough, because the last click of the first series is only 278 seconds old when the
  // ninth comes. Together they are ten within 300 seconds.
  Click(9, 1);
  EXPECT_THAT(Service.Banners, ElementsAre("destroy ban_1"));
  EXPECT_EQ(Banner(), "create ban_malicious");
  WaitFor("/rc/banned");
  ASSERT_EQ(Server.Requests("/rc/banned").size(), 1u);
  EXPECT_EQ(Server.Requests("/rc/banned")[0].Query,
            "bundle=game.tiles&uuid=player-1&ts=" + std::to_string(Clock.Milliseconds));

  // One millisecond before the end of the ban. When that has passed too, the old units come back
  // only with the next Start.
  Clock.Milliseconds += 3 * Day - 1;
  Start();
  EXPECT_THAT(Loads, ElementsAre("0 int_malicious session_start"));
  EXPECT_EQ(Banner(), "create ban_malicious");
  Clock.Milliseconds += 1;
  EXPECT_EQ(Banner(), "create ban_malicious") << "without a new start";
  Start();
  EXPECT_EQ(Banner(), "create ban_1");
}

TEST_F(ProtectionTest, APlayerWithOtherUnitsHasAdvertsAtOnce) {
  Settings().Set("ad_reward_id_malicious", "rew_malicious");
  Service.Units["rew_1"] = Service.Units["rew_malicious"] = {{}};
  Start();
  Run(5);
  Click(10, 1);
  // Far less than the 90 seconds of the watch over an empty pool, so the new unit must be loaded
  // as soon as the ban comes.
  Run(5);
  EXPECT_TRUE(QVAdManager::IsReady(AdType::Reward));
}

TEST_F(ProtectionTest, ABanUnderAClockThatWasAheadLastsNoLonger) {
  Clock.Milliseconds += 30 * Day;
  Start();
  Click(10, 1);
  EXPECT_EQ(Banner(), "create ban_malicious");
  // By the corrected clock the ban would last 33 days. It has to end three days after the Start
  // that follows.
  Clock.Milliseconds -= 30 * Day;
  Start();
  EXPECT_EQ(Banner(), "create ban_malicious");
  Clock.Milliseconds += 3 * Day;
  Start();
  EXPECT_EQ(Banner(), "create ban_1");
}

TEST_F(ProtectionTest, TheRiskServiceIsBelievedWhenItSpeaksClearly) {
  struct Case {
    TestSupport::HttpAnswer Answer;
    const char* Banner;
  };
  // The order matters, since each case begins with what the one before has left. The five unclear
  // answers after "2" keep garbage. If the two with state 0 were believed, the banner would be
  // ban_1. The 7 is readable but names neither kind, so it ends the special treatment.
  const Case cases[] = {{{.Body = R"({"state": 1})"}, "create ban_malicious"},
                        {{.Body = R"({"state": "2"})"}, "create ban_garbage"},
                        {{.Body = R"({"state": "bad"})"}, "create ban_garbage"},
                        {{.Body = R"([1])"}, "create ban_garbage"},
                        {{.Body = "<html>"}, "create ban_garbage"},
                        {{.Status = 500, .Body = R"({"state": 0})"}, "create ban_garbage"},
                        {{.Body = R"({"state": 0})", .BreakAfter = 5}, "create ban_garbage"},
                        {{.Body = R"({"state": 7})"}, "create ban_1"}};
  // The server keeps the requests of earlier cases, so each case waits for one more than this
  // number.
  size_t asked = 0;
  for (const Case& each : cases) {
    Server.Answer("/rc/state", each.Answer);
    Start();
    while (Server.Requests("/rc/state").size() <= asked) Wait();
    ++asked;
    for (int i = 0; i < 50; ++i) Wait();
    EXPECT_EQ(Banner(), each.Banner) << each.Answer.Body;
  }
  EXPECT_EQ(Server.Requests("/rc/state")[0].Query, "bundle=game.tiles&uuid=player-1");
}

}  // namespace
}  // namespace Ads
