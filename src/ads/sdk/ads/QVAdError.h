#pragma once

#include <cstdint>
#include <string>

#include "ads/sdk/AdType.h"

namespace Ads {

// Why an advert was not loaded or not shown.
struct QVAdError {
  std::string AdUnitId;
  int Code = 0;
  Ads::AdType AdType = Ads::AdType::Banner;
  std::string Message;
  int MediatedNetworkErrorCode = 0;
  std::string MediatedNetworkErrorMessage;
  std::string AdLoadFailureInfo;
  int64_t EventTime = 0;  // UTC milliseconds

  static QVAdError ConvertFrom(const Engine::AdEvent& event);
  std::string ToString() const;
};

}  // namespace Ads
