#pragma once

#include <map>
#include <memory>
#include <string>

#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "ads/sdk/reports/IESKitReporter.h"

namespace Ads {

// Tells the collection server all that happens to adverts, and keeps count of what each type has shown and paid.
class ESAdReporter : public DefaultEmptyAdAnalysisReporter {
 public:
  explicit ESAdReporter(std::shared_ptr<IESKitReporter> kit) : _kit(std::move(kit)) {}

  void ReportEs(const std::string& eventName, const Engine::Value::Object& param) { _kit->ESReport(eventName, param); }
  void SetESCommonParams(const std::string& key, const Engine::Value& value) { _kit->SetESCommonParams(key, value); }

  // A place in the game where an advert may come, and the rules that kept it away. Not told of banners.
  void OnAdChance(const std::string& placement, AdType type);
  void OnAdWillShowHinder(const std::string& placement, AdType type, const std::string& reason);

  void OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) override;
  void OnAdWillShow(const std::string& placement, AdType type) override;
  void OnAdLoaded(const QVAdInfo& info) override;
  void OnAdHidden(const QVAdInfo& info) override;
  void OnAdClick(const QVAdInfo& info) override;
  void OnAdLoadFailed(const std::string& message, const QVAdError& error) override;
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;
  void OnAdRequestStarted(const std::string& adUnitId, AdType type) override;

  // Rewarded adverts shown. Both are 0 until the first one of a run.
  int GetTotalRewardShowCount() const { return _totalRewardShowCount; }
  int GetTodayRewardShowCount() const { return _todayRewardShowCount; }

 private:
  Engine::Value::Object CommonFields(const QVAdInfo& info) const;
  void CountImpression(const QVAdInfo& info);
  void IncreaseRewardShowCount();

  std::shared_ptr<IESKitReporter> _kit;
  std::map<AdType, std::string> _requestSources;  // of the latest load of each type
  int _totalRewardShowCount = 0;
  int _todayRewardShowCount = 0;
};

}  // namespace Ads
