/*
 * Builds the settings of one type's waterfall from the advert repository, with fallbacks for the
 * plain numbers, and scales the eCPM bound of a tier.
 */
#include "ads/sdk/units/WaterFallConfig.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"

namespace Ads {

WaterFallConfig WaterFallConfig::GenerateForAdType(AdType type) {
  const QVAdRepository& settings = QVAdManager::AdRepository();
  // Joins the type's key and the suffix, so each type is tuned on its own; the two "dynamic_"
  // settings below are shared by the types.
  const auto ofType = [&](const char* setting, int otherwise) {
    return settings.GetConfigInt(KeyOf(type) + setting, otherwise);
  };
  return {.TierAdUnitIds = settings.GetWaterFallIds(type),
          .StartTier = ofType("_initial_adunit", 1),
          .BaseTierLimitTimes = ofType("_assessment_times_initial", 1),
          .UpgradeLimitTimes = ofType("_assessment_times_upgrade", 2),
          .DemoteLimitTimes = ofType("_assessment_times_demote", 2),
          .SessionUpgradeTimes = settings.GetConfigInt("dynamic_max_upgread_times", 3),
          .DynamicNewDemote = settings.GetConfigBool("dynamic_new_demote", true),
          .UpgradeECPMBound = QVAdManager::BasicAdProvider().GetMatchCountryBoundEcpm(type)};
}

float WaterFallConfig::GetUpgradeEcpmBound(int tier) const {
  constexpr float Unknown = 100;
  if (tier <= 0 || tier > static_cast<int>(UpgradeECPMBound.size())) return Unknown;
  const int percent = QVAdManager::AdRepository().GetConfigInt("dynamic_ecpm_zoom", 100);
  // With a zoom of 80 and a bound of 50 for the tier the result is 40. Unknown is returned above
  // without this scaling.
  return static_cast<float>(percent) / 100 * static_cast<float>(UpgradeECPMBound[tier - 1]);
}

}  // namespace Ads
