#pragma once

#include <string>

#include "remote/analytics/IAnalyticsService.h"
#include "remote/analytics/IAttributionService.h"
#include "remote/analytics/ITypedAnalyticsService.h"

namespace Remote {

// The outside services as they are here: they write their calls to the CallFile and answer like the real ones.

class RecordedAnalytics : public IAnalyticsService {
 public:
  void Start(const std::string& key, const Options& options) override;
  void LogEvent(const std::string& name, const TextMap& param) override;
};

class RecordedAttribution : public IAttributionService {
 public:
  static constexpr float AnswerSeconds = 3;

  void SetHost(const std::string& prefix) override;
  void Init(const std::string& key, const std::string& appId, OnConversion listener) override;
  void SetCustomerUserId(const std::string& id) override;
  // The conversion record holds the source of installs that the resource "Device/Attribution" names.
  void Start() override;
  void SendEvent(const std::string& name, const TextMap& param) override;
  std::string DeviceId() override;

 private:
  OnConversion _listener;
};

class RecordedTypedAnalytics : public ITypedAnalyticsService {
 public:
  void CheckDependencies(std::function<void(int status)> done) override;
  void GetInstanceId(std::function<void(const std::string& id)> done) override;
  void EnableCollection() override;
  void SetUserId(const std::string& id) override;
  void LogEvent(const std::string& name, const Engine::Value::Object& param) override;
};

}  // namespace Remote
