#pragma once

#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// The advert types that a row of a black list blocks.
struct QVAdBlockedTypes {
  bool AdBanner = false;
  bool AdInterstitial = false;
  bool AdReward = false;

  bool Blocks(AdType type) const;
  std::string ToString() const;
};

}  // namespace Ads
