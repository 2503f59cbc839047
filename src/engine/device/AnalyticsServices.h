#pragma once

#include <functional>
#include <string>

#include "engine/base/Event.h"
#include "engine/base/Value.h"
#include "engine/device/PhoneService.h"

namespace Engine {

enum class AnalyticsTarget { FirstAnalytics, Attribution, SecondAnalytics };

// The outside services that count events and tell where an install came from. On the desktop nothing leaves the
// game: events go only to those who listen here, and every install came by itself.
class AnalyticsServices : public PhoneService<AnalyticsServices> {
 public:
  Event<AnalyticsTarget, const std::string& /*name*/, const Value::Object& /*parameters*/> Logged;
  Event<const std::string&> ConversionData;  // JSON, on the main thread, after the start of the attribution

  // isAvailable is told on the main thread.
  virtual void Start(AnalyticsTarget target, const std::string& key, std::function<void(bool isAvailable)> ready = {});
  virtual void SetUserId(AnalyticsTarget /*target*/, const std::string& /*userId*/) {}
  virtual void Log(AnalyticsTarget target, const std::string& name, const Value::Object& parameters);
  virtual std::string AttributionId() { return ""; }
  virtual void AskInstanceId(std::function<void(const std::string&)> told);  // of the second analytics service
};

}  // namespace Engine
