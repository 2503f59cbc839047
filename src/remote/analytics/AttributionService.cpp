/*
 * Stands in for the service by writing each call to the CallFile and answering from a resource.
 * Init keeps the listener, and Start launches a routine that waits and then hands it the
 * conversion record as JSON. Init must therefore come before Start: without a listener, Start only
 * writes its line. The device id is independent of both and lives in the settings.
 */
#include "remote/analytics/AttributionService.h"

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Routine.h"
#include "foundation/data/Guid.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/analytics/CallFile.h"

namespace Remote {

using namespace Engine;
using Foundation::QVPreferences;

namespace {

constexpr const char* Name = "attribution";
constexpr const char* DeviceIdKey = "AttributionServiceDeviceId";
constexpr double AnswerSeconds = 3;

// Sets all the known fields to empty texts first and then lays the resource over them, so a reader
// finds every field. A resource of {"campaign": "spring"} gives a record with that campaign and
// all other listed fields empty.
std::string ConversionRecord() {
  Value::Object record;
  for (const char* field : {"install_time",
                            "af_click_lookback",
                            "cost_cents_USD",
                            "iscache",
                            "click_time",
                            "orig_cost",
                            "advertising_id",
                            "media_source",
                            "campaign",
                            "http_referrer",
                            "af_status",
                            "is_first_launch",
                            "adgroup_id",
                            "agency",
                            "is_fb",
                            "ad",
                            "ad_id",
                            "adset_id",
                            "adset",
                            "af_channel",
                            "is_mobile_data_terms_signed",
                            "is_paid",
                            "adgroup",
                            "campaign_id"}) {
    record.Set(field, "");
  }
  // Without the resource "{}" is parsed, which leaves the record with empty fields. Fields of the
  // resource that are not listed above are added as well.
  const Value source = Json::Parse(Resources::Text("Device/Attribution").value_or("{}"));
  for (const auto& [field, text] : source.AsObject()) record.Set(field, text);
  return Json::Write(std::move(record));
}

// Takes the listener by value: the coroutine lives on after Start has returned, and a reference
// could dangle once the wait is over.
Routine AnswerLater(AttributionService::OnConversion listener) {
  co_await RealSeconds(AnswerSeconds);
  // The record is built after the wait, so the resource is read only now.
  listener(ConversionRecord());
}

}  // namespace

void AttributionService::SetHost(const std::string& prefix) { CallFile::Write(Name, "host", {{"prefix", prefix}}); }

void AttributionService::Init(const std::string& key, const std::string& appId, OnConversion listener) {
  CallFile::Write(Name, "init", {{"has_key", !key.empty()}, {"app_id", appId}});
  _listener = std::move(listener);
}

void AttributionService::SetCustomerUserId(const std::string& id) { CallFile::Write(Name, "user", {{"id", id}}); }

void AttributionService::Start() {
  CallFile::Write(Name, "start", {});
  // The routine gets its own copy, so a later Init does not change who receives an answer already
  // under way. Each Start leads to one more answer.
  if (_listener) RoutineRunner::Shared().Start(AnswerLater(_listener), "the attribution service");
}

void AttributionService::SendEvent(const std::string& name, const TextMap& param) {
  CallFile::Write(Name, "log", {{"name", name}, {"param", ToValue(param)}});
}

std::string AttributionService::DeviceId() {
  // The id is made at the first question and stored before it is returned; later calls and later
  // starts read the same one. Losing the settings means a new id.
  if (!QVPreferences::HasKey(DeviceIdKey)) QVPreferences::SetString(DeviceIdKey, Foundation::Guid::New());
  return QVPreferences::GetString(DeviceIdKey);
}

}  // namespace Remote
