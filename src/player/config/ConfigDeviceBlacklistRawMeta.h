/*
 * Describes one device by brand and model, with a text for each of three kinds of advert: banner,
 * interstitial and reward.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_device_blacklist": a device and how adverts treat it.
struct ConfigDeviceBlacklistRawMeta : KeyedRow<ConfigDeviceBlacklistRawMeta> {
  int ID = 0;
  std::string DeviceBrand;
  std::string DeviceModel;
  std::string AdBanner;
  std::string AdInterstitial;
  std::string AdReward;

  static void Describe(Engine::TypeBuilder<ConfigDeviceBlacklistRawMeta>& row) {
    // The key is the number, not the device, so finding a device means comparing DeviceBrand and
    // DeviceModel row by row.
    row.Member("ID", &ConfigDeviceBlacklistRawMeta::ID).Key();
    row.Member("DeviceBrand", &ConfigDeviceBlacklistRawMeta::DeviceBrand);
    row.Member("DeviceModel", &ConfigDeviceBlacklistRawMeta::DeviceModel);
    row.Member("AdBanner", &ConfigDeviceBlacklistRawMeta::AdBanner);
    row.Member("AdInterstitial", &ConfigDeviceBlacklistRawMeta::AdInterstitial);
    row.Member("AdReward", &ConfigDeviceBlacklistRawMeta::AdReward);
  }
};

}  // namespace Player
