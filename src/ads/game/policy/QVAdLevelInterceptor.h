#pragma once

#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// Newcomers see no banners and interstitials, and interstitials come only after some levels won on the same day.
class QVAdLevelInterceptor : public IAdShowInterceptor {
 public:
  QVAdLevelInterceptor();  // the day is settled here, for the whole run

  bool OnAdShowInterceptor(AdType type, const std::string& chance) override;
  std::string InterceptorReason() override { return "Level Intercept"; }

 private:
  int _todayUnlockLevel;  // where the player stood when the day began
};

}  // namespace Ads
