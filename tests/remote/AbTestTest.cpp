/*
 * Plays launches of the game against a scripted server and checks which test combinations the
 * client takes over, remembers and reports. A test sets the answer with Assign or Answer, calls
 * Launch, and then reads the overrides, the state of Client() or the requests that reached the
 * server. What one launch stores decides what the next one does, so the order of launches matters.
 * The last test covers the rounding of a reported time and needs none of this.
 */
#include <future>

#include "RemoteFixture.h"
#include "engine/device/AppEvents.h"
#include "foundation/data/Crypto.h"
#include "remote/abtest/AbAudienceHelper.h"
#include "remote/abtest/AbRequestHelper.h"
#include "remote/abtest/AbTestUtils.h"
#include "remote/config/AuspexRequestEvent.h"
#include "remote/records/MockConfigProvider.h"

using namespace Remote;
using Engine::Value;
using Foundation::QVPreferences;
using Status = SubmoduleInitStatus;
using Names = std::vector<std::string>;

namespace {

class AbTestTest : public RemoteFixture {
 protected:
  AbTestTest() {
    // f3 has no combination, so it must not appear in what the client asks for.
    Write("package/resources/ABTest/ABTestConfig.json",
          R"({"AbtestCode":3,"AbconfigId":"local","Features":[{"FeatureId":"f1","CombId":"base_f1","FeatureName":"one"},
              {"FeatureId":"f2","CombId":"base_f2"},{"FeatureId":"f3","CombId":""}]})");
    for (const char* path : {"/ab/action", "/es"}) Server.Answer(path, TestSupport::HttpAnswer{});
  }

  // One combination for each feature; a value gives it a parameter with an override.
  void Assign(const std::vector<std::array<std::string, 3>>& features) {
    // Builds the answer of the server. Of the parameters x_rows alone may become an override; the
    // others, with another name, another type or null in place of their data, have to be passed
    // over without harm.
    Value::List list;
    for (const auto& [feature, combination, value] : features) {
      Value::Object supports;
      if (!value.empty()) {
        supports.Set("x_rows", Value::Object{{"type", "string"}, {"values", Value::List{value}}});
        supports.Set("colour", Value::Object{{"type", "string"}, {"values", Value::List{"red"}}});
        supports.Set("x_count", Value::Object{{"type", "int"}, {"values", Value::List{3}}});
        supports.Set("size", Value());
        supports.Set("x_size", Value::Object{{"type", Value()}, {"values", Value()}});
      }
      list.push_back(Value::Object{{"FeatureId", feature}, {"CombId", combination}, {"Supports", supports}});
    }
    Answer(Value::Object{
        {"meta", Value::Object{{"code", 200}}},
        {"data", Value::Object{{"Blob", Value::Object{{"ServerTimestamp", int64_t{1}}}}, {"Features", list}}}});
  }
  void Answer(const Value& answer) {
    Server.Answer("/ab/config", TestSupport::HttpAnswer{.Body = Engine::Json::Write(answer)});
  }

  // Told to the client as two flags; Usual sets neither.
  enum class Kind { FirstInstall, Upgrade, Usual };

  // A launch up to the moment at which the rows are changed; gives the overrides and takes them over.
  Names Launch(Kind kind, bool isApplied = true) {
    NewRun();
    DMLoopThread::Instance().Init(std::make_shared<MockConfigProvider>());
    std::optional<Status> status;
    Client().Init(kind == Kind::FirstInstall, kind == Kind::Upgrade, false,
                  [&](Status reported) { status = reported; });
    StepUntil([&] { return status.has_value(); });
    _status = status.value_or(Status::Unknown);
    std::vector<AbRecordInfo> records;
    const bool hasRecords = Client().GetAbConfig(records);
    Client().SaveUpdateData(hasRecords && isApplied && _status >= Status::SuccessNotUpdate);
    Names texts;
    for (const AbRecordInfo& record : records) texts.push_back(record.CombId + ":" + record.Record);
    return texts;
  }

  static QVABTestManager& Client() { return QVABTestManager::Instance(); }
  size_t Requests() const { return Server.Requests("/ab/config").size(); }

  // The JSON text of a signed form; empty when the signature is wrong.
  static Value Object(const std::string& form) {
    const size_t begin = form.find("object=") + 7;
    const size_t end = form.rfind("&title=");
    const std::string json = form.substr(begin, end - begin);
    const bool isSigned =
        form.substr(end) == "&title=" + Foundation::Crypto::HmacSha256(json, AbSecret) + "&title_index=6";
    return isSigned ? Engine::Json::Parse(json) : Value();
  }

  // What test users did, in the order of sending: "App.main_app_open".
  Names Actions() const {
    Names actions;
    for (const auto& request : Server.Requests("/ab/action")) {
      const Value batch = Object(request.Body);
      for (const Value& action : batch["Actions"].AsList()) {
        actions.push_back(action["ActionType"].AsText() + "." + action["ActionName"].AsText());
      }
    }
    return actions;
  }

  Status _status = Status::Unknown;
};

}  // namespace

TEST_F(AbTestTest, AsksForTheShippedFeaturesWithASignedForm) {
  Assign({});
  Launch(Kind::FirstInstall);
  const Value asked = Object(Server.Requests("/ab/config").at(0).Body);
  EXPECT_EQ(Engine::Json::Write(asked["AbtestData"]), R"({"f1":"base_f1","f2":"base_f2"})");
  EXPECT_EQ(asked["AbtestProperty"]["AbtestCode"].AsInt(), 3);
  EXPECT_EQ(asked["AppProperty"]["AppVersion"].AsText(), "1.0.0");
  EXPECT_EQ(asked["DeviceProperty"]["DeviceLand"].AsInt(), 407);
  // A value that is not known is left out rather than sent empty.
  EXPECT_FALSE(asked["DeviceProperty"].Has("DialCountry"));
  EXPECT_EQ(asked["Armour"]["device_hardware"].AsText(), "high");
  EXPECT_EQ(asked["UserProperty"]["UserSegment"].AsInt(), AbTestUtils::GetUserSegment());
}

TEST_F(AbTestTest, AFirstInstallWithCombinationsMakesATestUser) {
  // f2 gets its shipped combination without parameters, so it gives no override, yet it is
  // reported as a test below.
  Assign({{"f1", "comb_1", "rows"}, {"f2", "base_f2", ""}});
  EXPECT_EQ(Launch(Kind::FirstInstall), Names{"comb_1:rows"});
  EXPECT_TRUE(Client().IsTestUser());
  EXPECT_EQ(Client().GetAbAppliedCombList(), Names{"comb_1"});
  Client().ApxInitFinished();
  // Sending goes on over several frames. Two for the app and one for each of the two features make
  // four.
  StepUntil([&] { return Actions().size() == 4; });
  EXPECT_EQ(Actions(), (Names{"App.active", "App.main_app_open", "Feature.test", "Feature.test"}));

  EXPECT_EQ(Launch(Kind::Usual), Names{"comb_1:rows"});
  Client().ApxInitFinished();  // on the same day
  // The second launch takes its override from what was stored, without asking the server again.
  EXPECT_EQ(Requests(), 1u);
}

TEST_F(AbTestTest, ASessionsEndIsToldBeforeTheNextBegins) {
  Assign({{"f1", "comb_1", "rows"}});
  Launch(Kind::FirstInstall);
  Client().ApxInitFinished();
  ASSERT_TRUE(StepUntil([&] { return Actions().size() == 3; }));
  auto& app = Engine::AppEvents::Instance();
  auto& sessions = *Foundation::QVFSessionMgr::Instance();
  std::promise<void> ended;
  sessions.AddSessionEndListener([&](int64_t) { ended.set_value(); });
  // With no delay, the session ends as soon as the app is hidden.
  sessions.SetTimeFromBackToBackgroundToSessionEnd(0);
  app.SetVisible(false);
  // The end is noticed while no frame runs, so its report can still be waiting when the app
  // returns. It must go out ahead of the new opening.
  ended.get_future().wait();  // no frames meanwhile
  app.SetVisible(true);
  StepUntil([&] { return Actions().size() == 5; });
  const Names actions = Actions();
  EXPECT_EQ(Names(actions.begin() + 3, actions.end()), (Names{"App.main_app_close", "App.main_app_open"}));

  sessions.SetTimeFromBackToBackgroundToSessionEnd(10'000);
  app.Quit();
  app.Restart();
  // Quitting and starting again keeps the count at the five actions told so far.
  EXPECT_EQ(QVPreferences::GetInt("QvAbTestPrefActionCount"), 5);
}

TEST_F(AbTestTest, AServerTimeThatCannotBeIsIgnored) {
  const int64_t offset = AbTestUtils::GetServerOffset();
  // An offset worked out from the smallest 64-bit number would overflow, so the old offset has to
  // stay.
  Answer(Value::Object{{"meta", Value::Object{{"code", 200}}},
                       {"data", Value::Object{{"Blob", Value::Object{{"ServerTimestamp", INT64_MIN}}}}}});
  Launch(Kind::FirstInstall);
  EXPECT_EQ(AbTestUtils::GetServerOffset(), offset);
}

TEST_F(AbTestTest, ACombinationThatCouldNotBeAppliedIsDropped) {
  Assign({{"f1", "comb_1", "rows"}});
  // The server's answer was good, but the rows were not changed. The player must then not count as
  // a test user, and the next launch offers nothing.
  Launch(Kind::FirstInstall, false);
  EXPECT_FALSE(Client().IsTestUser());
  EXPECT_EQ(Client().GetAbAppliedCombList(), Names{"none"});
  EXPECT_EQ(AbRequestHelper::StoredStatus(), Status::Fail);
  // Without a test user this is dropped, as the empty list of actions below shows.
  Client().LogAppAction("main_app_open", 1);
  EXPECT_EQ(Launch(Kind::Usual), Names());
  EXPECT_EQ(Actions(), Names());
}

TEST_F(AbTestTest, TheRunningOnesStayWhenANewOneCannotBeApplied) {
  Assign({{"f1", "comb_1", "rows"}});
  Launch(Kind::FirstInstall);
  Assign({{"f1", "comb_1", "rows"}, {"f2", "comb_2", "misspelt"}});
  // The misspelt combination is offered again at each launch and fails each time. comb_1 has to
  // stay in force throughout, and reports must not name comb_2.
  for (const Kind kind : {Kind::Upgrade, Kind::Usual, Kind::Usual}) {
    EXPECT_EQ(Launch(kind, false), (Names{"comb_1:rows", "comb_2:misspelt"}));
    ASSERT_EQ(Client().GetAppliedAbConfig().size(), 1u);
    EXPECT_EQ(Client().GetAppliedAbConfig()[0].Record, "rows");
    EXPECT_EQ(Client().GetAbAppliedCombList(), Names{"comb_1"});  // what reports name
  }
  Assign({{"f1", "comb_1", "rows"}, {"f2", "comb_3", "corrected"}});
  // A corrected combination replaces the failed one at the next upgrade and runs beside comb_1.
  EXPECT_EQ(Launch(Kind::Upgrade), (Names{"comb_1:rows", "comb_3:corrected"}));
  EXPECT_EQ(Client().GetAbAppliedCombList(), (Names{"comb_1", "comb_3"}));
}

TEST_F(AbTestTest, OthersStayWithTheDefaults) {
  Assign({});
  Launch(Kind::FirstInstall);
  EXPECT_FALSE(Client().IsTestUser());
  // This player was left out at the first install. Of the three, other_f2 alone is taken, the one
  // whose id ends with that of its feature; comb_1 would make a test user, and f9 is not shipped.
  Assign({{"f1", "comb_1", "rows"}, {"f2", "other_f2", "more"}, {"f9", "comb_9", "rows"}});
  EXPECT_EQ(Launch(Kind::Upgrade), Names{"other_f2:more"});
  EXPECT_EQ(_status, Status::SuccessUpdated);
  EXPECT_EQ(Client().GetAbAppliedCombList(), Names{"none"});
}

TEST_F(AbTestTest, ABadAnswerIsAFailure) {
  const Value::Object good{{"code", 200}};
  // Four ways to be wrong, from an answer without features to one that is no object. Each has to
  // end in Fail rather than in an exception or a wait without end.
  const std::pair<const char*, Value> answers[] = {
      {"no features", Value::Object{{"meta", good}, {"data", Value::Object{}}}},
      {"refused", Value::Object{{"meta", Value::Object{{"code", 500}}}}},
      {"no data", Value::Object{{"meta", good}}},
      {"no object", Value(3)}};
  for (const auto& [name, answer] : answers) {
    SCOPED_TRACE(name);
    Answer(answer);
    Launch(Kind::FirstInstall);
    EXPECT_EQ(_status, Status::Fail);
    EXPECT_FALSE(Client().IsTestUser());
  }
}

TEST(AuspexRequestEventTest, RoundsItsTime) {
  // Rounded to the nearest 500, halves upwards, and capped at 20000: 249 gives 0, 250 gives 500,
  // 90000 gives 20000.
  for (const auto& [time, told] : {std::pair(249, 0), {250, 500}, {19749, 19500}, {19750, 20000}, {90000, 20000}}) {
    EXPECT_EQ(AuspexRequestEvent::RoundTime(time), told) << time;
  }
}
