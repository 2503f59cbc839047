#pragma once

#include "foundation/log/LogManager.h"
#include "kit/story/ILogger.h"

namespace App {

// Only the story's faults are kept.
class Logger : public ILogger {
 public:
  void LogFatal(const std::string& message, const std::exception_ptr& exception) override {
    Foundation::LogManager::LogFatal(message, exception, "MainStory", Foundation::FatalLevel::P1);
  }
};

}  // namespace App
