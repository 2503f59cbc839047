#pragma once

#include "ads/sdk/rules/IAdLoadInterceptor.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"
#include "player/config/ClientConfig.h"

namespace Ads {

// Each type of advert has a switch: "banner", "interstitial", "reward".
class QVAdTypeConfigInterceptor : public IAdLoadInterceptor, public IAdShowInterceptor {
 public:
  bool OnAdLoadInterceptor(AdType type) override { return Player::ClientConfig::GameIntValue(KeyOf(type), 0) != 1; }
  bool OnAdShowInterceptor(AdType type, const std::string&) override { return OnAdLoadInterceptor(type); }
  std::string InterceptorReason() override { return "AdType Config"; }
};

}  // namespace Ads
