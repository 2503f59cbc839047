#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ads/sdk/host/IAuspex.h"
#include "ads/sdk/host/IBasicAdProvider.h"
#include "ads/sdk/host/IBasicPreferences.h"
#include "ads/sdk/reports/IAdAnalysisReporter.h"
#include "ads/sdk/rules/IAdLoadInterceptor.h"
#include "ads/sdk/rules/IAdShowInterceptor.h"

namespace Ads {

// What the game gives the SDK at its start.
struct QVAdSdkInitConfig {
  std::string SdkKey;  // of the mediation service; never logged
  std::string UserId;
  bool IsDebugProduct = false;  // takes the ad units of the settings that end with "_t"
  bool IsGranted = false;       // the player's consent
  bool VerboseLoggingEnable = false;
  std::string RiskServiceAddress = {};  // of the service that knows players who click too much; empty: none

  // All three must be there.
  std::shared_ptr<IBasicAdProvider> BasicAdProvider;
  std::shared_ptr<IBasicPreferences> BasicPreferences;
  std::shared_ptr<IAuspex> Auspex;

  // Asked and told in their order.
  std::vector<std::shared_ptr<IAdLoadInterceptor>> LoadInterceptors;
  std::vector<std::shared_ptr<IAdShowInterceptor>> ShowInterceptors;
  std::vector<std::shared_ptr<IAdAnalysisReporter>> Reporters;
};

}  // namespace Ads
