/*
 * Walks one advert type's tiers, numbered from 1 for the cheapest. _curTier is the next to load:
 * it steps down after a failure and returns to the base tier, or to the start tier while there is
 * no base, after a success. The base tier is first set by repeated loads on one tier, then moved
 * by SetBaseTier, which also stores, publishes and reports it. The owner must tell of a result
 * before it asks GetUnitId again, because the notice moves _curTier.
 */
#include "ads/sdk/units/QVAdUnitIdAdTypeWaterFallStrategy.h"

#include <algorithm>
#include <stdexcept>

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "ads/sdk/host/AdLogger.h"
#include "ads/sdk/reports/AdAnalysisReport.h"
#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

using Foundation::DateTimeUtils;

namespace {
std::string BaseTierKey(AdType type) { return "unit_id_base_level_" + KeyOf(type); }
}  // namespace

QVAdUnitIdAdTypeWaterFallStrategy::QVAdUnitIdAdTypeWaterFallStrategy(AdType type)
    : QVAdTypeFindStrategy(type), _config(WaterFallConfig::GenerateForAdType(type)) {
  for (const std::string& id : _config.TierAdUnitIds) {
    // Owns searches the tiers added so far, so the test has to come before the unit itself is
    // added.
    if (Owns(id)) throw std::invalid_argument("The ad unit " + id + " stands in two tiers");
    _tiers.push_back({id});
  }
  // A stored tier beyond the present number of tiers counts as no base tier, so a shorter
  // configuration starts the search anew.
  _baseTier = QVAdManager::BasicPreferences().GetInt(BaseTierKey(type), -1);
  // Must run before _curTier is chosen, or the first load would still use the tier from before the
  // rise.
  RiseAfterPause();
  _curTier = HasBaseTier() ? _baseTier : _config.StartTier;
  PublishBaseTier();
}

std::string QVAdUnitIdAdTypeWaterFallStrategy::GetUnitId() {
  // The clamp below needs at least one tier, as its upper bound must not be less than 1.
  if (_tiers.empty()) {
    AdLogger::LogFatal("[WaterFall-" + NameOf(Type()) + "]: Tier Error " + std::to_string(_curTier));
    return "";
  }
  _curTier = std::clamp(_curTier, 1, TierCount());
  return At(_curTier).UnitId;
}

std::optional<std::string> QVAdUnitIdAdTypeWaterFallStrategy::GetReadyUnitID() const {
  for (const Tier& tier : _tiers) {
    if (IsLoaded(tier.UnitId)) return tier.UnitId;
  }
  return std::nullopt;
}

int QVAdUnitIdAdTypeWaterFallStrategy::TierOf(const std::string& adUnitId) const {
  const auto found =
      std::find_if(_tiers.begin(), _tiers.end(), [&](const Tier& tier) { return tier.UnitId == adUnitId; });
  return found == _tiers.end() ? 0 : static_cast<int>(found - _tiers.begin()) + 1;
}

// Expects a unit of its own: for a foreign one TierOf gives 0, which At cannot index.
void QVAdUnitIdAdTypeWaterFallStrategy::OnAdLoaded(const QVAdInfo& info) {
  const int loaded = TierOf(info.AdUnitId);
  // In this mode a load on tier 3 clears the failures of tiers 1 to 3; otherwise a load clears
  // them on the base tier alone.
  if (_config.DynamicNewDemote) {
    for (int tier = 1; tier <= loaded; ++tier) At(tier).FailCount = 0;
  } else if (loaded == _baseTier) {
    At(loaded).FailCount = 0;
  }

  if (HasBaseTier()) {
    // The first tier to reach BaseTierLimitTimes loads becomes the base. With a limit of 3, loads
    // on tiers 2, 1, 2, 2 choose tier 2.
    Assess(info);
  } else if (++At(loaded).LoadedCount >= _config.BaseTierLimitTimes) {
    SetBaseTier(loaded, "initial");
  }
  _curTier = HasBaseTier() ? _baseTier : _config.StartTier;
  AdLogger::Log(ToString());
}

void QVAdUnitIdAdTypeWaterFallStrategy::Assess(const QVAdInfo& info) {
  if (!CanRise()) return;
  // The bound is that of the base tier, even when the advert came from a lower one.
  if (QVAdExtened::Ecpm(info) > _config.GetUpgradeEcpmBound(_baseTier)) {
    ++_dearLoads;
  } else if (MustDearLoadsFollow()) {
    _dearLoads = 0;
  }
  RiseIfDear();
}

// Unlike Assess, a cheap advert here does not break a row of dear ones, and _curTier moves only
// when the base tier has risen.
void QVAdUnitIdAdTypeWaterFallStrategy::AlternateUploadBaseTier(const QVAdInfo& info) {
  if (!CanRise()) return;
  if (QVAdExtened::Ecpm(info) > _config.GetUpgradeEcpmBound(_baseTier)) ++_dearLoads;
  if (RiseIfDear()) _curTier = _baseTier;
}

bool QVAdUnitIdAdTypeWaterFallStrategy::RiseIfDear() {
  if (_dearLoads < _config.UpgradeLimitTimes) return false;
  // At the session's limit the count of dear loads is kept, so a further call that still finds it
  // high enough reports the restriction again.
  if (_rises >= _config.SessionUpgradeTimes) {
    Report("adunit_upgread_restricted", {});
    return false;
  }
  _dearLoads = 0;
  ++_rises;
  SetBaseTier(_baseTier + 1, "up");
  return true;
}

bool QVAdUnitIdAdTypeWaterFallStrategy::OnAdLoadFailed(const QVAdError& error) {
  const int failed = TierOf(error.AdUnitId);
  const std::vector<int> excluded = QVAdManager::AdRepository().GetExcludeErrorType();
  // Excluded error codes leave the base tier and its counts alone, yet the next load still goes
  // one tier down.
  if (HasBaseTier() && std::find(excluded.begin(), excluded.end(), error.Code) == excluded.end()) {
    if (MustDearLoadsFollow()) _dearLoads = 0;
    if (_config.DynamicNewDemote || failed == _baseTier) Demote(failed);
  }
  if (_curTier > 1) --_curTier;
  AdLogger::Log(ToString());
  // True makes the caller load the tier below at once. After a failure on tier 3, _curTier goes
  // from 3 to 2 and 2 is loaded; after one on tier 1 the caller's retry takes over.
  return failed > 1;
}

void QVAdUnitIdAdTypeWaterFallStrategy::Demote(int failedTier) {
  if (_baseTier == 1) {
    for (Tier& tier : _tiers) tier.FailCount = 0;
    return;
  }
  const int failures = ++At(failedTier).FailCount;
  // A lower tier gathers failures without moving the base. With a limit of 2 and base 3, one
  // failure on tier 2 is remembered, so once the base has fallen to 2, a single further failure
  // there lowers it to 1.
  if (failedTier != _baseTier || failures < _config.DemoteLimitTimes) return;
  At(failedTier).FailCount = 0;
  SetBaseTier(_baseTier - 1, "down");
}

bool QVAdUnitIdAdTypeWaterFallStrategy::MustDearLoadsFollow() const {
  return !QVAdManager::AdRepository().GetConfigBool(KeyOf(Type()) + "_upgrade_type", false);
}

void QVAdUnitIdAdTypeWaterFallStrategy::RiseAfterPause() {
  if (!HasBaseTier() || !IsBackAfterPause()) return;
  constexpr int ToStartTier = 1;
  constexpr int OneTier = 2;
  const int how = QVAdManager::AdRepository().GetConfigInt(KeyOf(Type()) + "_interval_up_type", ToStartTier);
  // With base 2 and start tier 4, the first way aims at 4 and the second at 3. Other settings keep
  // the base, and a target that is not higher is dropped below.
  const int target = how == ToStartTier ? _config.StartTier : how == OneTier ? _baseTier + 1 : _baseTier;
  if (target <= _baseTier || target > TierCount()) return;
  ++_rises;
  SetBaseTier(target, "interval_up");
}

// Stores the present time as a side effect, so it should be asked once per start: a second call
// would measure from the first.
bool QVAdUnitIdAdTypeWaterFallStrategy::IsBackAfterPause() const {
  const int hours = QVAdManager::AdRepository().GetConfigInt(KeyOf(Type()) + "_cold_start_interval", -1);
  if (hours <= 0) return false;

  const std::string key = KeyOf(Type()) + "_ad_cold_start_time_key";
  IBasicPreferences& preferences = QVAdManager::BasicPreferences();
  const int64_t before = Engine::Invariant::ToLong(preferences.GetString(key, "0")).value_or(0);
  const int64_t now = DateTimeUtils::GetCurrentTimestamp();
  preferences.SetString(key, std::to_string(now));
  // Nothing stored means a first start, not a pause. The division drops part hours: 23 hours 59
  // minutes is not yet 24.
  return before != 0 && (now - before) / DateTimeUtils::OneHour >= hours;
}

void QVAdUnitIdAdTypeWaterFallStrategy::SetBaseTier(int tier, const char* reason) {
  // Compares with the old base tier, so it must stand before the assignment. Where dear loads
  // count in total, a fall starts them afresh.
  if (tier < _baseTier && !MustDearLoadsFollow()) _dearLoads = 0;
  _baseTier = tier;
  QVAdManager::BasicPreferences().SetInt(BaseTierKey(Type()), tier);
  for (Tier& each : _tiers) each.LoadedCount = 0;
  PublishBaseTier();
  Report("base_id_change", {{"base_id", _baseTier}, {"change_type", reason}});
}

void QVAdUnitIdAdTypeWaterFallStrategy::PublishBaseTier() const {
  if (ESAdReporter* reporter = QVAdManager::AdAnalysisReport().GetEsAdReporter()) {
    // Zero stands for no base tier yet.
    reporter->SetESCommonParams(KeyOf(Type()) + "_base_id", HasBaseTier() ? _baseTier : 0);
  }
}

void QVAdUnitIdAdTypeWaterFallStrategy::Report(const std::string& eventName,
                                               const Engine::Value::Object& fields) const {
  ESAdReporter* reporter = QVAdManager::AdAnalysisReport().GetEsAdReporter();
  if (!reporter) return;
  Engine::Value::Object param{{"ad_type", KeyOf(Type())}};
  for (const auto& [name, value] : fields) param.Set(name, value);
  reporter->ReportEs(eventName, param);
}

std::string QVAdUnitIdAdTypeWaterFallStrategy::ToString() const {
  std::vector<std::string> failures;
  std::vector<std::string> loads;
  for (const Tier& tier : _tiers) {
    failures.push_back("[" + tier.UnitId + ", " + std::to_string(tier.FailCount) + "]");
    loads.push_back("[" + tier.UnitId + ", " + std::to_string(tier.LoadedCount) + "]");
  }
  return "[WaterFall-" + NameOf(Type()) + "] Cur Tier " + std::to_string(_curTier) + ", Base " +
         std::to_string(_baseTier) + "  Base DownFaileCount " + Engine::Invariant::Join(failures, "-") +
         "  To Set Base Success Count " + Engine::Invariant::Join(loads, "-") + "  Total Up Count " +
         std::to_string(_rises) + " ,Base Try Up ECPM Above " + std::to_string(_dearLoads);
}

}  // namespace Ads
