#pragma once

#include <string>

#include "ads/sdk/ads/QVAdError.h"
#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// Hears what happens to the adverts, on the main thread. A banner counts as displayed whenever it has loaded.
class QVAdListener {
 public:
  virtual ~QVAdListener() = default;
  virtual void OnAdLoaded(const QVAdInfo& info) = 0;
  virtual void OnAdDisplayed(const QVAdInfo& info) = 0;
  virtual void OnAdHidden(const QVAdInfo& info) = 0;
  virtual void OnAdClick(const QVAdInfo& info) = 0;
  virtual void OnAdLoadFailed(const std::string& message, const QVAdError& error) = 0;
  virtual void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) = 0;
};

}  // namespace Ads
