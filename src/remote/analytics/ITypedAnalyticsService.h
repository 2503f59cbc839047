#pragma once

#include <functional>
#include <string>

#include "engine/base/Value.h"

namespace Remote {

// The second outside analytics service: events with texts and numbers. Its answers come later, on any thread.
class ITypedAnalyticsService {
 public:
  static constexpr int Available = 0;

  virtual ~ITypedAnalyticsService() = default;
  virtual void CheckDependencies(std::function<void(int status)> done) = 0;
  virtual void GetInstanceId(std::function<void(const std::string& id)> done) = 0;
  virtual void EnableCollection() = 0;
  virtual void SetUserId(const std::string& id) = 0;
  virtual void LogEvent(const std::string& name, const Engine::Value::Object& param) = 0;
};

// Names that the service gives a meaning to.
struct TypedAnalyticsNames {
  static constexpr const char* Value = "value";  // a number
  static constexpr const char* Currency = "currency";
  static constexpr const char* AdImpression = "ad_impression";  // an event
  static constexpr const char* AdFormat = "ad_format";
  static constexpr const char* AdSource = "ad_source";
  static constexpr const char* AdUnitName = "ad_unit_name";
  static constexpr const char* AdPlatform = "ad_platform";
};

}  // namespace Remote
