/*
 * Collects what ad records say of app, device and install by asking the game's services at each
 * call, without keeping a copy here. The two hooks at the end tie an action of the caller to
 * changes of the application's focus. Nothing here removes their listeners, so an action can run
 * many times and whatever it captures must stay valid.
 */
#include "ads/game/host/GEAdReportParamsProvider.h"

#include "engine/base/Invariant.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "foundation/system/QVIDs.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/analytics/AppsFlyerInfo.h"
#include "remote/analytics/FirebaseInitializer.h"

namespace Ads {

using Foundation::QVFAppInfo;
using Foundation::QVFSessionMgr;
using Foundation::QVIDs;

std::string GEAdReportParamsProvider::GetUUid() { return QVFAppInfo::GetUUid(); }
// countrySource goes through by reference, so what the lookup writes there reaches the caller.
// Only the returned code is put in upper case.
std::string GEAdReportParamsProvider::GetCountryCode(std::string& countrySource) {
  return Engine::Invariant::ToUpper(QVFAppInfo::GetOriginalCountryCodeBySimThenSettings(countrySource));
}
int64_t GEAdReportParamsProvider::GetTimeZoneOffset() { return static_cast<int64_t>(QVFAppInfo::GetTimeZoneOffset()); }
std::string GEAdReportParamsProvider::GetAppVersionName() { return QVFAppInfo::GetAppVersion(); }
int GEAdReportParamsProvider::GetVersionCode() { return QVFAppInfo::GetVersionCode(); }
std::string GEAdReportParamsProvider::GetAppInstanceId() { return Remote::FirebaseInitializer::GetAppInstanceID(); }
std::string GEAdReportParamsProvider::GetAppsFlyerID() { return Remote::AttributionInfo::DeviceId(); }
std::string GEAdReportParamsProvider::GetIdfa() { return QVIDs::GetIDFA(); }
std::string GEAdReportParamsProvider::GetIdfv() { return QVIDs::GetIDFV(); }
std::string GEAdReportParamsProvider::GetGaid() { return QVIDs::GetGAID(); }
// The store's id comes from the build's settings, not from the device.
std::string GEAdReportParamsProvider::GetAppIdFromAppAppStore() {
  return Framework::InfrastructureConfigMgr::Instance().AppleId();
}
std::string GEAdReportParamsProvider::GetMemSizeWithMB() { return std::to_string(QVFAppInfo::GetMemSize()) + "MB"; }
std::string GEAdReportParamsProvider::GetOSVersion() { return QVFAppInfo::GetOSVersion(); }
std::string GEAdReportParamsProvider::GetDeviceType() { return QVFAppInfo::GetDeviceType(); }
std::string GEAdReportParamsProvider::GetDeviceBrand() { return QVFAppInfo::GetDeviceBrand(); }
std::string GEAdReportParamsProvider::GetDeviceModel() { return QVFAppInfo::GetDeviceModel(); }
std::string GEAdReportParamsProvider::GetSystemLanguage() { return QVFAppInfo::GetSystemLanguageInISOCode(); }

// Losing focus is ignored: the action waits for the moment when the player is back.
void GEAdReportParamsProvider::OnAdReturn(Engine::Action action) {
  QVFSessionMgr::Instance()->AddApplicationFocusChangeListener([action = std::move(action)](bool hasFocus) {
    if (hasFocus) action();
  });
}

void GEAdReportParamsProvider::OnDeviceInfoLog(Engine::Action action) {
  // Must come before the move below, which takes the action away. It also runs when there is no
  // session manager to listen to.
  action();
  if (auto* sessions = QVFSessionMgr::Instance()) {
    // The flag is ignored, so the action runs when focus is lost as well as when it returns.
    sessions->AddApplicationFocusChangeListener([action = std::move(action)](bool) { action(); });
  }
}

}  // namespace Ads
