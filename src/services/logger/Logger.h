#pragma once

#include <string>

namespace Services {

// Writes to the console and, through the bus, to the log file of the day.
class Logger {
 public:
  static constexpr const char* Pattern = "logger://";

  static void Log(const std::string& message);
  static void LogWarning(const std::string& message);
  static void LogError(const std::string& message);
};

}  // namespace Services
