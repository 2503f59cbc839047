/*
 * Implements the three outside services by writing their calls through Write() to the CallFile,
 * under one name per service. Methods that owe an answer also give it: the attribution service
 * after a delay in a routine, the typed one from the thread pool. Identifiers are kept in the
 * preferences. Attribution needs Init() before Start(), since Start() answers the listener that
 * Init() kept.
 */
#include "remote/analytics/RecordedServices.h"

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Routine.h"
#include "engine/base/ThreadPool.h"
#include "engine/base/ValueTraits.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/analytics/CallFile.h"
#include "foundation/data/Guid.h"

namespace Remote {

using namespace Engine;

namespace {

constexpr const char* Analytics = "analytics";
constexpr const char* Attribution = "attribution";
constexpr const char* TypedAnalytics = "typed analytics";

void Write(const char* service, const char* call, Value::Object arguments) {
  CallFile::Instance().Write(service, call, std::move(arguments));
}

Value ToValue(const TextMap& texts) { return ValueTraits<TextMap>::ToValue(texts); }

// An identifier that a service gives to this install.
std::string StoredId(const std::string& key) {
  // Made on the first request only; later requests, in later launches too, find the stored one.
  if (!Foundation::QVPreferences::HasKey(key)) Foundation::QVPreferences::SetString(key, Foundation::Guid::New());
  return Foundation::QVPreferences::GetString(key, "");
}

std::string ConversionRecord() {
  // The fields are first set to empty texts so that the record has them all even if the resource
  // is absent or names just a few. What the resource gives then replaces them: with {"campaign":
  // "x"} only campaign is filled.
  Value::Object record;
  for (const char* field :
       {"install_time", "af_click_lookback", "cost_cents_USD", "iscache", "click_time", "orig_cost", "advertising_id",
        "media_source", "campaign", "http_referrer", "af_status", "is_first_launch", "adgroup_id", "agency", "is_fb",
        "ad", "ad_id", "adset_id", "adset", "af_channel", "is_mobile_data_terms_signed", "is_paid", "adgroup",
        "campaign_id"}) {
    record.Set(field, "");
  }
  const Value source = Json::Parse(Resources::Text("Device/Attribution").value_or("{}"));
  for (const auto& [field, text] : source.AsObject()) record.Set(field, text);
  return Json::Write(std::move(record));
}

// The listener is taken by value because the routine outlives the call that starts it; a reference
// could dangle after the wait.
Routine AnswerLater(IAttributionService::OnConversion listener) {
  co_await RealSeconds(RecordedAttribution::AnswerSeconds);
  listener(ConversionRecord());
}

}  // namespace

void RecordedAnalytics::Start(const std::string& key, const Options& options) {
  // The key itself stays out of the file; only whether there is one is written.
  Write(Analytics, "start", {{"has_key", !key.empty()},
                             {"reports_crashes", options.ReportsCrashes},
                             {"logs", options.Logs},
                             {"verbose", options.IsVerbose}});
}
void RecordedAnalytics::LogEvent(const std::string& name, const TextMap& param) {
  Write(Analytics, "log", {{"name", name}, {"param", ToValue(param)}});
}

void RecordedAttribution::SetHost(const std::string& prefix) { Write(Attribution, "host", {{"prefix", prefix}}); }
void RecordedAttribution::Init(const std::string& key, const std::string& appId, OnConversion listener) {
  Write(Attribution, "init", {{"has_key", !key.empty()}, {"app_id", appId}});
  _listener = std::move(listener);
}
void RecordedAttribution::SetCustomerUserId(const std::string& id) { Write(Attribution, "user", {{"id", id}}); }
void RecordedAttribution::Start() {
  Write(Attribution, "start", {});
  // Without a listener nobody is answered. Each call of Start() begins a routine of its own, so a
  // second call brings a second conversion record.
  if (_listener) RoutineRunner::Shared().Start(AnswerLater(_listener), "the attribution service");
}
void RecordedAttribution::SendEvent(const std::string& name, const TextMap& param) {
  Write(Attribution, "log", {{"name", name}, {"param", ToValue(param)}});
}
std::string RecordedAttribution::DeviceId() { return StoredId("RecordedAttributionDeviceId"); }

void RecordedTypedAnalytics::CheckDependencies(std::function<void(int)> done) {
  Write(TypedAnalytics, "check", {});
  // done runs on a pool thread, so a caller that touches main-thread state has to switch over
  // itself.
  ThreadPool::Run([done = std::move(done)] { done(Available); });
}
void RecordedTypedAnalytics::GetInstanceId(std::function<void(const std::string&)> done) {
  Write(TypedAnalytics, "instance id", {});
  // The capture is evaluated before the task is handed over, so the preferences are used on the
  // caller's thread and the task carries a finished id.
  ThreadPool::Run([done = std::move(done), id = StoredId("RecordedTypedAnalyticsInstanceId")] { done(id); });
}
void RecordedTypedAnalytics::EnableCollection() { Write(TypedAnalytics, "enable", {}); }
void RecordedTypedAnalytics::SetUserId(const std::string& id) { Write(TypedAnalytics, "user", {{"id", id}}); }
void RecordedTypedAnalytics::LogEvent(const std::string& name, const Value::Object& param) {
  Write(TypedAnalytics, "log", {{"name", name}, {"param", param}});
}

}  // namespace Remote
