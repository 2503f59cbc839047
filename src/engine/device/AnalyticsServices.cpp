/*
 * Answers for the outside services: a start succeeds, an instance id is empty, and logged events
 * pass straight on to Logged.
 */
#include "engine/device/AnalyticsServices.h"

#include "engine/base/MainThread.h"

namespace Engine {

void AnalyticsServices::Start(AnalyticsTarget target, const std::string&, std::function<void(bool)> ready) {
  MainThread::Post([this, target, ready = std::move(ready)] {
    if (ready) ready(true);
    // Comes after ready, so whoever asked for the start knows its result first.
    if (target == AnalyticsTarget::Attribution) ConversionData(R"({"media_source":"","campaign":"","adset":""})");
  });
}

void AnalyticsServices::Log(AnalyticsTarget target, const std::string& name, const Value::Object& parameters) {
  Logged(target, name, parameters);
}

void AnalyticsServices::AskInstanceId(std::function<void(const std::string&)> told) {
  MainThread::Post([told = std::move(told)] { told(""); });
}

}  // namespace Engine
