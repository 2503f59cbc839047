#pragma once

#include <optional>
#include <string>

#include "ads/sdk/ads/QVAdInfo.h"
#include "engine/base/Value.h"

namespace Ads {

// The advert of one ad unit. It is loaded and shown again and again.
class QVAd {
 public:
  explicit QVAd(std::string adUnitID) : _adUnitID(std::move(adUnitID)) {}
  virtual ~QVAd() = default;

  const std::string& AdUnitID() const { return _adUnitID; }
  const std::string& AdPlacement() const { return _adPlacement; }

  virtual void SetAdPlacement(const std::string& placement) { _adPlacement = placement; }
  virtual void Load() = 0;
  virtual void Show() = 0;

  void SetLoadedQVAdInfo(const QVAdInfo& info) { _loadedAdInfo = info; }
  const std::optional<QVAdInfo>& GetLoadedQVAdInfo() const { return _loadedAdInfo; }  // of the last load

  Engine::Value::Object ExternalParams;  // what reports of the shown advert say besides

 private:
  std::string _adUnitID;
  std::string _adPlacement;
  std::optional<QVAdInfo> _loadedAdInfo;
};

}  // namespace Ads
