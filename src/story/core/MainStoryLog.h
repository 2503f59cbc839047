#pragma once

#include <exception>
#include <string>

#include "kit/story/ILogger.h"

namespace Story {

// Every line that the story writes, and every failure that it has caught.
class MainStoryLog {
 public:
  static void Log(const std::string& message) { App::ILogger::Current().Log(message); }
  static void LogFatal(const std::string& message, const std::exception_ptr& exception = nullptr) {
    App::ILogger::Current().LogFatal(message, exception);
  }
};

}  // namespace Story
