#pragma once

#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// The game's channel to the second analytics service, which has an event of its own for adverts.
class IFireBaseKitReporter {
 public:
  virtual ~IFireBaseKitReporter() = default;
  virtual void FireBaseReportAdImpression(const QVAdInfo& info) = 0;
};

}  // namespace Ads
