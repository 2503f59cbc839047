#pragma once

#include "ads/sdk/AdType.h"

namespace Ads {

// A rule that may forbid to load adverts of a type. The first that refuses decides.
class IAdLoadInterceptor {
 public:
  virtual ~IAdLoadInterceptor() = default;
  virtual bool OnAdLoadInterceptor(AdType type) = 0;  // true refuses
};

}  // namespace Ads
