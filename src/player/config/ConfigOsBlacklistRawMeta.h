/*
 * Pairs a system version with a separate text setting for each of three kinds of advert, and names
 * these fields for the type builder.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_os_blacklist": a system version and how adverts treat it.
struct ConfigOsBlacklistRawMeta : KeyedRow<ConfigOsBlacklistRawMeta> {
  int ID = 0;
  std::string OS;
  std::string AdBanner;
  std::string AdInterstitial;
  std::string AdReward;

  static void Describe(Engine::TypeBuilder<ConfigOsBlacklistRawMeta>& row) {
    // The key is the row's number and not the version, so finding a version means comparing OS row
    // by row.
    row.Member("ID", &ConfigOsBlacklistRawMeta::ID).Key();
    row.Member("OS", &ConfigOsBlacklistRawMeta::OS);
    row.Member("AdBanner", &ConfigOsBlacklistRawMeta::AdBanner);
    row.Member("AdInterstitial", &ConfigOsBlacklistRawMeta::AdInterstitial);
    row.Member("AdReward", &ConfigOsBlacklistRawMeta::AdReward);
  }
};

}  // namespace Player
