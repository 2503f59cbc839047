#pragma once

#include <functional>
#include <string>

#include "engine/base/Value.h"

namespace Framework {

// Reports how long the start-up took.
class LaunchLog {
 public:
  using Report = std::function<void(const std::string& event, const Engine::Value::Object& fields)>;
  // Whoever sends events to the collection server. Reports made before are lost.
  static void SetReporter(Report report);

  static void LogModule(const std::string& moduleName, int milliseconds);
  static void LogTotal(int milliseconds);

  // "first", "upgrade" or "normal" start; the same for the whole run.
  static const std::string& GetUserStatus();

  // Forgets the user's status, as a new run of the program would. For tests that play several runs.
  static void Reset();
};

}  // namespace Framework
