/*
 * Passes events with the Firebase bit to the typed analytics service and drops them while it is
 * unavailable. The parameters go into a new object, so the caller's param stays as it is.
 */
#include "remote/analytics/FirebaseLog.h"

#include "foundation/data/ValueUtils.h"
#include "remote/analytics/FirebaseInitializer.h"
#include "remote/analytics/ServerLog.h"
#include "remote/analytics/TextMap.h"
#include "remote/analytics/TypedAnalyticsService.h"

namespace Remote {

using Engine::Value;

void FirebaseLog::DoLog(int platform, const std::string& eventName, Value::Object& param) {
  if (!(platform & Platform::Firebase) || !FirebaseInitializer::FirebaseAvailable()) return;
  Value::Object typed;
  for (const auto& [name, value] : param) {
    const std::string text = FormatValue(value);
    // This one parameter is sent as a number, all others as texts: "12.5" arrives here as 12.5,
    // but under another name as the text "12.5".
    if (name == TypedAnalyticsService::ValueParameter) {
      double number = 0;
      Foundation::ValueUtils::DoubleTryParse(text, number);
      typed.Set(name, number);
    } else {
      typed.Set(name, text);
    }
  }
  TypedAnalyticsService::Current().LogEvent(eventName, typed);
}

}  // namespace Remote
