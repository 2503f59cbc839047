/*
 * Turns questions about adverts into keys of the remote configuration and gives the fallback for
 * each. Nothing is cached, so two calls may differ when the configuration changes in between. Only
 * the banner id and the waterfall ids have separate debug keys.
 */
#include "ads/sdk/QVAdRepository.h"

#include "engine/base/Invariant.h"

namespace Ads {

int QVAdRepository::GetAdTypeRequestStartTime(AdType type) const {
  return GetConfigInt(KeyOf(type) + "_request_time", 0);
}

std::string QVAdRepository::GetBannerID() const { return Text(OfProduct("ad_banner_id")); }

std::vector<std::string> QVAdRepository::GetWaterFallIds(AdType type) const {
  // For interstitials of a debug product the key is "dynamic_ad_interstitial_id_t"; an unset key
  // gives an empty list.
  return _auspex->GetGameStringArrayValue(OfProduct("dynamic_ad_" + KeyOf(type) + "_id"), {});
}

QVAllAdTypeUnitIds QVAdRepository::GetGarbageIds() const { return IdsFor("garbage"); }

QVAllAdTypeUnitIds QVAdRepository::GetMaliciousIds() const { return IdsFor("malicious"); }

QVAllAdTypeUnitIds QVAdRepository::IdsFor(const std::string& users) const {
  // The order must match the fields of QVAllAdTypeUnitIds: banner, interstitial, reward.
  return {Text("ad_banner_id_" + users), Text("ad_interstitial_id_" + users), Text("ad_reward_id_" + users)};
}

bool QVAdRepository::IsOpenAlternate(AdType type) const { return GetConfigBool(KeyOf(type) + "_winner_switch", false); }

std::string QVAdRepository::GetAlternateUnitId(AdType type) const { return Text("ad_" + KeyOf(type) + "_id_w"); }

std::vector<int> QVAdRepository::GetExcludeErrorType() const {
  return _auspex->GetGameIntArrayValue("dynamic_demote_code_exclude", {-1000, -1001, -1009});
}

bool QVAdRepository::IsBannerManualRefresh() const { return GetConfigBool("banner_client_refresh_switch", false); }

int QVAdRepository::GetBannerManualRefreshSecond(const std::string& networkName) const {
  const std::string name = Engine::Invariant::ToLower(networkName);
  // Matches any part of the name in any case: "Google AdMob" falls back to 29 seconds, "AppLovin"
  // to 14.
  const bool isAdmob = name.find("admob") != std::string::npos || name.find("google") != std::string::npos;
  return isAdmob ? GetConfigInt("banner_refresh_interval_admob", 29)
                 : GetConfigInt("banner_refresh_interval_notadmob", 14);
}

}  // namespace Ads
