#pragma once

#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// Hears of each impression that is paid.
class QVAdRevenueListener {
 public:
  virtual ~QVAdRevenueListener() = default;
  virtual void OnAdRevenuePaid(const QVAdInfo& info) = 0;
};

}  // namespace Ads
