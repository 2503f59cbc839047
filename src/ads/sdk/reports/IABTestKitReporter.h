#pragma once

#include <string>

namespace Ads {

// The game's channel to the service that compares groups of players.
class IABTestKitReporter {
 public:
  virtual ~IABTestKitReporter() = default;
  virtual void Report(const std::string& eventName) = 0;
  virtual void Report(const std::string& eventName, float eventValue) = 0;
};

}  // namespace Ads
