#pragma once

#include <map>
#include <memory>

#include "ads/game/records/CommonGEParams.h"
#include "ads/game/records/GEAdTrackingRecord.h"
#include "ads/game/records/GEReportData.h"
#include "ads/game/records/IGEAdLogKitReporter.h"
#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"

namespace Ads {

// Follows each request for an advert through its life and makes ad-event records of its milestones.
class GEAdReporter : public DefaultEmptyAdAnalysisReporter, public Engine::Tracked {
 public:
  GEAdReporter(std::shared_ptr<IGEAdReportParamsProvider> provider, std::shared_ptr<IGEAdLogKitReporter> kitReporter)
      : _provider(provider), _kitReporter(std::move(kitReporter)), _params(std::move(provider)) {}

  void Init() override;  // the first moment at which the host can be asked
  void OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType adType) override;
  void OnAdWillShow(const std::string& adPlacement, AdType adType) override;
  void OnAdLoaded(const QVAdInfo& info) override;
  void OnAdDisplayed(const QVAdInfo& info) override;
  void OnAdHidden(const QVAdInfo& info) override;
  void OnAdClick(const QVAdInfo& info) override;
  void OnAdLoadFailed(const std::string& message, const QVAdError& error) override;
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError& error) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;
  void OnUserRewarded(const QVAdInfo& info, const QVReward& reward) override;

 private:
  using Record = std::shared_ptr<GEAdTrackingRecord>;

  void OnAdReturn();  // the player is back from where a click has led
  void LogDevicesInfo();

  Record Find(const std::string& adUnitId) const;
  Record RecordOfLoad(const std::string& adUnitId, int64_t time);
  // Puts the event into the unit's record and answers it; null when the unit has none.
  Record Note(AdEvent event, const QVAdInfo& info);

  void ReportRequest(const GEAdTrackingRecord& record, const char* result);
  void ReportLive(const char* name, int type, int64_t time, const GEAdTrackingRecord& record, int64_t duration);
  void ReportReward(const GEAdTrackingRecord& record, const QVAdInfo& info, bool isFinished);
  void Report(const GEReportData& data);

  std::shared_ptr<IGEAdReportParamsProvider> _provider;
  std::shared_ptr<IGEAdLogKitReporter> _kitReporter;
  CommonGEParams _params;
  std::map<std::string, Record> _records;         // by ad unit
  std::map<std::string, int64_t> _earlyRequests;  // of units whose last advert is still on the screen: the time
  std::map<std::string, bool> _rewardStatusMap;   // by ad unit: whether the reward was received
  Record _latestClickAdTrackingRecord;            // until the player returns
};

}  // namespace Ads
