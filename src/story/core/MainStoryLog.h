#pragma once

#include <exception>
#include <string>
#include <utility>

#include "kit/story/ILogger.h"

namespace Story {

// Every line that the story writes, and every failure that it has caught.
class MainStoryLog {
 public:
  static void Log(const std::string& message) { App::ILogger::Current().Log(message); }
  static void LogFatal(const std::string& message, const std::exception_ptr& exception = nullptr) {
    App::ILogger::Current().LogFatal(message, exception);
  }

  // Runs the work; what it throws is reported and ends here. Answers whether it came through.
  template <class Work>
  static bool Guard(const std::string& message, Work&& work) {
    try {
      std::forward<Work>(work)();
      return true;
    } catch (...) {
      LogFatal(message, std::current_exception());
      return false;
    }
  }
};

}  // namespace Story
