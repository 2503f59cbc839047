#pragma once

#include <string>
#include <vector>

#include "ads/sdk/units/QVAdTypeFindStrategy.h"
#include "ads/sdk/units/WaterFallConfig.h"
#include "engine/base/Value.h"

namespace Ads {

// One type's units in tiers, the dearer the higher. A load that fails tries the tier below; one that succeeds returns
// to the base tier. That rises when its adverts pay more than the country's bound, falls when they fail to come, and
// outlives the run.
class QVAdUnitIdAdTypeWaterFallStrategy : public QVAdTypeFindStrategy {
 public:
  explicit QVAdUnitIdAdTypeWaterFallStrategy(AdType type);  // throws when a unit stands in two tiers

  std::string GetUnitId() override;
  std::optional<std::string> GetReadyUnitID() const override;  // of the lowest tier that has one
  bool Owns(const std::string& adUnitId) const override { return TierOf(adUnitId) != 0; }

  void OnAdLoaded(const QVAdInfo& info) override;
  bool OnAdLoadFailed(const QVAdError& error) override;
  void AlternateUploadBaseTier(const QVAdInfo& info);  // the unit beside the waterfall has loaded

 private:
  struct Tier {
    std::string UnitId;
    int FailCount = 0;
    int LoadedCount = 0;
  };

  int TierCount() const { return static_cast<int>(_tiers.size()); }
  int TierOf(const std::string& adUnitId) const;  // 0: none
  Tier& At(int tier) { return _tiers[tier - 1]; }

  bool HasBaseTier() const { return _baseTier > 0 && _baseTier <= TierCount(); }
  bool CanRise() const { return HasBaseTier() && _baseTier < TierCount(); }
  void SetBaseTier(int tier, const char* reason);
  void PublishBaseTier() const;
  void Report(const std::string& eventName, const Engine::Value::Object& fields) const;

  bool IsBackAfterPause() const;
  void RiseAfterPause();
  bool MustDearLoadsFollow() const;  // or do they count in total
  void Assess(const QVAdInfo& info);
  bool RiseIfDear();
  void Demote(int failedTier);
  std::string ToString() const;

  WaterFallConfig _config;
  std::vector<Tier> _tiers;
  int _baseTier = -1;  // out of range until it is found
  int _curTier = 1;    // the one to load next
  int _dearLoads = 0;
  int _rises = 0;  // in this run
};

}  // namespace Ads
