#pragma once

#include <cstdint>

namespace Ads {

// What can happen to one request for an advert, in the order of its life.
enum class AdEvent {
  Request = 0,
  Loaded = 1,
  LoadFailed = 2,
  Displayed = 3,
  DisplayFailed = 4,
  Hidden = 5,
  Click = 6,
  RevenuePaid = 7,
  UserRewarded = 8
};

struct AdEventRecord {
  AdEvent Event;
  int64_t TimeMills;  // since 1970 UTC
};

}  // namespace Ads
