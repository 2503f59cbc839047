/*
 * Gives static access to three replaceable services, owned by one shared instance that is built on
 * first use.
 */
#pragma once

#include <memory>

#include "remote/analytics/IAnalyticsService.h"
#include "remote/analytics/IAttributionService.h"
#include "remote/analytics/ITypedAnalyticsService.h"

namespace Remote {

// The outside services in use: those that write their calls to a file, until others are set.
class OutsideServices {
 public:
  static IAnalyticsService& Analytics() { return *Current()._analytics; }
  static IAttributionService& Attribution() { return *Current()._attribution; }
  static ITypedAnalyticsService& TypedAnalytics() { return *Current()._typedAnalytics; }

  // The pointer's interface picks the overload. The service held until now is destroyed, so
  // references got earlier from Analytics() dangle: set before others keep one. The getters
  // dereference without a check, so the pointer must not be null.
  static void Set(std::unique_ptr<IAnalyticsService> service) { Current()._analytics = std::move(service); }
  static void Set(std::unique_ptr<IAttributionService> service) { Current()._attribution = std::move(service); }
  static void Set(std::unique_ptr<ITypedAnalyticsService> service) { Current()._typedAnalytics = std::move(service); }

 private:
  OutsideServices();
  static OutsideServices& Current();

  std::unique_ptr<IAnalyticsService> _analytics;
  std::unique_ptr<IAttributionService> _attribution;
  std::unique_ptr<ITypedAnalyticsService> _typedAnalytics;
};

}  // namespace Remote
