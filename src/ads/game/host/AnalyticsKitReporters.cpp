/*
 * Passes the adverts' events on to the server log, each method under the platform or call of its
 * own service. Attribution and the first analytics service get a copy of the parameters as they
 * came, after a line for developers. The impression report instead builds its parameters here from
 * the advert's info.
 */
#include "ads/game/host/AnalyticsKitReporters.h"

#include "ads/game/host/AdEventLog.h"
#include "ads/sdk/QVAdUtils.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "engine/base/Invariant.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/analytics/ServerLog.h"
#include "remote/analytics/TypedAnalyticsService.h"

namespace Ads {

using Engine::Value;
using Remote::Platform;
using Remote::ServerLog;
using Service = Remote::TypedAnalyticsService;

void AFKitReporter::AFReport(const std::string& eventName, const Value::Object& param) {
  AdEventLog::Print("AFLOG", eventName, param);
  ServerLog::Log(Platform::AF, eventName, Value::Object(param));
}

void FlurryKitReporter::FlurryReport(const std::string& eventName, const Value::Object& param) {
  AdEventLog::Print("FlurryLOG", eventName, param);
  ServerLog::Log(Platform::Flurry, eventName, Value::Object(param));
}

// The unit's name is the raw id from the info, while the placement goes through the SDK's
// formatter.
void FireBaseKitReporter::FireBaseReportAdImpression(const QVAdInfo& info) {
  Value::Object param{{"AppVersion", Foundation::QVFAppInfo::GetAppVersion()},
                      {"Country", Engine::AdMediation::Current().CountryCode()},
                      {Service::AdUnitNameParameter, info.AdUnitId},
                      {Service::AdSourceParameter, QVAdExtened::FormatNetwork(info)},
                      {"NetworkPlacementId", QVAdUtils::FormatAdUnitId(info)}};
  // Without a precision the key is left out, so no empty value is sent.
  if (!info.RevenuePrecision.empty()) param.Set("Precision", info.RevenuePrecision);
  param.Set(Service::AdFormatParameter, QVAdUtils::FormatAdType(info.AdType));
  param.Set(Service::CurrencyParameter, "USD");
  // The revenue travels as text and means nothing without the currency set above.
  param.Set(Service::ValueParameter, Engine::Invariant::ToText(info.Revenue));
  param.Set(Service::AdPlatformParameter, "Max");
  ServerLog::Log(Platform::Firebase, Service::AdImpressionEvent, param);
}

// An event without a value counts as 1.
void ABTestKitReporter::Report(const std::string& eventName) { ServerLog::LogABAppAction(eventName, 1); }
void ABTestKitReporter::Report(const std::string& eventName, float eventValue) {
  ServerLog::LogABAppActionFloat(eventName, eventValue);
}

}  // namespace Ads
