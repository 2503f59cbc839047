#pragma once

#include <cstdint>
#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// An advert that was loaded or shown.
struct QVAdInfo {
  std::string AdUnitId;
  std::string AdFormat;  // the mediation service's word for the type
  Ads::AdType AdType = Ads::AdType::Banner;
  std::string NetworkName;
  std::string NetworkPlacement;
  std::string Placement;  // where the game shows it
  std::string CreativeIdentifier;
  double Revenue = 0;  // dollars of this one impression; 0 or less: none
  std::string RevenuePrecision;
  std::string DspName;
  int64_t EventTime = 0;  // UTC milliseconds

  static QVAdInfo ConvertFrom(const Engine::AdEvent& event);
  std::string ToString() const;
};

}  // namespace Ads
