#pragma once

#include <string>

namespace Framework {

// Reports how long the start-up took, through ILaunchReports.
class LaunchLog {
 public:
  static void LogModule(const std::string& moduleName, int milliseconds);
  static void LogTotal(int milliseconds);

  // "first", "upgrade" or "normal" start; the same for the whole run.
  static const std::string& GetUserStatus();

  // Forgets the user's status, as a new run of the program would. For tests that play several runs.
  static void Reset();
};

}  // namespace Framework
