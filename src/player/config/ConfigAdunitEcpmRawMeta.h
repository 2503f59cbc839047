/*
 * Describes one country's bounds for two kinds of advert, interstitial and reward; Describe ties
 * each member to its own name and to an alias in lower case.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_adunit_ecpm": price bounds of adverts in a country.
struct ConfigAdunitEcpmRawMeta : KeyedRow<ConfigAdunitEcpmRawMeta> {
  std::string Country;
  // This and EcpmReward are texts, while the low and mid bounds are whole numbers that start at 0.
  std::string EcpmInterstitial;
  std::string EcpmReward;
  int EcpmLowInterstitial = 0;
  int EcpmMidInterstitial = 0;
  int EcpmLowReward = 0;
  int EcpmMidReward = 0;

  static void Describe(Engine::TypeBuilder<ConfigAdunitEcpmRawMeta>& row) {
    // Country is the key, so a country is meant to have one row.
    row.Member("Country", &ConfigAdunitEcpmRawMeta::Country).Alias("country").Key();
    row.Member("EcpmInterstitial", &ConfigAdunitEcpmRawMeta::EcpmInterstitial).Alias("bound_ecpm_interstitial");
    row.Member("EcpmReward", &ConfigAdunitEcpmRawMeta::EcpmReward).Alias("bound_ecpm_reward");
    row.Member("EcpmLowInterstitial", &ConfigAdunitEcpmRawMeta::EcpmLowInterstitial)
        .Alias("bound_ecpm_low_interstitial");
    row.Member("EcpmMidInterstitial", &ConfigAdunitEcpmRawMeta::EcpmMidInterstitial)
        .Alias("bound_ecpm_mid_interstitial");
    row.Member("EcpmLowReward", &ConfigAdunitEcpmRawMeta::EcpmLowReward).Alias("bound_ecpm_low_reward");
    row.Member("EcpmMidReward", &ConfigAdunitEcpmRawMeta::EcpmMidReward).Alias("bound_ecpm_mid_reward");
  }
};

}  // namespace Player
