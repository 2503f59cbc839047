#pragma once

#include "engine/base/Value.h"

namespace Ads {

// Takes ad-event records on their way out.
class IGEAdLogKitReporter {
 public:
  virtual ~IGEAdLogKitReporter() = default;
  virtual void ReportAdEvent(const Engine::Value::Object& event) = 0;
  virtual void LogDeviceInfo(const Engine::Value::Object& info) = 0;
};

}  // namespace Ads
