/*
 * Turns advert events into named events with parameters and sends them through the kit. Most of
 * them start from CommonFields, which describes the advert. Paid impressions also raise counts and
 * revenue sums per type in the preferences, and these are set as common parameters of the kit. The
 * source of a request is held in memory per type until OnAdRequestStarted needs it.
 */
#include "ads/sdk/reports/ESAdReporter.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdUtils.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "ads/sdk/ads/QVBannerManualRefreshAd.h"

namespace Ads {

using Engine::Value;

namespace {

constexpr const char* TotalRewardsKey = "ArtRewardedAdManagerTotalRewardShowCountKey";
constexpr const char* TodayRewardsKey = "ArtRewardedAdManagerTodayRewardShowCountKey";
constexpr const char* RewardsDayKey = "_artRewardedAdManagerTodayRewardShowCountInstallDaysKey";

// Adds one to a stored number and answers the sum.
int Raise(const char* key) {
  IBasicPreferences& preferences = QVAdManager::BasicPreferences();
  // A key that was never stored counts as 0, so the first call answers 1.
  const int count = preferences.GetInt(key, 0) + 1;
  preferences.SetInt(key, count);
  return count;
}

}  // namespace

void ESAdReporter::OnAdChance(const std::string& placement, AdType type) {
  // Banners are left out here and in the next two methods, while their requests, loads and revenue
  // are reported.
  if (type == AdType::Banner) return;
  ReportEs("ad_chance", {{"ad_type", KeyOf(type)}, {"source", placement}});
}

void ESAdReporter::OnAdWillShowHinder(const std::string& placement, AdType type, const std::string& reason) {
  if (type == AdType::Banner) return;
  ReportEs("ad_willshow_hinder", {{"ad_type", KeyOf(type)}, {"source", placement}, {"reason", reason}});
}

void ESAdReporter::OnAdWillShow(const std::string& placement, AdType type) {
  if (type == AdType::Banner) return;
  ReportEs("ad_willshow", {{"source", placement}, {"ad_type", KeyOf(type)}});
}

void ESAdReporter::OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) {
  ReportEs("ad_request", {{"ad_type", KeyOf(type)}, {"request_source", requestSource}, {"ad_unit_id", adUnitId}});
  // One source per type, not per unit: when two units of a type are requested in a row, the later
  // source replaces the earlier one.
  _requestSources[type] = requestSource;
}

void ESAdReporter::OnAdRequestStarted(const std::string& adUnitId, AdType type) {
  Value::Object param{
      {"ad_type", KeyOf(type)}, {"ad_unit_id", adUnitId}, {"ad_unit_format", QVAdUtils::FormatAdType(type)}};
  // Looking up a type without a request adds an empty entry, and the field is then left out.
  if (const std::string& source = _requestSources[type]; !source.empty()) param.Set("request_source", source);
  ReportEs("ad_request_max", param);
}

void ESAdReporter::OnAdLoaded(const QVAdInfo& info) {
  Value::Object param = CommonFields(info);
  param.Set("max_code", "200");
  // The cast gives null when the unit is unknown or is another kind of advert, and the banner
  // fields are then left out.
  if (const auto* banner = dynamic_cast<QVBannerManualRefreshAd*>(QVAdManager::FindQVAd(info.AdUnitId))) {
    param.Set("banner_displayed_time", banner->GetBannerShowTime());
    // A banner may have no load record yet, so the previous network and revenue are sent only when
    // there is one.
    if (const auto& record = banner->LatestLoadRecord()) {
      param.Set("previous_network_name", record->VendorName);
      param.Set("previous_publisher_revenue", record->Revenue);
    }
  }
  ReportEs("ad_request_return", param);
}

void ESAdReporter::OnAdLoadFailed(const std::string&, const QVAdError& error) {
  // Shares its event name with OnAdLoaded; max_code tells them apart, 200 there and the error's
  // code here. There is no advert to describe, so CommonFields is not used.
  ReportEs(
      "ad_request_return",
      {{"max_code", std::to_string(error.Code)}, {"ad_type", KeyOf(error.AdType)}, {"ad_unit_id", error.AdUnitId}});
}

void ESAdReporter::OnAdHidden(const QVAdInfo& info) { ReportEs("ad_hidden", CommonFields(info)); }

void ESAdReporter::OnAdClick(const QVAdInfo& info) { ReportEs("ad_click", CommonFields(info)); }

void ESAdReporter::OnDisplayFailed(const QVAdInfo& info, const QVAdError&) {
  ReportEs("ad_display_failed", CommonFields(info));
}

void ESAdReporter::OnAdRevenuePaid(const QVAdInfo& info) {
  // Comes before the report, so the common parameters already include this impression when
  // ad_didshow is sent.
  CountImpression(info);
  Value::Object param = CommonFields(info);  // with the rewarded adverts before this one
  param.Set("currency", "USD");
  // Must stay after CommonFields. If 7 rewarded adverts are stored from earlier runs, the first
  // event of this run carries a total of 0, the count then becomes 8, and the second event carries
  // 8.
  if (info.AdType == AdType::Reward) IncreaseRewardShowCount();
  const QVAd* ad = QVAdManager::FindQVAd(info.AdUnitId);
  // The winner is sent only when the advert is still known and has such a parameter.
  if (const Value* winner = ad ? ad->ExternalParams.Find("winner") : nullptr) param.Set("winner", *winner);
  ReportEs("ad_didshow", param);
}

void ESAdReporter::CountImpression(const QVAdInfo& info) {
  IBasicPreferences& preferences = QVAdManager::BasicPreferences();
  const std::string countKey = QVAdUtils::GetAdTypeShowCountKey(info.AdType);
  // The stored count and the common parameter get the same number, so they cannot drift apart.
  SetESCommonParams(countKey, Raise(countKey.c_str()));

  const std::string revenueKey = QVAdUtils::GetAdTypeRevenueKey(info.AdType);
  // Adds to the sum of earlier runs, kept per advert type; a missing sum starts at 0.
  const float revenue = preferences.GetFloat(revenueKey, 0) + static_cast<float>(QVAdExtened::RevenuePositive(info));
  preferences.SetFloat(revenueKey, revenue);
  SetESCommonParams(revenueKey, revenue);
}

void ESAdReporter::IncreaseRewardShowCount() {
  IBasicPreferences& preferences = QVAdManager::BasicPreferences();
  _totalRewardShowCount = Raise(TotalRewardsKey);

  const int today = QVAdManager::BasicAdProvider().GetDaysAfterInstall();
  // Days are counted from the install. With day 3 and a count of 5 stored, the first reward on day
  // 4 clears the count and stores the new day, and the raise below makes it 1. Later rewards on
  // day 4 skip this block.
  if (preferences.GetInt(RewardsDayKey, 0) != today) {
    preferences.SetInt(TodayRewardsKey, 0);
    preferences.SetInt(RewardsDayKey, today);
  }
  _todayRewardShowCount = Raise(TodayRewardsKey);
}

Value::Object ESAdReporter::CommonFields(const QVAdInfo& info) const {
  Value::Object fields{{"ad_type", KeyOf(info.AdType)},
                       {"ad_unit_id", info.AdUnitId},
                       {"ad_unit_format", QVAdUtils::FormatAdType(info.AdType)},
                       {"network_name", QVAdExtened::FormatNetwork(info)},
                       {"source", info.Placement},
                       {"publisher_revenue", static_cast<float>(QVAdExtened::RevenuePositive(info))}};
  if (const std::string id = QVAdManager::BasicAdProvider().GetAFID(); !id.empty()) fields.Set("af_id", id);
  if (info.AdType == AdType::Reward) {
    // Taken from memory, not from the preferences, so they are 0 until IncreaseRewardShowCount has
    // run once.
    fields.Set("total_reward_show_count", _totalRewardShowCount);
    fields.Set("today_reward_show_count", _todayRewardShowCount);
  }
  return fields;
}

}  // namespace Ads
