#include "remote/records/MockAppInfo.h"

#include "engine/base/Invariant.h"
#include "engine/base/RandomSource.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"

namespace Remote {

using Foundation::QVFAppInfo;
using Foundation::QVPreferences;

std::string MockAppInfo::GetAppVersion() { return QVFAppInfo::GetAppVersion(); }

Engine::Value::Object MockAppInfo::GetReportEsCommonFields() {
  return {{"product_name", QVFAppInfo::GetAppIdentifier()},
          {"platform", QVFAppInfo::GetSystemPlatform()},
          {"app_version", QVFAppInfo::GetAppVersion()},
          {"os_version", QVFAppInfo::GetOSVersion()},
          {"country", GetCountryCountryInLower()},
          {"device_model", GetEsDeviceModel()},
          {"device_type", QVFAppInfo::GetDeviceType()},
          {"first_login_app_version", QVFAppInfo::GetFirstLoginAppVersion()},
          {"first_login_time", QVFAppInfo::GetFirstLoginDateTime()},
          {"uid", QVFAppInfo::GetUUid()},
          {"user_segment", GetUserSegment()}};
}

std::string MockAppInfo::GetCountryCountryInLower() {
  return Engine::Invariant::ToLower(QVFAppInfo::GetOriginalCountryCodeBySimThenSettings());
}

std::string MockAppInfo::GetEsDeviceModel() {
  return QVFAppInfo::GetDeviceBrand() + " " + QVFAppInfo::GetDeviceModel();
}

int MockAppInfo::GetUserSegment() {
  if (!QVPreferences::HasKey(KeyUserSegment)) {
    QVPreferences::SetInt(KeyUserSegment, Engine::RandomSource::Current().Between(0, 10000));
  }
  return QVPreferences::GetInt(KeyUserSegment, 0);
}

}  // namespace Remote
