#pragma once

#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "ads/sdk/rules/IAdLoadInterceptor.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Each type of advert is shown so many times a day. It counts them itself.
class QVAdTypeShowLimitCountInterceptor : public QVAdDefaultListener,
                                          public IAdLoadInterceptor,
                                          public IAdShowInterceptor {
 public:
  QVAdTypeShowLimitCountInterceptor();  // a new day begins only here

  void OnAdDisplayed(const QVAdInfo& info) override;
  bool OnAdLoadInterceptor(AdType type) override;
  bool OnAdShowInterceptor(AdType type, const std::string&) override { return OnAdLoadInterceptor(type); }
  std::string InterceptorReason() override { return "AdType Show Count Limit Intercept"; }
};

}  // namespace Ads
