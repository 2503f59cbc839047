#pragma once

#include <string>

#include "engine/base/Provided.h"
#include "remote/analytics/TextMap.h"

namespace Remote {

// The first outside analytics service: events with texts. Here it writes its calls to the CallFile.
class AnalyticsService : public Engine::Provided<AnalyticsService> {
 public:
  struct Options {
    bool ReportsCrashes = false;
    bool Logs = true;
    bool IsVerbose = true;
  };

  virtual void Start(const std::string& key, const Options& options);
  virtual void LogEvent(const std::string& name, const TextMap& param);
};

}  // namespace Remote
