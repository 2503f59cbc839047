#pragma once

#include <string>

#include "ads/sdk/rules/QVAdBlockedTypes.h"

namespace Ads {

// A family of devices that gets no adverts of some types.
struct QVAdBlackDeviceData {
  std::string DeviceBrand;
  std::string DeviceModel;  // how brand and model begin
  QVAdBlockedTypes Blocked;

  std::string ToString() const {
    return "DeviceBrand: " + DeviceBrand + ", DeviceModel: " + DeviceModel + ", " + Blocked.ToString();
  }
};

}  // namespace Ads
