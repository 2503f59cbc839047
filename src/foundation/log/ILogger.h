#pragma once

#include <exception>
#include <string>
#include <string_view>

namespace Foundation {

// A sink of the fault log. It runs under the log's lock, on the thread of whoever reports: it must not create
// a Singleton whose constructor logs, and should not throw, since that ends the delivery of the report.
class ILogger {
 public:
  virtual ~ILogger() = default;
  virtual void LogInfo(const std::string& message) = 0;
  // exception may be null.
  virtual void LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) = 0;
};

}  // namespace Foundation
