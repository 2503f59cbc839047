/*
 * Gives the reporter events empty bodies, so a derived reporter stays silent on those it does not
 * override. A signature changed here has to be changed in the derived classes too, or their
 * overrides no longer compile.
 */
#pragma once

#include "ads/sdk/reports/IAdAnalysisReporter.h"

namespace Ads {

// Base of the reporters. Each overrides what it reports.
class DefaultEmptyAdAnalysisReporter : public IAdAnalysisReporter {
 public:
  void OnAdRequest(const std::string&, const std::string&, AdType) override {}
  void OnAdWillShow(const std::string&, AdType) override {}
  void Init() override {}
  void OnAdLoaded(const QVAdInfo&) override {}
  // ESAdReporter leaves this empty too: it reports a shown advert from OnAdRevenuePaid.
  void OnAdDisplayed(const QVAdInfo&) override {}
  void OnAdHidden(const QVAdInfo&) override {}
  void OnAdClick(const QVAdInfo&) override {}
  void OnAdLoadFailed(const std::string&, const QVAdError&) override {}
  void OnDisplayFailed(const QVAdInfo&, const QVAdError&) override {}
  void OnAdRevenuePaid(const QVAdInfo&) override {}
  void OnUserRewarded(const QVAdInfo&, const QVReward&) override {}
  void OnAdRequestStarted(const std::string&, AdType) override {}
};

}  // namespace Ads
