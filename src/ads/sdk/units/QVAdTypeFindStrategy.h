#pragma once

#include <optional>
#include <string>

#include "ads/sdk/ads/QVAdError.h"
#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// Finds the ad unit of one advert type: the one to load next, and the one to show.
class QVAdTypeFindStrategy {
 public:
  explicit QVAdTypeFindStrategy(AdType type) : _type(type) {}
  virtual ~QVAdTypeFindStrategy() = default;

  AdType Type() const { return _type; }
  bool IsReady() const { return GetReadyUnitID().has_value(); }

  virtual std::string GetUnitId() = 0;                            // empty when there is none to load
  virtual std::optional<std::string> GetReadyUnitID() const = 0;  // one whose advert is loaded
  virtual bool Owns(const std::string& adUnitId) const = 0;

  // Told of its own units. After a failure: whether GetUnitId is to be loaded at once, without a pause.
  virtual void OnAdLoaded(const QVAdInfo&) {}
  virtual bool OnAdLoadFailed(const QVAdError&) { return false; }

 protected:
  // A banner is never ready: it shows itself as soon as it has loaded.
  bool IsLoaded(const std::string& adUnitId) const {
    return _type != AdType::Banner && Engine::AdMediation::Current().IsReady(FormatOf(_type), adUnitId);
  }

 private:
  AdType _type;
};

}  // namespace Ads
