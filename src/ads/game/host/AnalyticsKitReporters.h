/*
 * Declares four adapters without state, one for each outside service, behind the interfaces that
 * the SDK's reporters take. The launch step wraps each in the reporter of its kind.
 */
#pragma once

#include "ads/sdk/reports/IABTestKitReporter.h"
#include "ads/sdk/reports/IAFKitReporter.h"
#include "ads/sdk/reports/IFireBaseKitReporter.h"
#include "ads/sdk/reports/IFlurryKitReporter.h"

namespace Ads {

// The ways of the adverts' events to the outside services: attribution, both analytics services, experiments.

class AFKitReporter : public IAFKitReporter {
 public:
  void AFReport(const std::string& eventName, const Engine::Value::Object& param) override;
};

class FlurryKitReporter : public IFlurryKitReporter {
 public:
  void FlurryReport(const std::string& eventName, const Engine::Value::Object& param) override;
};

class FireBaseKitReporter : public IFireBaseKitReporter {
 public:
  // Takes the advert's info instead of ready parameters, since the event's fields are chosen in
  // this class.
  void FireBaseReportAdImpression(const QVAdInfo& info) override;
};

class ABTestKitReporter : public IABTestKitReporter {
 public:
  void Report(const std::string& eventName) override;
  void Report(const std::string& eventName, float eventValue) override;
};

}  // namespace Ads
