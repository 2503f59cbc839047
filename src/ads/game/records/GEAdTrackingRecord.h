#pragma once

#include <optional>
#include <string>
#include <vector>

#include "ads/game/records/AdEventRecord.h"
#include "ads/sdk/ads/QVAdInfo.h"

namespace Ads {

// The life of one request of an ad unit, from the request to its end.
class GEAdTrackingRecord {
 public:
  GEAdTrackingRecord(AdType type, int64_t requestTime);

  const std::string& RequestId() const { return _requestId; }
  AdType Type() const { return _type; }
  const std::optional<QVAdInfo>& AdInfo() const { return _adInfo; }
  void SetAdInfo(const QVAdInfo& info) { _adInfo = info; }

  void AddAdEvent(AdEvent event, int64_t time);  // leaves out what cannot follow on the events so far
  int64_t TimeOf(AdEvent event) const;           // the first time; 0 when it has not happened
  AdEvent LastEvent() const { return _events.back().Event; }
  bool HasEnded() const;

 private:
  bool Has(AdEvent event) const;
  bool Accepts(AdEvent event) const;

  std::string _requestId;
  AdType _type;
  std::optional<QVAdInfo> _adInfo;  // the last one known
  std::vector<AdEventRecord> _events;
};

}  // namespace Ads
