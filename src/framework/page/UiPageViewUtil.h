#pragma once

#include <string>

namespace Framework {

// How the page view tells what it does.
class UiPageViewUtil {
 public:
  static void Log(const std::string& msg);
  static void LogError(const std::string& msg);
};

}  // namespace Framework
