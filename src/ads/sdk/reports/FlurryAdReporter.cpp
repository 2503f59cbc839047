/*
 * Sends one event name per advert type, and the parameter key tells the stage: about to show,
 * click, network or shown. Interstitials report every stage, while banners and rewarded adverts
 * report just the first and the last.
 */
#include "ads/sdk/reports/FlurryAdReporter.h"

#include "ads/sdk/QVAdManager.h"

namespace Ads {

namespace {

const char* EventOf(AdType type) {
  switch (type) {
    case AdType::Banner: return "AD_Banner";
    case AdType::Interstitial: return "WQInterstitial";
    case AdType::Reward: break;
  }
  return "AD_Reward";
}

}  // namespace

void FlurryAdReporter::OnAdWillShow(const std::string& placement, AdType type) {
  if (type == AdType::Banner) {
    _kit->FlurryReport(EventOf(type), {{"will_show", placement}});
  } else {
    _kit->FlurryReport(EventOf(type), {{"willshow", placement},
                                       {"first_login_version", QVAdManager::BasicAdProvider().GetFirstLoginAppVer()}});
  }
}

void FlurryAdReporter::OnAdRequest(const std::string&, const std::string&, AdType type) { ReportNetwork(type); }

void FlurryAdReporter::OnAdDisplayed(const QVAdInfo& info) { ReportNetwork(info.AdType); }

void FlurryAdReporter::ReportNetwork(AdType type) {
  // Requests and displays both come here, so one interstitial that is requested and then displayed
  // sends the network twice.
  if (type != AdType::Interstitial) return;
  _kit->FlurryReport(EventOf(type), {{"network", QVAdManager::BasicAdProvider().GetNetworkReachabilityType()}});
}

void FlurryAdReporter::OnAdClick(const QVAdInfo& info) {
  if (info.AdType == AdType::Interstitial) _kit->FlurryReport(EventOf(info.AdType), {{"click", info.Placement}});
}

// The did_show key goes out with the revenue notice; OnAdDisplayed sends the network alone.
void FlurryAdReporter::OnAdRevenuePaid(const QVAdInfo& info) {
  _kit->FlurryReport(EventOf(info.AdType), {{"did_show", info.Placement}});
}

}  // namespace Ads
