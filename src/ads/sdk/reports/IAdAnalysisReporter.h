#pragma once

#include <string>

#include "ads/sdk/listeners/QVAdListener.h"
#include "ads/sdk/listeners/QVAdRequestStartedListener.h"
#include "ads/sdk/listeners/QVAdRevenueListener.h"
#include "ads/sdk/listeners/QVRewardedAdListener.h"

namespace Ads {

// Tells one analytics service what happens to the adverts.
class IAdAnalysisReporter : public QVAdListener,
                            public QVAdRevenueListener,
                            public QVRewardedAdListener,
                            public QVAdRequestStartedListener {
 public:
  virtual void OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) = 0;
  virtual void OnAdWillShow(const std::string& placement, AdType type) = 0;
  virtual void Init() = 0;  // the SDK's host can be asked from here on
};

}  // namespace Ads
