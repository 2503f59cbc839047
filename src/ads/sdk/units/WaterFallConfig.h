#pragma once

#include <string>
#include <vector>

#include "ads/sdk/AdType.h"

namespace Ads {

// The numbers of one type's waterfall. Tiers count from 1, the cheapest.
struct WaterFallConfig {
  std::vector<std::string> TierAdUnitIds;
  int StartTier = 1;
  int BaseTierLimitTimes = 1;    // loads of one unit that make its tier the first base tier
  int UpgradeLimitTimes = 2;     // dear loads that raise the base tier
  int DemoteLimitTimes = 2;      // failures of the base unit that lower it
  int SessionUpgradeTimes = 3;   // raises in one run
  bool DynamicNewDemote = true;  // failures of other tiers count as well
  std::vector<int> UpgradeECPMBound;

  static WaterFallConfig GenerateForAdType(AdType type);

  // What a thousand impressions must bring for a load to count as dear on that base tier.
  float GetUpgradeEcpmBound(int tier) const;
};

}  // namespace Ads
