/*
 * Turns the start and each event into a line of the CallFile under the service name "analytics".
 */
#include "remote/analytics/AnalyticsService.h"

#include "remote/analytics/CallFile.h"

namespace Remote {

void AnalyticsService::Start(const std::string& key, const Options& options) {
  // Only whether there is a key is written, so the key's text stays out of the file.
  CallFile::Write("analytics", "start",
                  {{"has_key", !key.empty()},
                   {"reports_crashes", options.ReportsCrashes},
                   {"logs", options.Logs},
                   {"verbose", options.IsVerbose}});
}

void AnalyticsService::LogEvent(const std::string& name, const TextMap& param) {
  CallFile::Write("analytics", "log", {{"name", name}, {"param", ToValue(param)}});
}

}  // namespace Remote
