#pragma once

#include <string>

#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// What reports and the waterfall derive from an advert.
class QVAdExtened {
 public:
  static double RevenuePositive(const QVAdInfo& info);
  static std::string RevenueText(const QVAdInfo& info);    // the same in plain decimals: "0.0001"
  static float Ecpm(const QVAdInfo& info);                 // dollars of a thousand such impressions
  static std::string FormatNetwork(const QVAdInfo& info);  // the network's name as reports know it
};

}  // namespace Ads
