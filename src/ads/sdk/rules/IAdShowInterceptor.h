#pragma once

#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// A rule that may forbid to show an advert. All of them are asked, so that every reason is known.
class IAdShowInterceptor {
 public:
  virtual ~IAdShowInterceptor() = default;
  virtual bool OnAdShowInterceptor(AdType type, const std::string& placement) = 0;  // true refuses
  virtual std::string InterceptorReason() = 0;                                      // the rule's name in reports
};

}  // namespace Ads
