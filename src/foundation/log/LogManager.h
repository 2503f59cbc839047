#pragma once

#include <exception>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "foundation/log/ILogger.h"
#include "foundation/log/LogModules.h"
#include "foundation/pattern/Singleton.h"

namespace Foundation {

// The one front through which every fault above the engine is reported. Any thread may log. To run something, report
// its failure and go on there is Guard, in place of a try and catch by hand.
class LogManager : public Singleton<LogManager> {
 public:
  using Module = std::optional<std::string_view>;

  static void LogInfo(const std::string& message, Module module = std::nullopt);
  // exception: what was caught, or nullptr. module: also an empty one is written before the message.
  static void LogFatal(const std::string& message, const std::exception_ptr& exception, Module module,
                       std::string_view level);

  // Runs the work; what it throws is reported and ends here. Answers whether it came through:
  //   LogManager::Guard("No reward", LogModules::Utils, FatalLevel::P1, [&] { Grant(reward); });
  template <class Work>
  static bool Guard(std::string_view message, Module module, std::string_view level, Work&& work) {
    try {
      std::forward<Work>(work)();
      return true;
    } catch (...) {
      LogFatal(std::string(message), std::current_exception(), module, level);
      return false;
    }
  }

  void AddLogger(std::shared_ptr<ILogger> logger);
  void ClearLogger();

 private:
  std::vector<std::shared_ptr<ILogger>> _loggers;
};

}  // namespace Foundation
