/*
 * Hands each notice of paid revenue to the kit unchanged and leaves all else to the base class.
 * The kit is shared and must not be null.
 */
#pragma once

#include <memory>
#include <string>

#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "ads/sdk/reports/IFireBaseKitReporter.h"

namespace Ads {

// Tells the second analytics service of paid impressions.
class FireBaseAdReporter : public DefaultEmptyAdAnalysisReporter {
 public:
  explicit FireBaseAdReporter(std::shared_ptr<IFireBaseKitReporter> kit) : _kit(std::move(kit)) {}

  void OnAdRevenuePaid(const QVAdInfo& info) override { _kit->FireBaseReportAdImpression(info); }

 private:
  std::shared_ptr<IFireBaseKitReporter> _kit;
};

}  // namespace Ads
