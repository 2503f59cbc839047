/*
 * Sends an event to the first outside analytics service as texts, putting an "event_count" of "1"
 * ahead of the event's own parameters.
 */
#include "remote/analytics/FlurryLog.h"

#include "remote/analytics/AnalyticsService.h"
#include "remote/analytics/ServerLog.h"

namespace Remote {

void FlurryLog::DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) {
  if (!(platform & Platform::Flurry)) return;
  TextMap texts{{"event_count", "1"}};
  for (const auto& [name, value] : param) texts.Add(name, FormatValue(value));
  AnalyticsService::Current().LogEvent(eventName, texts);
}

}  // namespace Remote
