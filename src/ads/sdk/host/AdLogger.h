#pragma once

#include <exception>
#include <string>
#include <utility>

#include "ads/sdk/AdType.h"

namespace Ads {

// The SDK's log: lines for developers, and faults that go to the game's own log.
class AdLogger {
 public:
  static void Log(const std::string& message);
  static void Log(AdType type, const std::string& message);
  static void LogFatal(const std::string& message, const std::exception_ptr& exception = nullptr);

  // Runs the work; what it throws is logged and ends here.
  template <class Work>
  static void Guard(const std::string& message, Work&& work) {
    try {
      std::forward<Work>(work)();
    } catch (...) {
      LogFatal(message, std::current_exception());
    }
  }
};

}  // namespace Ads
