#pragma once

#include <string>

#include "ads/sdk/rules/QVAdBlockedTypes.h"

namespace Ads {

// A version of the operating system that gets no adverts of some types.
struct QVAdBlackOsVersionData {
  std::string OS;
  QVAdBlockedTypes Blocked;

  std::string ToString() const { return "OS: " + OS + ", " + Blocked.ToString(); }
};

}  // namespace Ads
