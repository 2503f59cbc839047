#pragma once

#include <functional>
#include <string>

#include "engine/base/Provided.h"
#include "engine/base/Value.h"

namespace Remote {

// The second outside analytics service: events with texts and numbers. Its answers come later, on any thread.
// Here it writes its calls to the CallFile.
class TypedAnalyticsService : public Engine::Provided<TypedAnalyticsService> {
 public:
  static constexpr int Available = 0;

  // Names that the service gives a meaning to.
  static constexpr const char* ValueParameter = "value";  // the one that is a number
  static constexpr const char* CurrencyParameter = "currency";
  static constexpr const char* AdImpressionEvent = "ad_impression";
  static constexpr const char* AdFormatParameter = "ad_format";
  static constexpr const char* AdSourceParameter = "ad_source";
  static constexpr const char* AdUnitNameParameter = "ad_unit_name";
  static constexpr const char* AdPlatformParameter = "ad_platform";

  virtual void CheckDependencies(std::function<void(int status)> done);
  virtual void GetInstanceId(std::function<void(const std::string& id)> done);
  virtual void EnableCollection();
  virtual void SetUserId(const std::string& id);
  virtual void LogEvent(const std::string& name, const Engine::Value::Object& param);
};

}  // namespace Remote
