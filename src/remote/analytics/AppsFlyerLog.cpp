/*
 * Passes an event on to the attribution service, its values as texts, if the platform mask
 * contains the AF bit.
 */
#include "remote/analytics/AppsFlyerLog.h"

#include "remote/analytics/AttributionService.h"
#include "remote/analytics/ServerLog.h"

namespace Remote {

void AppsFlyerLog::DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) {
  if (platform & Platform::AF) AttributionService::Current().SendEvent(eventName, ToTexts(param));
}

}  // namespace Remote
