/*
 * Plays one fixed series of adverts and compares, line by line, what each reporting service was
 * told about it. The test first lets the start of the game settle and notes how much each server
 * has heard, so that only later reports are compared. Reports to the outside services are read
 * from a file of calls, which is removed at the same point. The helpers bring these different
 * forms down to plain text, one line for each event, in the order of arrival.
 */
#include <chrono>
#include <fstream>
#include <thread>

#include "ads/AdGame.h"
#include "app/adverts/SimulatedAdverts.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/analytics/CallFile.h"

namespace {

using App::IAdverts;
using Engine::Value;
using Fields = std::vector<const char*>;

class AdReportsTest : public AdGame {
 protected:
  // Those that are told apart by what they are called, each with its values of these fields.
  static std::string Lines(const std::vector<Value>& events, const char* name, const Fields& fields) {
    std::string text;
    for (const Value& event : events) {
      const std::string& action = event[name].AsText();
      // A find that gives 0 means that the name begins with the text. Other events of the game are
      // passed over, so they can come in between without disturbing the comparison.
      if (action.find("ad_") != 0 && action.find("AD_") != 0 && action.find("WQ") != 0 && action != "request_summary" &&
          !action.ends_with("_publisher_revenue")) {
        continue;
      }
      text += action;
      for (const char* field : fields) {
        // A field that is missing or empty leaves no gap in the line. The text therefore does not
        // tell which field a value came from, only the order of the fields.
        const std::string value = event[field].ToText();
        if (event.Has(field) && !value.empty()) text += " " + value;
      }
      text += "\n";
    }
    return text;
  }

  // Joins the lists of several requests into one, so that it does not matter how many events a
  // sender packs into a request.
  static std::vector<Value> Parts(const std::vector<Value>& requests, const char* list) {
    std::vector<Value> parts;
    for (const Value& request : requests) {
      for (const Value& part : request[list].AsList()) parts.push_back(part);
    }
    return parts;
  }

  // Of the outside service, as one object each: name and parameters.
  static std::vector<Value> Calls(const std::string& service) {
    std::vector<Value> calls;
    // Without a file the loop does not run, and the result is empty.
    std::ifstream file(Remote::CallFile::Path());
    for (std::string line; std::getline(file, line);) {
      const Value call = Engine::Json::Parse(line);
      if (call["service"].AsText() != service || call["call"].AsText() != "log") continue;
      Value event = call["param"];
      // The name stands beside the parameters in the file. It is put among them so that Lines can
      // find it like any other field.
      event.Set("event", call["name"]);
      calls.push_back(event);
    }
    return calls;
  }

  // Until the servers have everything, also on a busy machine.
  static void AwaitSilence() {
    size_t before = 0;
    // Ends after six rounds of 400 milliseconds if nothing is ever told. A change sets the count
    // to 0 and the loop makes it 1, so five more quiet rounds, 2 seconds, have to follow the last
    // change.
    for (int silent = 0; silent < 6; ++silent) {
      std::this_thread::sleep_for(std::chrono::milliseconds(400));
      const size_t now =
          Told("/es").size() + Told("/event_info").size() + Told("/device_info").size() + Told("/ab/action").size();
      if (now != before) silent = 0;
      before = now;
    }
  }
};

TEST_F(AdReportsTest, EveryServiceHearsItsPartInOrder) {
  Foundation::QVPreferences::SetInt("QvAbTestPrefIsTestUser", 1);
  auto& service = dynamic_cast<App::SimulatedAdverts&>(Engine::AdMediation::Current());
  // The two entries of rew_1 take turns: after a watched advert the next load fails, and the one
  // after it succeeds. That is why each reward is followed by a 204 and a request_fail in the
  // lists below.
  service.SetScripts(Engine::Json::Parse(R"({
    "ban_1": [{"Network": "Google AdMob", "Revenue": 0.001}],
    "int_1": [{"Network": "AppLovin", "Revenue": 0.02, "Length": 4}],
    "rew_1": [{"Network": "Pangle", "Revenue": 0.03, "Length": 8}, {"Error": 204}]})"));
  BeAt(40);
  Run(100);  // the watches find that there is nothing, and load
  AwaitSilence();
  // The servers keep what they were told from the start. These counts mark where the test's own
  // part begins, so they are taken only after the silence.
  const size_t events = Told("/es").size();
  const size_t records = Told("/event_info").size();
  const size_t devices = Told("/device_info").size();
  const size_t actions = Told("/ab/action").size();
  // Copies what came after the first seen records. This needs a count taken earlier from the same
  // path, which cannot be beyond the end.
  const auto since = [](const std::string& path, size_t seen) {
    const auto all = Told(path);
    return std::vector<Value>(all.begin() + static_cast<ptrdiff_t>(seen), all.end());
  };
  std::filesystem::remove(Remote::CallFile::Path());

  IAdverts::Current().HideBanner();  // the next one is new
  IAdverts::Current().ShowInterstitial("interstitial_level_pass");
  // The tap on the page is what gives the click in the reports. The advert has a length of 4, so
  // it is over after the 5 seconds.
  EXPECT_EQ(Play("wait 1\ntap Page/Praise\nwait 4\nexpect no Advert\nwait 2"), "");
  int paid = 0;
  const auto offer = [&] { IAdverts::Current().ShowReward("reward_buy_life", [&] { ++paid; }); };
  offer();
  // The advert is over after 8 seconds. The last 4 seconds leave time for the failed load and its
  // repetition, without which the second offer would find no advert.
  EXPECT_EQ(Play("wait 9\nexpect no Advert\nwait 4"), "");
  offer();
  // Closed after one second, so paid stays at 1, although the advert is still reported as shown
  // and hidden.
  EXPECT_EQ(Play("wait 1\ntap Advert/Close\nwait 4"), "");
  EXPECT_EQ(paid, 1);
  // The banner was hidden until now. The 31 seconds are enough for it to come twice, as the last
  // lines of the lists show.
  OpenLevel(40);
  Run(31);
  AwaitSilence();

  const Fields fields{"ad_type",  "source",       "request_source",    "ad_unit_id",
                      "max_code", "network_name", "publisher_revenue", "today_reward_show_count",
                      "currency"};
  // The number after the revenue of a reward is today_reward_show_count, which goes up between
  // ad_didshow and ad_hidden: 0 and then 1 for the first offer, 1 and then 2 for the second. The
  // early close counts too. The currency is only in ad_didshow.
  EXPECT_EQ(Lines(Parts(since("/es", events), "events"), "action", fields),
            R"(ad_chance interstitial interstitial_level_pass
ad_willshow interstitial interstitial_level_pass
ad_didshow interstitial interstitial_level_pass int_1 applovin 0.02 USD
ad_click interstitial interstitial_level_pass int_1 applovin 0.02
ad_request interstitial ad_hidden int_1
ad_hidden interstitial interstitial_level_pass int_1 applovin 0.02
ad_request_max interstitial ad_hidden int_1
ad_request_return interstitial int_1 200 applovin 0.02
ad_chance reward reward_buy_life
ad_willshow reward reward_buy_life
ad_didshow reward reward_buy_life rew_1 pangle 0.03 0 USD
ad_request reward ad_hidden rew_1
ad_hidden reward reward_buy_life rew_1 pangle 0.03 1
ad_request_max reward ad_hidden rew_1
ad_request_return reward rew_1 204
ad_request reward request_fail rew_1
ad_request_max reward request_fail rew_1
ad_request_return reward rew_1 200 pangle 0.03 1
ad_chance reward reward_buy_life
ad_willshow reward reward_buy_life
ad_didshow reward reward_buy_life rew_1 pangle 0.03 1 USD
ad_request reward ad_hidden rew_1
ad_hidden reward reward_buy_life rew_1 pangle 0.03 2
ad_request_max reward ad_hidden rew_1
ad_request_return reward rew_1 204
ad_request reward request_fail rew_1
ad_request_max reward request_fail rew_1
ad_request_return reward rew_1 200 pangle 0.03 2
ad_request_max banner ban_1
ad_request_return banner banner ban_1 200 admob 0.001
ad_didshow banner banner ban_1 admob 0.001 USD
ad_request_max banner ban_1
ad_request_return banner banner ban_1 200 admob 0.001
ad_didshow banner banner ban_1 admob 0.001 USD
)");
  // Lines reads only the top level of an event, so the entries of event_meta and the load_result
  // of the first request are lifted there.
  std::vector<Value> told;
  for (Value event : since("/event_info", records)) {
    for (const auto& [key, value] : event["event_meta"].AsObject()) event.Set(key, value);
    event.Set("result", event["request_list"][0]["load_result"]);
    told.push_back(event);
  }
  // Here the revenue is given for a thousand adverts: 0.02 becomes 20, 0.03 becomes 30 and 0.001
  // becomes 1. The value true or false of ad_reward tells the advert watched to its end from the
  // one closed early.
  EXPECT_EQ(Lines(told, "event_name", {"placement_tagid", "vendor", "ecpm", "ad_chance_name", "result", "ad_finish"}),
            R"(ad_chance 0 interstitial_level_pass
ad_impression int_1 applovin 20 interstitial_level_pass
ad_click int_1 applovin 20 interstitial_level_pass
ad_return int_1 applovin 20 interstitial_level_pass
request_summary int_1 20 match
ad_chance 0 reward_buy_life
ad_impression rew_1 pangle 30 reward_buy_life
ad_reward rew_1 pangle 30 reward_buy_life true
request_summary 0 error
request_summary rew_1 30 match
ad_chance 0 reward_buy_life
ad_impression rew_1 pangle 30 reward_buy_life
ad_reward rew_1 pangle 30 reward_buy_life false
request_summary 0 error
request_summary rew_1 30 match
request_summary ban_1 1 match
ad_impression ban_1 admob 1 banner
request_summary ban_1 1 match
ad_impression ban_1 admob 1 banner
)");
  // One interstitial and two rewards make three pages with two reports each. The banner adds none.
  EXPECT_EQ(since("/device_info", devices).size(), 6u);  // each page takes the focus and gives it back
  EXPECT_EQ(Lines(Calls("attribution"), "event", {"AdUnitId", "NetworkName", "af_revenue"}),
            R"(ad_interstitial_willshow_source
ad_interstitial_didshow_source int_1 applovin 0.02
ad_reward_willshow_source
ad_reward_didshow_source rew_1 pangle 0.03
ad_reward_willshow_source
ad_reward_didshow_source rew_1 pangle 0.03
ad_banner_didshow_source ban_1 admob 0.001
ad_banner_didshow_source ban_1 admob 0.001
)");
  // The events share their names and differ only in their parameters, so it is the order and the
  // values that tell them apart.
  EXPECT_EQ(Lines(Calls("analytics"), "event", {"willshow", "will_show", "network", "click", "did_show"}),
            R"(WQInterstitial interstitial_level_pass
WQInterstitial 1
WQInterstitial interstitial_level_pass
WQInterstitial interstitial_level_pass
WQInterstitial 1
AD_Reward reward_buy_life
AD_Reward reward_buy_life
AD_Reward reward_buy_life
AD_Reward reward_buy_life
AD_Banner banner
AD_Banner banner
)");
  // One line for each advert shown, with the revenue of that single advert and not for a thousand.
  EXPECT_EQ(Lines(Calls("typed analytics"), "event", {"ad_unit_name", "ad_source", "ad_format", "value"}),
            R"(ad_impression int_1 applovin Fullscreen 0.02
ad_impression rew_1 pangle Rewarded Ad 0.03
ad_impression rew_1 pangle Rewarded Ad 0.03
ad_impression ban_1 admob Banner 0.001
ad_impression ban_1 admob Banner 0.001
)");
  // The names with publisher_revenue pass through the filter of Lines by their ending. The banner
  // has no line for will_show, only one for each revenue.
  EXPECT_EQ(Lines(Parts(since("/ab/action", actions), "Actions"), "ActionName", {"ActionValue"}),
            R"(ad_interstitial_will_show 1
interstitial_publisher_revenue 0.02
ad_reward_will_show 1
reward_publisher_revenue 0.03
ad_reward_will_show 1
reward_publisher_revenue 0.03
banner_publisher_revenue 0.001
banner_publisher_revenue 0.001
)");
}

}  // namespace
