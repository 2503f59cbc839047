#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Ads {

// The game's channel to the first analytics service.
class IFlurryKitReporter {
 public:
  virtual ~IFlurryKitReporter() = default;
  virtual void FlurryReport(const std::string& eventName, const Engine::Value::Object& param) = 0;
};

}  // namespace Ads
