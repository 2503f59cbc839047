#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Ads {

// The game's channel to its collection server.
class IESKitReporter {
 public:
  virtual ~IESKitReporter() = default;
  virtual void ESReport(const std::string& eventName, const Engine::Value::Object& param) = 0;
  // A field that every event of the game carries from now on.
  virtual void SetESCommonParams(const std::string& key, const Engine::Value& value) = 0;
};

}  // namespace Ads
