/*
 * Drives the analytics code through a test fixture and checks what comes out of it. Calls to
 * outside services are read back from a file of JSON lines, while consent, page times and activity
 * totals are asked from their own classes. Much of the tested state is static or stored, so a test
 * first arranges it through registration, deleted settings or a replaced clock. A later launch is
 * played by NewRun or by calling the start function again.
 */
#include <fstream>

#include "RemoteFixture.h"
#include "ScriptedSubmodules.h"
#include "engine/base/Clock.h"
#include "engine/device/NativeDialogs.h"
#include "remote/analytics/ActiveUserLog.h"
#include "remote/analytics/AdTrackingRequester.h"
#include "remote/analytics/AppsFlyerInfo.h"
#include "remote/analytics/AppsFlyerTrackerCallbacks.h"
#include "remote/analytics/CallFile.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "remote/analytics/FirebaseInitializer.h"
#include "remote/analytics/PageDuration.h"
#include "remote/analytics/QVGdpr.h"
#include "remote/analytics/ServerLog.h"

using namespace Remote;
using Engine::Value;
using Texts = std::vector<std::string>;

namespace {

class AnalyticsTest : public RemoteFixture {
 protected:
  AnalyticsTest() : _entry(Folder / "tables") {}

  // The events that an outside service got, "name {parameters}".
  static Texts Events(const std::string& service) {
    // The file is read from its start at each call, so the result holds what the service has been
    // sent so far. Lines with another "call" than "log" are skipped, which keeps set-up calls out
    // of the comparisons.
    Texts events;
    std::ifstream file(CallFile::Path());
    for (std::string line; std::getline(file, line);) {
      const Value call = Engine::Json::Parse(line);
      if (call["service"].AsText() != service || call["call"].AsText() != "log") continue;
      events.push_back(call["name"].AsText() + " " + Engine::Json::Write(call["param"]));
    }
    return events;
  }

  void SetCountries(const std::string& settings, const std::string& sim) {
    Engine::DeviceProfile profile;
    profile.SettingsCountry = settings;
    profile.SimCountry = sim;
    Engine::DeviceProfile::SetCurrent(profile);
  }

  ScriptedEntry _entry;
};

struct Coins : IEsCommonFieldsProvider {
  explicit Coins(int count) : Count(count) {}
  // "coins" is also a parameter of the tested event, so the test can tell which of the two values
  // is kept.
  Value::Object EsCommonFields() override { return {{"coins", Count}, {"ua_media", "mine"}}; }
  int Count;
};

struct Dialogs : Engine::NativeDialogs {
  Dialogs() { SetCurrent(this); }
  // The action is kept instead of run, so the test decides when the player presses the button.
  void Show(const Engine::NativeDialog& dialog, Engine::Action pressed) override {
    Shown.push_back(dialog.Message);
    Pressed = std::move(pressed);
  }
  Texts Shown;
  Engine::Action Pressed;
};

}  // namespace

TEST_F(AnalyticsTest, EventsGoWhereTheirBitsSay) {
  const Value::Object param{{"a", 1}, {"value", "2.5"}, {"names", Value::List{"x", "y"}}, {"none", nullptr}};
  // Log takes a copy here because it may write into the object it gets, as the next test shows,
  // and param is used again below.
  ServerLog::Log(Platform::Flurry, "first", Value::Object(param));
  // Logged before InitFirebase, this event is absent from the expected "typed analytics" list,
  // which holds "second" alone.
  ServerLog::Log(Platform::Firebase, "too early", {});
  FirebaseInitializer::InitFirebase();
  // Start-up ends some steps later; an instance ID that is no longer empty marks that point.
  ASSERT_TRUE(StepUntil([] { return !FirebaseInitializer::GetAppInstanceID().empty(); }));
  ServerLog::Log(Platform::AF | Platform::Firebase, "second", Value::Object(param));
  // Lists are joined with commas and null becomes an empty text. The text "2.5" stays a text here
  // and for "attribution", but reaches "typed analytics" as the number 2.5.
  EXPECT_EQ(Events("analytics"), Texts{R"(first {"event_count":"1","a":"1","value":"2.5","names":"x,y","none":""})"});
  EXPECT_EQ(Events("attribution"), Texts{R"(second {"a":"1","value":"2.5","names":"x,y","none":""})"});
  EXPECT_EQ(Events("typed analytics"), Texts{R"(second {"a":"1","value":2.5,"names":"x,y","none":""})"});
}

TEST_F(AnalyticsTest, TheCollectionServersFieldsReachTheOthersToo) {
  // Two providers offer "coins" as 5 and 6, and the event brings 1. The expected 5 shows that the
  // first provider beats both the second one and the event.
  EsAppCommonFields::RegisterProvider(std::make_shared<Coins>(5));
  EsAppCommonFields::RegisterProvider(std::make_shared<Coins>(6));
  Value::Object param{{"coins", 1}};
  // param is passed itself, not as a copy, so the fields added for the ES bit can be read from it
  // afterwards.
  ServerLog::Log(Platform::ES | Platform::AF, "event", param);
  const std::string completed =
      R"({"coins":5,"ab_case_id_list":["none"],"ua_media":"mine","ua_campaign":"af_initializing","ua_adset":"af_initializing"})";
  EXPECT_EQ(Engine::Json::Write(param), completed);
  EXPECT_EQ(Events("attribution").size(), 1u);
}

TEST_F(AnalyticsTest, TheConversionRecordWaitsForThePlayersData) {
  AppsFlyerTrackerCallbacks callbacks;
  // An empty media source is stored as "organic", whereas a null adset becomes an empty text.
  callbacks.OnConversionDataSuccess(R"({"media_source":"","campaign":"spring","adset":null})");
  EXPECT_EQ(AppsFlyerInfo::media_source + "|" + AppsFlyerInfo::campaign + "|" + AppsFlyerInfo::adset,
            "organic|spring|");
  Texts updates;
  // The data arrived before this listener, so registering it delivers "spring" at once. The second
  // arrival then delivers "summer".
  callbacks.SetUserGroupUpdate(
      [&](const std::string& campaign, int days) { updates.push_back(campaign + std::to_string(days)); });
  callbacks.OnConversionDataSuccess(R"({"media_source":"shop","campaign":"summer"})");
  const std::string day = std::to_string(Foundation::QVFAppInfo::GetLoginDaysAbsolute());  // 2 in some places' mornings
  EXPECT_EQ(updates, (Texts{"spring" + day, "summer" + day}));
  // Putting the static fields back to their default imitates a new process. LastCampaign must
  // still know "summer", so it can't depend on these fields.
  AppsFlyerInfo::media_source = AppsFlyerInfo::campaign = AppsFlyerInfo::adset = AppsFlyerInfo::kDefaultAfString;
  EXPECT_EQ(AppsFlyerInfo::LastCampaign(), "summer") << "at the next start, until the service answers";
}

TEST_F(AnalyticsTest, ConsentIsAskedForOnceWhereItIsNeeded) {
  struct Case {
    const char* Settings;
    const char* Sim;
    bool IsAsked;
  };
  // Either country is enough: "US" with a French SIM is asked. Lower case counts too, as "de"
  // shows, and two unknown countries lead to no question.
  for (const Case& test :
       {Case{"de", "", true}, {"US", "FR", true}, {"CH", "US", false}, {"BR", "", true}, {"", "", false}}) {
    SCOPED_TRACE(test.Settings);
    // Removes the answer stored by the case before; otherwise that answer would suppress the
    // dialog.
    Engine::StoredSettings::DeleteAll();
    SetCountries(test.Settings, test.Sim);
    Dialogs dialogs;
    int accepted = 0;
    const auto launch = [&] { QVGdpr::Init("policy", "terms", [&](bool) { ++accepted; }); };
    launch();
    EXPECT_EQ(dialogs.Shown.size(), test.IsAsked ? 1u : 0u);
    EXPECT_EQ(QVGdpr::IsGranted(), !test.IsAsked);
    if (test.IsAsked) {
      EXPECT_EQ(accepted, 0);
      EXPECT_NE(dialogs.Shown[0].find("<a href=\"terms\">"), std::string::npos);
      Texts changes;
      const QVGdpr::GdprStateListener listener = [&](GdprState before, GdprState now) {
        changes.push_back(std::to_string(static_cast<int>(before)) + std::to_string(static_cast<int>(now)));
      };
      // Added only after Init, so the list holds just the change made by the button: "20" is state
      // 2 followed by state 0.
      QVGdpr::AddListener(listener);
      dialogs.Pressed();
      // The listener writes into the local list changes, so it must be gone before this block
      // ends.
      QVGdpr::RemoveListener(listener);
      EXPECT_EQ(changes, Texts{"20"});
    }
    EXPECT_EQ(accepted, 1);
    launch();
    // The second launch calls back at once from the stored answer, and the number of dialogs stays
    // as it was.
    EXPECT_EQ(accepted, 2);
    EXPECT_EQ(dialogs.Shown.size(), test.IsAsked ? 1u : 0u);
  }
}

TEST_F(AnalyticsTest, TrackingIsAnsweredAtOnce) {
  int answers = 0;
  AdTrackingRequester::RequestWhenNeededWithOpportunity(AdTrackingRequesterRequestOpportunity::ColdStart,
                                                        [&] { ++answers; });
  // Both callbacks have run without a single frame step, yet the event and the experiment action
  // below are expected once, not twice.
  AdTrackingRequester::MakeRequest([&] { ++answers; });
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(AdTrackingRequester::GetAttAlertStatus(), "");
  EXPECT_EQ(Events("analytics"), Texts{R"(ios_att_choose {"event_count":"1","type":"not_allowed_track"})"});
  EXPECT_EQ(_entry.Ab.Actions, Texts{"system_att_show=1"});
}

TEST_F(AnalyticsTest, PagesAreMeasuredAcrossLaunches) {
  const auto run = [](PageDuration& page, double seconds) {
    page.Start();
    Engine::FrameLoop::Instance().StepFor(seconds, 1);
    // The second Stop has no running measurement to end and must add nothing: the total below is 5
    // + 3 = 8.
    page.Stop();
    page.Stop();
  };
  PageDuration first("level");
  run(first, 5);
  NewRun();
  // A new object with the same name finds the 5 seconds of the earlier run, while its own duration
  // starts from zero.
  PageDuration second("level");
  run(second, 3);
  EXPECT_FLOAT_EQ(second.DurationSeconds(), 3);
  EXPECT_FLOAT_EQ(second.TotalDurationSeconds(), 8);
}

TEST_F(AnalyticsTest, AWeekOfPlayEndsEverySeventhDay) {
  struct Case {
    int Day, LastDay;
    bool EndsWeek;
  };
  // Day 14 is a multiple of seven, and going from day 3 to day 10 passes day 7. From 9 to 10 no
  // such day is passed, and day 0 ends nothing.
  for (const Case& test : {Case{14, 13, true}, {10, 3, true}, {10, 9, false}, {0, 0, false}}) {
    SCOPED_TRACE(test.Day);
    Foundation::QVPreferences::DeleteAll();
    Foundation::QVFAppInfo::Reset();
    // Init has to run under this clock, which makes day 20000 the first day; only then does the
    // clock move on by test.Day. The products exceed 32 bits, hence int64_t.
    const Engine::SetClock installed(int64_t{20000} * 86'400'000);
    Engine::Clock::SetCurrent(&installed);
    Foundation::QVFAppInfo::Init();
    const Engine::SetClock now(installed.Milliseconds + test.Day * int64_t{86'400'000});
    Engine::Clock::SetCurrent(&now);
    ActiveUserLog::SaveLastLoginDay(test.LastDay);
    ActiveUserLog::UpdateData(30);
    // The 30 went into all three totals. Clearing empties the daily one, empties the weekly one
    // only at a week's end, and leaves the third.
    ActiveUserLog::ClearData();
    EXPECT_EQ(ActiveUserLog::GetWCumulativeime(), test.EndsWeek ? 0 : 30);
    EXPECT_EQ(ActiveUserLog::GetDCumulativeime(), 0);
    EXPECT_EQ(ActiveUserLog::GetLCumulativeime(), 30);
    // Clock was given the addresses of two locals of this loop body, so it must let go of them
    // before they disappear.
    Engine::Clock::SetCurrent(nullptr);
  }
}
