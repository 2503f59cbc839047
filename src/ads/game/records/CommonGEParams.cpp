/*
 * Gathers device, app and user parameters into two maps, one for the device report and one that
 * lies under each ad event. FillGEParams writes the values that are read once, and Refresh renews
 * the ones that may change or arrive late, each time a map is handed out. SetBoth keeps a shared
 * key equal in both maps, while a plain Set reaches only one.
 */
#include "ads/game/records/CommonGEParams.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/host/AdLogger.h"
#include "engine/device/DeviceProfile.h"
#include "foundation/data/DateTimeUtils.h"

using Foundation::DateTimeUtils;

namespace Ads {

namespace {

constexpr int ApiVersion = 3;

// Kinds of identifiers, as the receiver numbers them.
constexpr const char* GaidKind = "0";
constexpr const char* UuidKind = "3";

void LogMissingUuid() { AdLogger::LogFatal("UUID is empty"); }

}  // namespace

void CommonGEParams::SetBoth(const std::string& key, const Engine::Value& value) {
  _deviceInfoDict.Set(key, value);
  _eventInfoDict.Set(key, value);
}

void CommonGEParams::InitGEParams() {
  AdLogger::Guard("DE-DeviceInfo fetch failed!", [this] { FillGEParams(); });
}

void CommonGEParams::FillGEParams() {
  const Engine::DeviceProfile device = Engine::DeviceProfile::Current();
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  // The identifiers and the country are fetched before the first write, so a failure in one of
  // them adds nothing to either map.
  const std::string gaid = _provider->GetGaid();
  const std::string uuid = _provider->GetUUid();
  std::string countrySource;
  const std::string country = _provider->GetCountryCode(countrySource);

  SetBoth("gdpr_status", "0");
  SetBoth("customer_user_id", host.GetCUID());
  SetBoth("customer_user_id_type", host.GetCUIDType());
  SetBoth("gaid", gaid);
  SetBoth("uuid", uuid);
  // The fill goes on without a uuid. The delayed task is a free function that holds no pointer to
  // this object, so it does not depend on the object's lifetime.
  if (uuid.empty()) host.DispatchAfter(1, &LogMissingUuid);
  // The gaid goes first. With an empty gaid and the uuid "u1", uid is "u1" and uid_type is "3".
  SetBoth("uid", gaid.empty() ? uuid : gaid);
  SetBoth("uid_type", gaid.empty() ? UuidKind : GaidKind);
  _deviceInfoDict.Set("ram", _provider->GetMemSizeWithMB());
  _deviceInfoDict.Set("screen", std::to_string(device.ScreenWidth) + "x" + std::to_string(device.ScreenHeight));
  SetBoth("os_version", _provider->GetOSVersion());
  SetBoth("country", country.empty() ? "xx" : country);
  SetBoth("country_source", countrySource);
  SetBoth("platform", "Android");
  _deviceInfoDict.Set("device_type", _provider->GetDeviceType());
  _deviceInfoDict.Set("device_band", _provider->GetDeviceBrand());
  SetBoth("device_model", _provider->GetDeviceModel());
  _deviceInfoDict.Set("language", _provider->GetSystemLanguage());
  _deviceInfoDict.Set("sdk_int", device.OperatingSystem);
  SetBoth("time_zone", _provider->GetTimeZoneOffset());
  SetBoth("apiv", ApiVersion);
  SetBoth("app_bundle", host.GetBundleId());
  SetBoth("app_version_name", _provider->GetAppVersionName());
  SetBoth("app_version_code", _provider->GetVersionCode());
  SetBoth("app_sub_version", device.AppVersion);
}

void CommonGEParams::Refresh() {
  _eventInfoDict.Set("network_type", QVAdManager::BasicAdProvider().GetNetworkReachabilityType());
  SetBoth("appsflyer_id", _provider->GetAppsFlyerID());
  const std::string instance = _provider->GetAppInstanceId();
  // An empty answer keeps the id from an earlier call, or leaves the key out if there was none.
  if (!instance.empty()) SetBoth("app_instance_id", instance);
}

Engine::Value::Object CommonGEParams::GetDeviceInfoDict() {
  // Looks for uuid and not for an empty map, because the lines below write to this map even after
  // a failed fill.
  if (!_deviceInfoDict.Contains("uuid")) InitGEParams();
  _deviceInfoDict.Set("event_time", DateTimeUtils::GetUtcNowTimeStamp());
  Refresh();
  return _deviceInfoDict;
}

Engine::Value::Object CommonGEParams::GetEventInfoDict() {
  if (_eventInfoDict.IsEmpty()) InitGEParams();
  Refresh();
  return _eventInfoDict;
}

}  // namespace Ads
