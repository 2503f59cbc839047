#pragma once

#include "ads/game/records/IGEAdLogKitReporter.h"

namespace Ads {

// The way of ad-event records to their own collection.
class GEAdLogKitReporter : public IGEAdLogKitReporter {
 public:
  void ReportAdEvent(const Engine::Value::Object& event) override;
  void LogDeviceInfo(const Engine::Value::Object& info) override;
};

}  // namespace Ads
