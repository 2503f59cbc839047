#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Ads {

// The game's channel to the attribution service.
class IAFKitReporter {
 public:
  virtual ~IAFKitReporter() = default;
  virtual void AFReport(const std::string& eventName, const Engine::Value::Object& param) = 0;
};

}  // namespace Ads
