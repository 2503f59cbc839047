#pragma once

#include "ads/sdk/listeners/QVAdListener.h"

namespace Ads {

// Base of those that want to hear only some of it.
class QVAdDefaultListener : public QVAdListener {
 public:
  void OnAdLoaded(const QVAdInfo&) override {}
  void OnAdDisplayed(const QVAdInfo&) override {}
  void OnAdHidden(const QVAdInfo&) override {}
  void OnAdClick(const QVAdInfo&) override {}
  void OnAdLoadFailed(const std::string&, const QVAdError&) override {}
  void OnDisplayFailed(const QVAdInfo&, const QVAdError&) override {}
};

}  // namespace Ads
