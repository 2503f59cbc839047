#pragma once

#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Each chance has a switch of its own. Offers of a reward begin at a level and come a number of times each day.
class QVAdAdChanceInterceptor : public IAdShowInterceptor {
 public:
  bool OnAdShowInterceptor(AdType type, const std::string& chance) override;
  std::string InterceptorReason() override { return "AdChance Config Intercept"; }

 private:
  static bool IsLocked(const std::string& chance);
  static bool CanOfferExtraSpace();
};

}  // namespace Ads
