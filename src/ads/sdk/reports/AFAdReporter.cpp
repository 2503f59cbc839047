/*
 * Sends one event before an advert is shown and one when its revenue is known, both named after
 * the advert's type. The first carries no parameters, the second describes the advert, its network
 * and its revenue.
 */
#include "ads/sdk/reports/AFAdReporter.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdUtils.h"
#include "ads/sdk/ads/QVAdExtened.h"

namespace Ads {

void AFAdReporter::OnAdWillShow(const std::string&, AdType type) {
  _kit->AFReport("ad_" + KeyOf(type) + "_willshow_source", {});
}

void AFAdReporter::OnAdRevenuePaid(const QVAdInfo& info) {
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  Engine::Value::Object param{{"AppVersion", host.GetAppVer()},
                              {"NetworkPlacementId", QVAdUtils::FormatAdUnitId(info)},
                              {"NetworkName", QVAdExtened::FormatNetwork(info)},
                              {"AdUnitId", info.AdUnitId},
                              {"AdUnitFormat", QVAdUtils::FormatAdType(info.AdType)},
                              {"Country", Engine::AdMediation::Current().CountryCode()},
                              {"af_revenue", QVAdExtened::RevenueText(info)},
                              {"af_currency", "USD"}};
  // The id is left out when empty, so that no blank user id is sent.
  if (const std::string id = host.GetAFID(); !id.empty()) param.Set("af_customer_user_id", id);
  // The name speaks of showing, but the event is sent when revenue is paid, not from
  // OnAdDisplayed.
  _kit->AFReport("ad_" + KeyOf(info.AdType) + "_didshow_source", param);
}

}  // namespace Ads
