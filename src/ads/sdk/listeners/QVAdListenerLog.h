/*
 * Writes one developer line for each notice, under the advert's type. It implements all the
 * listener interfaces, so a single object can follow an advert from request to payment. A banner
 * that loads leaves two lines, "loaded" and "displayed", because the dispatcher sends both
 * notices.
 */
#pragma once

#include "ads/sdk/host/AdLogger.h"
#include "ads/sdk/listeners/QVAdListener.h"
#include "ads/sdk/listeners/QVAdRequestStartedListener.h"
#include "ads/sdk/listeners/QVAdRevenueListener.h"
#include "ads/sdk/listeners/QVAdWillShowListener.h"
#include "ads/sdk/listeners/QVRewardedAdListener.h"

namespace Ads {

// Shows developers what happens to the adverts.
class QVAdListenerLog : public QVAdListener,
                        public QVAdRevenueListener,
                        public QVRewardedAdListener,
                        public QVAdRequestStartedListener,
                        public QVAdWillShowListener {
 public:
  void OnAdLoaded(const QVAdInfo& info) override { Log("loaded", info); }
  void OnAdDisplayed(const QVAdInfo& info) override { Log("displayed", info); }
  void OnAdHidden(const QVAdInfo& info) override { Log("hidden", info); }
  void OnAdClick(const QVAdInfo& info) override { Log("clicked", info); }
  // The separate message is left unused, as the dispatcher fills it from the same error text that
  // error.ToString() already prints.
  void OnAdLoadFailed(const std::string&, const QVAdError& error) override {
    AdLogger::Log(error.AdType, "not loaded " + error.AdUnitId + " " + error.ToString());
  }
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) override {
    // The unit ID is added by hand because the error's text does not contain it.
    AdLogger::Log(info.AdType, "not displayed " + info.AdUnitId + " " + error.ToString());
  }
  void OnAdRevenuePaid(const QVAdInfo& info) override { Log("paid", info); }
  void OnUserRewarded(const QVAdInfo& info, const QVReward& reward) override {
    AdLogger::Log(info.AdType, "rewarded " + info.AdUnitId + " " + reward.ToString());
  }
  void OnAdRequestStarted(const std::string& adUnitId, AdType type) override {
    AdLogger::Log(type, "requested " + adUnitId);
  }
  void OnAdWillShow(AdType type, const std::string& placement) override {
    // This notice comes with no QVAdInfo, so the line can name only the type and the placement.
    AdLogger::Log(type, "will show at " + placement);
  }

 private:
  // No unit ID is added here, since info.ToString() begins with it.
  static void Log(const std::string& what, const QVAdInfo& info) {
    AdLogger::Log(info.AdType, what + " " + info.ToString());
  }
};

}  // namespace Ads
