#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Remote {

// Where an event goes; add them up.
struct Platform {
  static constexpr int ES = 2;         // the maker's collection server
  static constexpr int Flurry = 4;     // the first outside analytics service
  static constexpr int AF = 8;         // the attribution service
  static constexpr int Firebase = 16;  // the second outside analytics service
};

// The one front for analytics events: ServerLog::Log(Platform::ES, "level_start", {{"level", 3}});
class ServerLog {
 public:
  // With the collection server among the targets param also gets the common fields, and they go to the others too.
  static void Log(int platform, const std::string& eventName, Engine::Value::Object& param);
  static void Log(int platform, const std::string& eventName, Engine::Value::Object&& param = {}) {
    Log(platform, eventName, param);
  }

  // For the experiments' service.
  static void LogABAppAction(const std::string& action, int value);
  static void LogABAppActionFloat(const std::string& action, float value);
  static void LogABFeatureAction(const std::string& featureId, const std::string& action, int value);
};

}  // namespace Remote
