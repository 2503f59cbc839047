#pragma once

#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// Hears that the mediation service has begun to look for an advert.
class QVAdRequestStartedListener {
 public:
  virtual ~QVAdRequestStartedListener() = default;
  virtual void OnAdRequestStarted(const std::string& adUnitId, AdType type) = 0;
};

}  // namespace Ads
