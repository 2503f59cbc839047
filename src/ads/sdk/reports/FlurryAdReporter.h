#pragma once

#include <memory>
#include <string>

#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "ads/sdk/reports/IFlurryKitReporter.h"

namespace Ads {

// Tells the first analytics service what becomes of each place for adverts.
class FlurryAdReporter : public DefaultEmptyAdAnalysisReporter {
 public:
  explicit FlurryAdReporter(std::shared_ptr<IFlurryKitReporter> kit) : _kit(std::move(kit)) {}

  void OnAdWillShow(const std::string& placement, AdType type) override;
  void OnAdRequest(const std::string& requestSource, const std::string& adUnitId, AdType type) override;
  void OnAdDisplayed(const QVAdInfo& info) override;
  void OnAdClick(const QVAdInfo& info) override;
  void OnAdRevenuePaid(const QVAdInfo& info) override;

 private:
  void ReportNetwork(AdType type);  // how the device is connected

  std::shared_ptr<IFlurryKitReporter> _kit;
};

}  // namespace Ads
