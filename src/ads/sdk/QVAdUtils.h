#pragma once

#include <string>

#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// How reports and settings name adverts.
class QVAdUtils {
 public:
  // The advert's place as its network names it.
  static std::string FormatAdUnitId(const QVAdInfo& info);
  static std::string FormatAdType(AdType type);  // "Fullscreen"

  // Settings that count the impressions of a type and sum up what they have paid.
  static std::string GetAdTypeShowCountKey(AdType type) { return "user_" + KeyOf(type) + "_count"; }
  static std::string GetAdTypeRevenueKey(AdType type) { return "user_" + KeyOf(type) + "_ltv"; }
};

}  // namespace Ads
