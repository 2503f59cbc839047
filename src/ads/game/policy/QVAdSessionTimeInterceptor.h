#pragma once

#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Banners and interstitials come only after some minutes of play in all.
class QVAdSessionTimeInterceptor : public IAdShowInterceptor {
 public:
  bool OnAdShowInterceptor(AdType type, const std::string& chance) override;
  std::string InterceptorReason() override { return "Session Time"; }
};

// Interstitials come only after some minutes of play today.
class QVAdInterstitialDailySessionTimeInterceptor : public IAdShowInterceptor {
 public:
  bool OnAdShowInterceptor(AdType type, const std::string& chance) override;
  std::string InterceptorReason() override { return "Daily Session Time"; }
};

}  // namespace Ads
