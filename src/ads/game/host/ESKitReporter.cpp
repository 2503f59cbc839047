/*
 * Prints an event for developers, then hands a copy of its parameters to the server log for the ES
 * platform.
 */
#include "ads/game/host/ESKitReporter.h"

#include "ads/game/host/AdEventLog.h"
#include "remote/analytics/ServerLog.h"

namespace Ads {

void ESKitReporter::ESReport(const std::string& eventName, const Engine::Value::Object& param) {
  AdEventLog::Print("ESLOG", eventName, param);
  Remote::ServerLog::Log(Remote::Platform::ES, eventName, Engine::Value::Object(param));
}

}  // namespace Ads
