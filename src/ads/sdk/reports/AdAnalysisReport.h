/*
 * Lets callers report an event once, however many reporters there are, by being an
 * IAdAnalysisReporter itself. Events go to the list, while calls that ESAdReporter alone offers go
 * through GetEsAdReporter.
 */
#pragma once

#include <memory>
#include <string>

#include "ads/sdk/listeners/ListenerList.h"
#include "ads/sdk/reports/ESAdReporter.h"
#include "ads/sdk/reports/IAdAnalysisReporter.h"

namespace Ads {

// Passes what happens to the adverts to all reporters, in their order.
class AdAnalysisReport : public IAdAnalysisReporter {
 public:
  void AddReporter(const std::shared_ptr<IAdAnalysisReporter>& reporter);
  // The pointer owns nothing. It stays valid as long as this object lives, since _esReporter is
  // not replaced once set.
  ESAdReporter* GetEsAdReporter() const { return _esReporter.get(); }  // null when the game has none

  // Does not reach the reporters in the list.
  void Init() override {}
  void OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) override;
  void OnAdWillShow(const std::string& placement, AdType type) override;
  void OnAdLoaded(const QVAdInfo& info) override;
  void OnAdDisplayed(const QVAdInfo& info) override;
  void OnAdHidden(const QVAdInfo& info) override;
  void OnAdClick(const QVAdInfo& info) override;
  void OnAdLoadFailed(const std::string& message, const QVAdError& error) override;
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;
  void OnUserRewarded(const QVAdInfo& info, const QVReward& reward) override;
  void OnAdRequestStarted(const std::string& adUnitId, AdType type) override;

 private:
  ListenerList<IAdAnalysisReporter> _reporters;
  // Shares ownership with the list and keeps the concrete type, which OnAdChance and
  // OnAdWillShowHinder need.
  std::shared_ptr<ESAdReporter> _esReporter;
};

}  // namespace Ads
