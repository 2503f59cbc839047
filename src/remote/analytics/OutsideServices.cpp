/*
 * Builds the one shared set of services on first use, filling each slot with an implementation
 * that records its calls.
 */
#include "remote/analytics/OutsideServices.h"

#include "remote/analytics/RecordedServices.h"

namespace Remote {

OutsideServices::OutsideServices()
    : _analytics(std::make_unique<RecordedAnalytics>()),
      _attribution(std::make_unique<RecordedAttribution>()),
      _typedAnalytics(std::make_unique<RecordedTypedAnalytics>()) {}

OutsideServices& OutsideServices::Current() {
  static OutsideServices current;
  return current;
}

}  // namespace Remote
