#pragma once

#include <string>

#include "remote/analytics/TextMap.h"

namespace Remote {

// The first outside analytics service: events with texts.
class IAnalyticsService {
 public:
  struct Options {
    bool ReportsCrashes = false;
    bool Logs = true;
    bool IsVerbose = true;
  };

  virtual ~IAnalyticsService() = default;
  virtual void Start(const std::string& key, const Options& options) = 0;
  virtual void LogEvent(const std::string& name, const TextMap& param) = 0;
};

}  // namespace Remote
