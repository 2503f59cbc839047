#pragma once

#include <memory>
#include <string>

#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "ads/sdk/reports/IABTestKitReporter.h"

namespace Ads {

// Tells the comparison of player groups which adverts will be shown and what they have paid.
class ABTestAdReporter : public DefaultEmptyAdAnalysisReporter {
 public:
  explicit ABTestAdReporter(std::shared_ptr<IABTestKitReporter> kit) : _kit(std::move(kit)) {}

  void OnAdWillShow(const std::string& placement, AdType type) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;

 private:
  std::shared_ptr<IABTestKitReporter> _kit;
};

}  // namespace Ads
