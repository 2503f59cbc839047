/*
 * Follows each ad unit through its life and turns what happens into report events. The handlers
 * look up the unit's record in _records, or create it for requests and loads, then add the event
 * and report with times taken from the record. A request that comes too early waits in
 * _earlyRequests, and the last clicked record waits in _latestClickAdTrackingRecord for the
 * player's return. Init has to run first, since it connects the provider's callbacks.
 */
#include "ads/game/records/GEAdReporter.h"

#include <utility>

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdUtils.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "ads/sdk/reports/AdAnalysisReport.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

using Engine::Value;

namespace {

int64_t Now() { return Foundation::DateTimeUtils::GetUtcNowTimeStamp(); }

const char* FormatAdTypeFormat(AdType type) {
  return type == AdType::Banner ? "banner" : type == AdType::Interstitial ? "interstitial" : "rewardedvideo";
}

const char* FormatAdTypePlacementName(AdType type) {
  return type == AdType::Banner ? "Banner" : type == AdType::Interstitial ? "Interstitial" : "Reward";
}

template <class Meta>
Meta LiveMeta(const QVAdInfo& info, AdType type, int64_t duration) {
  Meta meta;
  meta.Vendor = QVAdExtened::FormatNetwork(info);
  meta.Id = QVAdUtils::FormatAdUnitId(info);
  meta.Ecpm = QVAdExtened::Ecpm(info);
  meta.AdChanceName = info.Placement;
  meta.AdFormat = FormatAdTypeFormat(type);
  meta.Duration = duration;
  return meta;
}

}  // namespace

void GEAdReporter::Init() {
  _params.InitGEParams();
  _provider->OnAdReturn(Engine::Bind(this, &GEAdReporter::OnAdReturn));
  _provider->OnDeviceInfoLog(Engine::Bind(this, &GEAdReporter::LogDevicesInfo));
}

// --- What happens to adverts

void GEAdReporter::OnAdRequest(const std::string&, const std::string& adUnitId, AdType adType) {
  // A unit without a record, or with an ended one, starts afresh. One that still waits for its
  // load keeps its first request time. At later stages only the time is set aside, and Note opens
  // the new record once the old one has ended.
  const Record record = Find(adUnitId);
  if (!record || record->HasEnded()) {
    _records[adUnitId] = std::make_shared<GEAdTrackingRecord>(adType, Now());
  } else if (record->LastEvent() != AdEvent::Request) {
    _earlyRequests[adUnitId] = Now();
  }
}

// The call brings a placement but no ad unit id, so no record is involved and placement_tagid is
// left unset.
void GEAdReporter::OnAdWillShow(const std::string& adPlacement, AdType adType) {
  AdChanceEventMeta meta;
  meta.AdChanceName = adPlacement;
  meta.AdFormat = FormatAdTypeFormat(adType);
  meta.StartTime = Now();
  Report({.EventTime = meta.StartTime,
          .EventName = "ad_chance",
          .EventType = 1,
          .PlacementName = FormatAdTypePlacementName(adType),
          .EventMeta = Engine::Describe(meta)});
}

void GEAdReporter::OnAdLoaded(const QVAdInfo& info) {
  const Record record = RecordOfLoad(info.AdUnitId, info.EventTime);
  record->SetAdInfo(info);
  record->AddAdEvent(AdEvent::Loaded, info.EventTime);
  ReportRequest(*record, "match");
}

void GEAdReporter::OnAdLoadFailed(const std::string&, const QVAdError& error) {
  const Record record = RecordOfLoad(error.AdUnitId, error.EventTime);
  record->AddAdEvent(AdEvent::LoadFailed, error.EventTime);
  ReportRequest(*record, "error");
}

void GEAdReporter::OnAdDisplayed(const QVAdInfo& info) {
  if (const Record record = Note(AdEvent::Displayed, info)) {
    const int64_t displayed = record->TimeOf(AdEvent::Displayed);
    const int64_t clicked = record->TimeOf(AdEvent::Click);
    ReportLive("ad_impression", 2, displayed, *record, clicked > 0 ? displayed - clicked : 0);
  }
  // Cleared at each display, so a reward from an earlier view of the unit does not count for this
  // one. OnUserRewarded has to come before OnAdHidden for the report to say finished.
  if (info.AdType == AdType::Reward) _rewardStatusMap[info.AdUnitId] = false;
}

void GEAdReporter::OnDisplayFailed(const QVAdInfo& info, const QVAdError&) { Note(AdEvent::DisplayFailed, info); }
void GEAdReporter::OnAdRevenuePaid(const QVAdInfo& info) { Note(AdEvent::RevenuePaid, info); }

void GEAdReporter::OnUserRewarded(const QVAdInfo& info, const QVReward&) {
  Note(AdEvent::UserRewarded, info);
  if (info.AdType == AdType::Reward) _rewardStatusMap[info.AdUnitId] = true;
}

void GEAdReporter::OnAdHidden(const QVAdInfo& info) {
  const Record record = Note(AdEvent::Hidden, info);
  // Closing the advert counts as coming back from its click, so ad_return goes out ahead of
  // ad_reward.
  OnAdReturn();
  if (record && info.AdType == AdType::Reward) ReportReward(*record, info, _rewardStatusMap[info.AdUnitId]);
}

void GEAdReporter::OnAdClick(const QVAdInfo& info) {
  const Record record = Note(AdEvent::Click, info);
  if (!record) return;
  const int64_t clicked = record->TimeOf(AdEvent::Click);
  // Banners are measured from their load, the others from their display: shown at 1000 and clicked
  // at 4500 gives 3500. Without a start time the duration is -1.
  const int64_t since = record->TimeOf(record->Type() == AdType::Banner ? AdEvent::Loaded : AdEvent::Displayed);
  ReportLive("ad_click", 3, clicked, *record, since > 0 ? clicked - since : -1);
  _latestClickAdTrackingRecord = record;
}

void GEAdReporter::OnAdReturn() {
  // Taking the record out lets one click yield at most one ad_return, whether OnAdHidden or the
  // provider's callback comes first. Clicked at 10000 and back at 25000 gives 15000.
  const Record record = std::exchange(_latestClickAdTrackingRecord, nullptr);
  if (!record || record->TimeOf(AdEvent::Click) == 0) return;
  ReportLive("ad_return", 4, Now(), *record, Now() - record->TimeOf(AdEvent::Click));
}

void GEAdReporter::LogDevicesInfo() {
  _kitReporter->LogDeviceInfo(_params.GetDeviceInfoDict());
  if (auto* log = QVAdManager::AdAnalysisReport().GetEsAdReporter()) log->ReportEs("ge_device_info", {});
}

// --- Their records

GEAdReporter::Record GEAdReporter::Find(const std::string& adUnitId) const {
  const auto found = _records.find(adUnitId);
  return found == _records.end() ? nullptr : found->second;
}

// A banner that loads by itself begins a new request each time, and nobody has announced it.
GEAdReporter::Record GEAdReporter::RecordOfLoad(const std::string& adUnitId, int64_t time) {
  Record& record = _records[adUnitId];
  // A banner record past Request has had its answer, so this load needs a new record, with the
  // load's time as its start. Interstitial and reward records are kept whatever their last event.
  const bool isNextBanner = record && record->Type() == AdType::Banner && record->LastEvent() != AdEvent::Request;
  if (!record || isNextBanner) record = std::make_shared<GEAdTrackingRecord>(AdType::Banner, time);
  return record;
}

GEAdReporter::Record GEAdReporter::Note(AdEvent event, const QVAdInfo& info) {
  const Record record = Find(info.AdUnitId);
  // Events for a unit that was neither requested nor loaded are dropped, and callers have to
  // expect null.
  if (!record) return nullptr;
  // Added before the check below, because HasEnded has to take this event into account.
  record->AddAdEvent(event, info.EventTime);
  record->SetAdInfo(info);
  // The SDK asks for the next advert before the reports hear that this one is over.
  if (const auto early = _earlyRequests.find(info.AdUnitId); early != _earlyRequests.end() && record->HasEnded()) {
    // A request set aside at 5000 gives the new record 5000 as its start. The local record still
    // points to the old one, which the caller needs for its report.
    _records[info.AdUnitId] = std::make_shared<GEAdTrackingRecord>(record->Type(), early->second);
    _earlyRequests.erase(early);
  }
  return record;
}

// --- Their reports

void GEAdReporter::ReportRequest(const GEAdTrackingRecord& record, const char* result) {
  // After a failed load there may be no info; vendor and id are then empty and the price is 0.
  const auto& info = record.AdInfo();
  AdRequestEventMeta meta;
  meta.Ecpm = info ? QVAdExtened::Ecpm(*info) : 0;
  meta.RequestList.push_back({.Vendor = info ? QVAdExtened::FormatNetwork(*info) : "",
                              .AdFormat = FormatAdTypeFormat(record.Type()),
                              .Id = info ? QVAdUtils::FormatAdUnitId(*info) : "",
                              .LoadResult = result,
                              .StartTime = record.TimeOf(AdEvent::Request),
                              .EndTime = Now()});
  Report({.EventTime = Now(),
          .EventName = "request_summary",
          .EventType = 0,
          .RequestId = record.RequestId(),
          .PlacementName = FormatAdTypePlacementName(record.Type()),
          .PlacementTagId = info ? info->AdUnitId : "",
          .EventMeta = Engine::Describe(meta)});
}

void GEAdReporter::ReportLive(const char* name, int type, int64_t time, const GEAdTrackingRecord& record,
                              int64_t duration) {
  // The info has to be set. Note does that for each caller, since the record that OnAdReturn uses
  // also went through it.
  const QVAdInfo& info = *record.AdInfo();
  Report({.EventTime = time,
          .EventName = name,
          .EventType = type,
          .RequestId = record.RequestId(),
          .PlacementName = FormatAdTypePlacementName(record.Type()),
          .PlacementTagId = info.AdUnitId,
          .EventMeta = Engine::Describe(LiveMeta<AdLiveEventMeta>(info, record.Type(), duration))});
}

void GEAdReporter::ReportReward(const GEAdTrackingRecord& record, const QVAdInfo& info, bool isFinished) {
  const int64_t displayed = record.TimeOf(AdEvent::Displayed);
  // Displayed at 2000 and reported at 32000 gives 30000; -1 means that no display was noted.
  auto meta = LiveMeta<AdRewardEventMeta>(info, AdType::Reward, displayed > 0 ? Now() - displayed : -1);
  meta.AdFinish = isFinished;
  Report({.EventTime = Now(),
          .EventName = "ad_reward",
          .EventType = 5,
          .RequestId = record.RequestId(),
          .PlacementName = FormatAdTypePlacementName(AdType::Reward),
          .PlacementTagId = info.AdUnitId,
          .EventMeta = Engine::Describe(meta)});
}

void GEAdReporter::Report(const GEReportData& data) {
  Value::Object event = _params.GetEventInfoDict();
  event.Set("event_time", data.EventTime);
  event.Set("event_name", data.EventName);
  event.Set("event_type", data.EventType);
  event.Set("request_id", data.RequestId);
  event.Set("placement_name", data.PlacementName);
  // An ad_chance has no tag, so the key is missing there, while a request without info sends an
  // empty one.
  if (data.PlacementTagId) event.Set("placement_tagid", *data.PlacementTagId);
  event.Set("event_meta", data.EventMeta);
  _kitReporter->ReportAdEvent(event);
}

}  // namespace Ads
