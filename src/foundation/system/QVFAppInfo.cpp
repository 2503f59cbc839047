/*
 * Answers questions about the app, the device and the install from the device profile, the native
 * bridge and the stored preferences. Values that hold for a whole run are kept in one Cache behind
 * a recursive lock, while facts of the install are written to the preferences once and read back
 * from then on. Init should run first, on the main thread: it records the thread id that some
 * getters test before they read the device, and it fixes the first-launch facts.
 */
#include "foundation/system/QVFAppInfo.h"

#include <atomic>
#include <cmath>
#include <mutex>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/Invariant.h"
#include "engine/device/DeviceProfile.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFConstants.h"
#include "foundation/system/QVIDs.h"
#include "foundation/system/QVNativeBridge.h"
#include "foundation/threading/ThreadIds.h"

namespace Foundation {

using Engine::DeviceProfile;
namespace Invariant = Engine::Invariant;

namespace {

// These names are in the settings of existing installs; a changed name would make the install look
// new for that fact.
constexpr const char* KeyUUID = "UserInfoKEYUUID";
constexpr const char* KeyFirstLoginAppVersion = "UserInfoKeyFirstLoginAppVersion";
constexpr const char* KeyFirstLoginDateTime = "UserInfoKeyFirstLoginDateTime";
constexpr const char* KeyFirstLoginTimeStamp = "UserInfoKeyFirstLoginTimeStamp";
constexpr const char* KeyOriginalCountryCode = "UserInfoKeyOriginalCountryCode";
constexpr const char* KeyOriginalCountrySource = "UserInfoKeyOriginalCountrySource";
constexpr const char* SystemInfo = "com.qvframework.nativebridge.SystemInfo";

// Atomic because these three are read without the cache's lock. A MainThread of 0 means that Init
// has not run.
std::atomic<int> MainThread = 0;
std::atomic<bool> IsFirst = false;
std::atomic<int> NetworkType = 0;

// Values that cannot change during a run, kept after the first reading.
struct Facts {
  // Empty means not read yet, as do 0 for the version code and -1 for the two numbers below it.
  std::string Identifier, AppVersion, OSVersion, SystemLanguage, DeviceType, DeviceBrand, DeviceModel, TimeZone;
  int AppVersionCode = 0;
  int64_t FirstLoginTimeStamp = -1;
  int MemSize = -1;
};

// The facts are a base of their own so that Reset can replace them in one assignment; the mutex
// cannot be assigned.
struct Cache : Facts {
  // Recursive because the calls nest: GetFirstLoginTimeStamp holds it while ReadOrFix takes it
  // again, and so does GetAppVersion when ReadOrFix calls it.
  std::recursive_mutex Lock;

  template <class Read>
  std::string Get(std::string Facts::*kept, Read read) {
    std::lock_guard lock(Lock);
    // An empty result is not kept in effect: the next call reads again.
    if ((this->*kept).empty()) this->*kept = read();
    return this->*kept;
  }
};

Cache& Cached() {
  // Never deleted, so the getters work during the destruction of static objects too.
  static auto* cache = new Cache;
  return *cache;
}

std::string OrUnknown(std::string text) { return text.empty() ? QVFAppInfo::UNKNOWN : text; }

// The stored value or, when there is none, the one that is fixed now for good.
template <class Make>
std::string ReadOrFix(const char* key, Make make) {
  // The test and the write share one lock, so two threads cannot fix two different values.
  std::lock_guard lock(Cached().Lock);
  if (QVPreferences::HasKey(key)) return QVPreferences::GetString(key, "");
  const std::string value = make();
  QVPreferences::SetString(key, value);
  return value;
}

}  // namespace

void QVFAppInfo::Init() {
  // A repeated call on the recorded thread ends here, which keeps IsFirst as it was at the start.
  if (IsMainThread()) return;
  MainThread = CurrentThreadId();
  // Must be read before QVFSessionMgr starts its first session, which writes this counter; after
  // that even the first run would look like a later one.
  IsFirst = !QVPreferences::HasKey(QVFConstants::KeyColdLaunchCount);
  // Called for their effect: on the first run each stores its value for good.
  GetFirstLoginAppVersion();
  GetFirstLoginDateTime();
  GetFirstLoginTimeStamp();
}

int QVFAppInfo::MainThreadId() { return MainThread; }
bool QVFAppInfo::IsMainThread() { return MainThread == CurrentThreadId(); }
bool QVFAppInfo::IsFirstLaunch() { return IsFirst; }

void QVFAppInfo::Reset() {
  Cache& cache = Cached();
  std::lock_guard lock(cache.Lock);
  // Clears only the facts and leaves the lock, which is held here, untouched. The stored
  // preferences stay, so the next Init sees the same install.
  static_cast<Facts&>(cache) = {};
  MainThread = 0;
  IsFirst = false;
}

std::string QVFAppInfo::GetUUid() {
  std::lock_guard lock(Cached().Lock);
  // Unlike in ReadOrFix, an empty stored text counts as missing and is replaced.
  std::string id = QVPreferences::GetString(KeyUUID, "");
  if (!id.empty()) return id;
  id = Guid::New();
  QVPreferences::SetString(KeyUUID, id);
  return id;
}

std::string QVFAppInfo::GetCustomerUserId() { return QVIDs::GetCUID(); }

std::string QVFAppInfo::GenerateCustomerUserId() {
  const std::string id = GetAndroidAdvertisingId();
  // Without a usable advertising id the stored id of the install takes its place.
  return id == UNKNOWN || id == AllZeroId ? GetUUid() : id;
}

std::string QVFAppInfo::GetGaid() { return QVIDs::GetGAID(); }
std::string QVFAppInfo::GetIdfa() { return QVIDs::GetIDFA(); }
std::string QVFAppInfo::GetIdfv() { return QVIDs::GetIDFV(); }
std::string QVFAppInfo::GetAndroidAdvertisingId() { return OrUnknown(DeviceProfile::Current().AdvertisingId); }

std::string QVFAppInfo::GetAppIdentifier() {
  // Off the main thread the answer is empty. As empty text is not kept, a later call on the main
  // thread still gets the identifier.
  return Cached().Get(&Cache::Identifier, [] { return IsMainThread() ? DeviceProfile::Current().AppIdentifier : ""; });
}

std::string QVFAppInfo::GetAppVersion() {
  return Cached().Get(&Cache::AppVersion, [] { return DeviceProfile::Current().AppVersion; });
}

int QVFAppInfo::GetVersionCode() {
  using Object = std::shared_ptr<NativeObject>;
  std::lock_guard lock(Cached().Lock);
  // A reference into the cache, so the assignment below also keeps the code for later calls.
  int& code = Cached().AppVersionCode;
  if (code > 0) return code;
  // Takes the way Android prescribes: context, package manager, package info, then its versionCode
  // field.
  const auto context =
      QVNativeBridge::CallAndroidJavaStaticFunc<Object>("com.qvlib.base.BaseApplication", "getContext");
  const std::any name = context->Call("getPackageName");
  const auto info = context->Call<Object>("getPackageManager")->Call<Object>("getPackageInfo", {name, 0});
  code = std::any_cast<int>(info->Get("versionCode"));
  return code;
}

// After an update this still gives the old version, as the stored text goes before GetAppVersion.
std::string QVFAppInfo::GetFirstLoginAppVersion() { return ReadOrFix(KeyFirstLoginAppVersion, &GetAppVersion); }

std::string QVFAppInfo::GetFirstLoginDateTime() {
  return ReadOrFix(KeyFirstLoginDateTime, [] { return DateTimeUtils::ToEsString(DateTime::UtcNow()); });
}

int64_t QVFAppInfo::GetFirstLoginTimeStamp() {
  std::lock_guard lock(Cached().Lock);
  int64_t& cached = Cached().FirstLoginTimeStamp;
  // Only a positive time counts as read; the initial -1 leads to the preferences.
  if (cached >= 1) return cached;
  const std::string text =
      ReadOrFix(KeyFirstLoginTimeStamp, [] { return std::to_string(DateTimeUtils::GetUtcTimestamp()); });
  const auto number = Invariant::ToLong(text);
  // Damaged text throws and is left as it is, rather than being replaced by a new install time.
  if (!number) throw std::runtime_error("The stored time of the first launch is no number: " + text);
  cached = *number;
  return cached;
}

std::string QVFAppInfo::GetOSVersion() {
  return Cached().Get(&Cache::OSVersion, [] {
    const std::string system = DeviceProfile::Current().OperatingSystem;
    // "Android OS 13 / API-33" is cut to "Android OS 13 ", put in lower case, and ends as "13"
    // once the prefix and the blanks are gone. Without a slash the whole text is used.
    const std::string name = Invariant::ToLower(system.substr(0, system.find('/')));
    return OrUnknown(Invariant::Replace(Invariant::Replace(name, "android os ", ""), " ", ""));
  });
}

int QVFAppInfo::GetMemSize() {
  std::lock_guard lock(Cached().Lock);
  int& size = Cached().MemSize;
  // Another thread gets -1 until the main thread has read the size, and from then on the kept
  // value.
  if (size == -1 && IsMainThread()) size = DeviceProfile::Current().MemoryMegabytes;
  return size;
}

std::string QVFAppInfo::GetSystemLanguageInISOCode() {
  return Cached().Get(&Cache::SystemLanguage, &GetSystemLanguageInTwoLetterCode);
}
std::string QVFAppInfo::GetSystemLanguageInTwoLetterCode() {
  return OrUnknown(std::string(CodeOf(DeviceProfile::Current().Language)));
}

std::string QVFAppInfo::GetCountryCodeFromSim() {
  const auto activity = QVNativeBridge::BuildAndroidJavaObject("com.velmora.tiles.Player", "currentActivity");
  return OrUnknown(QVNativeBridge::CallAndroidJavaStaticFunc<std::string>(SystemInfo, "getSimCountryCode", {activity}));
}
std::string QVFAppInfo::GetCountryCodeFromSettings() {
  return OrUnknown(QVNativeBridge::CallAndroidJavaStaticFunc<std::string>(SystemInfo, "getSettingCountryCode"));
}
std::string QVFAppInfo::GetCountryCodeFromStore() {
  return OrUnknown(QVNativeBridge::CallAndroidJavaStaticFunc<std::string>(SystemInfo, "getStoreCountryCode"));
}
std::string QVFAppInfo::GetCountryCodeFromRegion() { return DeviceProfile::Current().Region; }

// An empty answer of the store or the settings has become UNKNOWN, which leads to the next source.
// The region comes last and is returned as it stands.
std::string QVFAppInfo::GetCountryCodeByStoreThenSettingsThenRegion() {
  std::string code = GetCountryCodeFromStore();
  if (code == UNKNOWN) code = GetCountryCodeFromSettings();
  return code == UNKNOWN ? GetCountryCodeFromRegion() : code;
}

std::string QVFAppInfo::GetOriginalCountryCodeBySimThenSettings() {
  if (QVPreferences::HasKey(KeyOriginalCountryCode)) return QVPreferences::GetString(KeyOriginalCountryCode, "");
  std::string code = GetCountryCodeFromSim();
  if (code == UNKNOWN) code = GetCountryCodeFromSettings();
  // An unknown country is not stored, so a later call can still fix the first one that becomes
  // known.
  if (code != UNKNOWN) QVPreferences::SetString(KeyOriginalCountryCode, code);
  return code;
}

std::string QVFAppInfo::GetOriginalCountryCodeBySimThenSettings(std::string& source) {
  if (QVPreferences::HasKey(KeyOriginalCountryCode)) {
    // The overload without a source stores only the code; a country fixed by it has the source
    // UNKNOWN here.
    source = QVPreferences::GetString(KeyOriginalCountrySource, UNKNOWN);
    return QVPreferences::GetString(KeyOriginalCountryCode, "");
  }
  std::string code = GetCountryCodeFromSim();
  source = "sim";
  if (code == UNKNOWN) {
    code = GetCountryCodeFromSettings();
    source = "setting";
  }
  if (code != UNKNOWN) {
    // The source is written before the code, because the code's key is the one that marks the pair
    // as fixed.
    QVPreferences::SetString(KeyOriginalCountrySource, source);
    QVPreferences::SetString(KeyOriginalCountryCode, code);
  }
  return code;
}

std::string QVFAppInfo::GetDeviceBrand() {
  return Cached().Get(&Cache::DeviceBrand, [] {
    const std::string model = DeviceProfile::Current().Model;
    // "Acme X-200" gives "Acme". Without a separator the whole model is the brand.
    return model.substr(0, model.find_first_of(", -"));
  });
}

std::string QVFAppInfo::GetDeviceModel() {
  return Cached().Get(&Cache::DeviceModel, [] {
    const std::string model = DeviceProfile::Current().Model;
    const size_t blank = model.find(' ');
    // Cuts at the first blank only: "Acme Tab 5" gives "Tab 5". A model without a blank reads
    // UNKNOWN.
    return OrUnknown(blank == std::string::npos ? "" : model.substr(blank + 1));
  });
}

std::string QVFAppInfo::GetDeviceType() {
  constexpr double PadInches = 7;
  return Cached().Get(&Cache::DeviceType, [] {
    const DeviceProfile profile = DeviceProfile::Current();
    const double pixels = std::hypot(profile.ScreenWidth, profile.ScreenHeight);
    // Compares the diagonal in inches: 1080 x 2400 at 400 dpi is about 6.6, a phone; 1600 x 2560
    // at 320 dpi is about 9.4, a pad. The dpi is tested first, so that zero is never a divisor;
    // such a screen counts as a pad.
    return profile.ScreenDpi <= 0 || pixels / profile.ScreenDpi >= PadInches ? "pad" : "phone";
  });
}

std::string QVFAppInfo::GetTimeZone() {
  return Cached().Get(&Cache::TimeZone, [] {
    const int seconds = static_cast<int>(GetTimeZoneOffset());
    // Whole hours, cut towards zero: 28800 seconds give "+8" and 19800 give "+5". The sign is put
    // in front separately, so -1800 gives "-0".
    return (seconds < 0 ? "-" : "+") + std::to_string(std::abs(seconds) / 3600);
  });
}

double QVFAppInfo::GetTimeZoneOffset() {
  const Engine::Clock& clock = Engine::Clock::Current();
  // Asks for the offset at the present second, since it can differ within a year with summer time.
  return clock.LocalOffsetSeconds(clock.UtcMilliseconds() / 1000);
}

int QVFAppInfo::GetAndroidSDKAPILevel() {
  int level = 0;
  // The level stays 0 when the call inside the guard gives no value.
  LogManager::Guard("GetAndroidSDKAPILevel Failed", "QVAppInfo", FatalLevel::P2, [&] {
    level = QVNativeBridge::CallAndroidJavaStaticFunc<int>("com.qvframework.nativebridge.AndroidUtils",
                                                           "GetAndroidVersion");
  });
  return level;
}

std::string QVFAppInfo::GetiOSSystemVersion() {
  const std::string system = DeviceProfile::Current().OperatingSystem;
  // Takes what follows the last blank. Without a blank, rfind gives npos, which plus 1 wraps to 0,
  // so the whole text is returned.
  return system.substr(system.rfind(' ') + 1);
}

int QVFAppInfo::GetDaysAfterInstall() {
  // Counts from midnight of the first day: a first launch at 23:00 is one day old at 01:00, as 25
  // hours have passed since that midnight.
  const DateTime first = DateTimeUtils::ConvertLongToDateTime(GetFirstLoginTimeStamp()).Date();
  return (DateTime::Now() - first).Days();
}

// QVFSessionMgr raises this counter at the first start of each day, so days without a start do not
// count.
int QVFAppInfo::GetLoginDaysRelative() { return QVPreferences::GetInt(QVFConstants::KeyTotalLoginDayCount, 0); }
int QVFAppInfo::GetLoginDaysAbsolute() { return GetDaysAfterInstall() + 1; }

void QVFAppInfo::UpdateNetworkState() { NetworkType = static_cast<int>(DeviceProfile::Current().Reachability()); }

int QVFAppInfo::GetNetworkReachabilityType() {
  UpdateNetworkState();
  return NetworkType;
}

}  // namespace Foundation
