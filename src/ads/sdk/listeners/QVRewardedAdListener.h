#pragma once

#include "ads/sdk/ads/QVAdInfo.h"
#include "ads/sdk/ads/QVReward.h"

namespace Ads {

// Hears that an advert was watched to its end.
class QVRewardedAdListener {
 public:
  virtual ~QVRewardedAdListener() = default;
  virtual void OnUserRewarded(const QVAdInfo& info, const QVReward& reward) = 0;
};

}  // namespace Ads
