#pragma once

#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "ads/sdk/listeners/QVAdWillShowListener.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Keeps a pause between interstitials, and after an advert for a reward. The pause outlives a restart.
class QVAdInterstitialIntervalInterceptor : public QVAdDefaultListener,
                                            public QVAdWillShowListener,
                                            public IAdShowInterceptor {
 public:
  static constexpr const char* INTERSTITIAL_AD_LAST_SHOW_TIME = "interstitial_ad_last_show_time";
  static constexpr const char* REWARD_AD_LAST_SHOW_TIME = "reward_ad_last_show_time";

  bool OnAdShowInterceptor(AdType type, const std::string& chance) override;
  std::string InterceptorReason() override { return "Interstitial Interval Intercept"; }

  void OnAdWillShow(AdType type, const std::string& chance) override;
  void OnAdDisplayed(const QVAdInfo& info) override;
};

}  // namespace Ads
