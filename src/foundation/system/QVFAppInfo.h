#pragma once

#include <cstdint>
#include <string>

namespace Foundation {

// Facts about the app, the device and the install. Facts of the install are fixed in the settings at the first run.
// A fact that is not known reads "unknown".
class QVFAppInfo {
 public:
  static constexpr const char* UNKNOWN = "unknown";
  static constexpr const char* AllZeroId = "00000000-0000-0000-0000-000000000000";

  // Records the main thread and the first-launch values. Later calls do nothing.
  static void Init();
  static int MainThreadId();
  static bool IsMainThread();   // false everywhere before Init
  static bool IsFirstLaunch();  // this is the first run of the install

  static std::string GetUUid();  // of the install
  static std::string GetCustomerUserId();
  static std::string GenerateCustomerUserId();
  static std::string GetGaid();
  static std::string GetIdfa();
  static std::string GetIdfv();
  static bool CanGetIDFA() { return false; }
  static std::string GetAndroidAdvertisingId();

  static std::string GetAppIdentifier();
  static std::string GetAppVersion();
  static int GetVersionCode();
  static std::string GetFirstLoginAppVersion();
  static std::string GetFirstLoginDateTime();  // "2024-03-05T08:00:00Z"
  static int64_t GetFirstLoginTimeStamp();     // milliseconds since 1970 UTC

  static std::string GetOSVersion();
  static int GetMemSize();  // megabytes; -1 until it was read on the main thread
  static std::string GetSystemLanguageInISOCode();
  static std::string GetSystemLanguageInTwoLetterCode();
  static std::string GetCountryCodeFromSim();
  static std::string GetCountryCodeFromSettings();
  static std::string GetCountryCodeFromStore();
  static std::string GetCountryCodeFromRegion();
  static std::string GetCountryCodeByStoreThenSettingsThenRegion();
  // The first country that was ever known; source: "sim", "setting" or "unknown".
  static std::string GetOriginalCountryCodeBySimThenSettings();
  static std::string GetOriginalCountryCodeBySimThenSettings(std::string& source);

  static std::string GetDeviceBrand();
  static std::string GetDeviceModel();
  static std::string GetDeviceType();  // "phone" or "pad"
  static std::string GetSystemPlatform() { return "android"; }
  static std::string GetTimeZone();    // "+8"
  static double GetTimeZoneOffset();   // seconds
  static int GetAndroidSDKAPILevel();  // 0 when it is not known
  static std::string GetiOSSystemVersion();

  static int GetDaysAfterInstall();
  static int GetLoginDaysRelative();  // days on which the app was opened
  static int GetLoginDaysAbsolute();  // 1 on the day of installation

  static void UpdateNetworkState();
  static int GetNetworkReachabilityType();  // 0 carrier, 1 local network, 2 none

  // Forgets what was read, as a new run of the program would. For tests that play several runs.
  static void Reset();
};

}  // namespace Foundation
