/*
 * Wraps plain functions as launch steps: the work runs to its end within Launch, and then the step
 * reports itself finished.
 */
#include "app/start/CommonLaunchModules.h"

#include "app/start/Managers.h"
#include "remote/analytics/AdTrackingRequester.h"

namespace App {

namespace {
void RequestTracking() {
  using Remote::AdTrackingRequester;
  AdTrackingRequester::RequestWhenNeededWithOpportunity(AdTrackingRequester::Opportunity::ColdStart, {});
}
}  // namespace

Engine::Routine ShortModule::Launch() {
  _work();
  // Comes after the work, so the step does not count as finished while it still runs.
  Finish();
  co_return;
}

AppTrackingRequestLaunchModule::AppTrackingRequestLaunchModule() : ShortModule("AppTrackingRequest", RequestTracking) {}
CommonManagerLaunchModule::CommonManagerLaunchModule() : ShortModule("CommonManager", Managers::InitCommon) {}

}  // namespace App
