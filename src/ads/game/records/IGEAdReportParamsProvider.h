#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Delegate.h"

namespace Ads {

// What ad-event records say of app, device and install, and when the player comes back to the app.
class IGEAdReportParamsProvider {
 public:
  virtual ~IGEAdReportParamsProvider() = default;
  virtual std::string GetUUid() = 0;
  virtual std::string GetCountryCode(std::string& countrySource) = 0;
  virtual int64_t GetTimeZoneOffset() = 0;  // seconds
  virtual std::string GetAppVersionName() = 0;
  virtual int GetVersionCode() = 0;
  virtual std::string GetAppInstanceId() = 0;  // of the second analytics service; may be empty
  virtual std::string GetAppsFlyerID() = 0;
  virtual std::string GetIdfa() = 0;
  virtual std::string GetIdfv() = 0;
  virtual std::string GetGaid() = 0;
  virtual std::string GetAppIdFromAppAppStore() = 0;
  virtual std::string GetMemSizeWithMB() = 0;  // "4096MB"
  virtual std::string GetOSVersion() = 0;
  virtual std::string GetDeviceType() = 0;
  virtual std::string GetDeviceBrand() = 0;
  virtual std::string GetDeviceModel() = 0;
  virtual std::string GetSystemLanguage() = 0;

  virtual void OnAdReturn(Engine::Action action) = 0;       // runs it each time the app regains the focus
  virtual void OnDeviceInfoLog(Engine::Action action) = 0;  // at once, and at each change of the focus
};

}  // namespace Ads
