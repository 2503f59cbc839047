/*
 * Builds event names from the advert's type and sends them to the kit, the paid one with the
 * revenue as a float value.
 */
#include "ads/sdk/reports/ABTestAdReporter.h"

#include "ads/sdk/ads/QVAdExtened.h"

namespace Ads {

void ABTestAdReporter::OnAdWillShow(const std::string&, AdType type) {
  _kit->Report("ad_" + KeyOf(type) + "_will_show");
}

void ABTestAdReporter::OnAdRevenuePaid(const QVAdInfo& info) {
  _kit->Report(KeyOf(info.AdType) + "_publisher_revenue", static_cast<float>(QVAdExtened::RevenuePositive(info)));
}

}  // namespace Ads
