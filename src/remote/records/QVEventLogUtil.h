#pragma once

#include <string>
#include <vector>

#include "engine/base/Value.h"

namespace Remote {

// Sends events of the shared libraries, without the game's common fields.
class QVEventLogUtil {
 public:
  static constexpr int PLATFORM_ES = 1;      // the collection server
  static constexpr int PLATFORM_FLURRY = 4;  // the first outside analytics service

  static void LogAppAction(const std::string& action, int flags, Engine::Value::Object param);

  // param: name, value, name, value...
  static void LogAppActionOfTexts(const std::string& action, int flags, const std::vector<std::string>& param);
};

}  // namespace Remote
