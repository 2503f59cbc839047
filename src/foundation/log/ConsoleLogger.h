#pragma once

#include "foundation/log/ILogger.h"

namespace Foundation {

// Writes to the engine's log. type 0 or less shows everything, 1 only faults, 2 or more nothing.
class ConsoleLogger : public ILogger {
 public:
  explicit ConsoleLogger(int type) : _type(type) {}

  void LogInfo(const std::string& message) override;
  void LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) override;

 private:
  int _type;
};

// Holds the place of a log file; it writes nothing.
class FileLogger : public ILogger {
 public:
  void LogInfo(const std::string&) override {}
  void LogFatal(const std::string&, const std::exception_ptr&, std::string_view) override {}
};

}  // namespace Foundation
