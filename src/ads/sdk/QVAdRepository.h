#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ads/sdk/AdType.h"
#include "ads/sdk/host/IAuspex.h"

namespace Ads {

// One unit for each advert type.
struct QVAllAdTypeUnitIds {
  std::string BannerId;
  std::string InterstitialId;
  std::string RewardId;
};

// The SDK's settings, asked of the remote configuration each time.
class QVAdRepository {
 public:
  QVAdRepository(bool isDebugProduct, std::shared_ptr<IAuspex> auspex)
      : _isDebugProduct(isDebugProduct), _auspex(std::move(auspex)) {}

  int GetAdTypeRequestStartTime(AdType type) const;  // seconds from the start to the first load

  std::string GetBannerID() const;
  std::vector<std::string> GetWaterFallIds(AdType type) const;  // the lowest tier first
  QVAllAdTypeUnitIds GetGarbageIds() const;
  QVAllAdTypeUnitIds GetMaliciousIds() const;

  // A second unit that is loaded beside the waterfall; the dearer advert is shown.
  bool IsOpenAlternate(AdType type) const;
  std::string GetAlternateUnitId(AdType type) const;

  std::vector<int> GetExcludeErrorType() const;  // failures that say nothing about a unit

  // Whether banners are refreshed by the time that they have been seen, and that time.
  bool IsBannerManualRefresh() const;
  int GetBannerManualRefreshSecond(const std::string& networkName) const;

  int GetConfigInt(const std::string& key, int otherwise) const { return _auspex->GetGameIntValue(key, otherwise); }
  bool GetConfigBool(const std::string& key, bool otherwise) const { return _auspex->GetGameBoolValue(key, otherwise); }

 private:
  std::string OfProduct(const std::string& key) const { return _isDebugProduct ? key + "_t" : key; }
  std::string Text(const std::string& key) const { return _auspex->GetGameStringValue(key, ""); }
  QVAllAdTypeUnitIds IdsFor(const std::string& users) const;

  bool _isDebugProduct;
  std::shared_ptr<IAuspex> _auspex;
};

}  // namespace Ads
