/*
 * Declares the answers that the reporter of ad records asks for, as getters without state of their
 * own, and two hooks that take an action to run on changes of focus. The launch step creates one
 * object and gives it to that reporter.
 */
#pragma once

#include "ads/game/records/IGEAdReportParamsProvider.h"

namespace Ads {

// Answers for the game what ad-event records say of app, device and install.
class GEAdReportParamsProvider : public IGEAdReportParamsProvider {
 public:
  std::string GetUUid() override;
  std::string GetCountryCode(std::string& countrySource) override;
  int64_t GetTimeZoneOffset() override;
  std::string GetAppVersionName() override;
  int GetVersionCode() override;
  std::string GetAppInstanceId() override;
  std::string GetAppsFlyerID() override;
  std::string GetIdfa() override;
  std::string GetIdfv() override;
  std::string GetGaid() override;
  std::string GetAppIdFromAppAppStore() override;
  std::string GetMemSizeWithMB() override;
  std::string GetOSVersion() override;
  std::string GetDeviceType() override;
  std::string GetDeviceBrand() override;
  std::string GetDeviceModel() override;
  std::string GetSystemLanguage() override;

  void OnAdReturn(Engine::Action action) override;
  // Unlike OnAdReturn, this also runs the action during the call itself.
  void OnDeviceInfoLog(Engine::Action action) override;
};

}  // namespace Ads
