#pragma once

#include "engine/base/Log.h"
#include "foundation/log/ILogger.h"

namespace Remote {

// Makes an error record of every fault that the log front reports, and of every exception that nobody caught.
class EsLogger : public Foundation::ILogger {
 public:
  void LogInfo(const std::string&) override {}
  void LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) override;

  void DoInit();  // listens to the engine's log from now on
  void DoDestroy();

 private:
  void OnEngineLog(const Engine::Log::Entry& entry);
};

}  // namespace Remote
