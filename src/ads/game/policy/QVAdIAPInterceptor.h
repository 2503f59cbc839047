#pragma once

#include "ads/sdk/rules/IAdLoadInterceptor.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Who has bought the removal of adverts sees only those that he watches for a reward.
class QVAdIAPInterceptor : public IAdLoadInterceptor, public IAdShowInterceptor {
 public:
  bool OnAdLoadInterceptor(AdType type) override;
  bool OnAdShowInterceptor(AdType type, const std::string&) override { return OnAdLoadInterceptor(type); }
  std::string InterceptorReason() override { return "IAP"; }
};

}  // namespace Ads
