#pragma once

#include <memory>
#include <string>

#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "ads/sdk/reports/IAFKitReporter.h"

namespace Ads {

// Tells the attribution service which adverts will be shown and what they have paid.
class AFAdReporter : public DefaultEmptyAdAnalysisReporter {
 public:
  explicit AFAdReporter(std::shared_ptr<IAFKitReporter> kit) : _kit(std::move(kit)) {}

  void OnAdWillShow(const std::string& placement, AdType type) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;

 private:
  std::shared_ptr<IAFKitReporter> _kit;
};

}  // namespace Ads
