/*
 * Gathers the facts that requests and events about experiments have in common. Clock offset, user
 * segment and test user mark are kept in the settings and so outlast a launch; the offset is also
 * held in memory. The device and app properties are collected afresh at each call from the app
 * info, the ids and the device profile.
 */
#include "remote/abtest/AbTestUtils.h"

#include <atomic>
#include <cmath>

#include "engine/base/Invariant.h"
#include "engine/base/RandomSource.h"
#include "engine/device/DeviceProfile.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVIDs.h"
#include "remote/analytics/AppsFlyerInfo.h"

namespace Remote {

using namespace Engine;
using Foundation::QVFAppInfo;
using Foundation::QVIDs;
using Foundation::QVPreferences;

namespace {
constexpr const char* OffsetKey = "ServerLocalTimeStamp";
constexpr const char* SegmentKey = "UserSegment";
constexpr const char* TestUserKey = "QvAbTestPrefIsTestUser";
// Lies just above the segments 0 to 99, so it can mark a missing one.
constexpr int SegmentNotDrawn = 100;

// A real offset of -1 does no harm: it is read again from the settings, with the same result.
constexpr int64_t NotLoaded = -1;
// Atomic, since events that need the offset may come from any thread.
std::atomic<int64_t> Offset = NotLoaded;
}  // namespace

int64_t AbTestUtils::GetServerOffset() {
  // Missing or unreadable text counts as no offset, and 0 is then kept in memory.
  if (Offset == NotLoaded) Offset = Invariant::ToLong(QVPreferences::GetString(OffsetKey, "")).value_or(0);
  return Offset;
}

void AbTestUtils::SetServerOffset(int64_t milliseconds) {
  Offset = milliseconds;
  QVPreferences::SetString(OffsetKey, std::to_string(milliseconds));
}

int AbTestUtils::GetUserSegment() {
  int segment = QVPreferences::GetInt(SegmentKey, SegmentNotDrawn);
  if (segment == SegmentNotDrawn) {
    segment = RandomSource::Current().Between(0, SegmentNotDrawn);
    // Stored at once, so that later calls and launches return the same segment.
    QVPreferences::SetInt(SegmentKey, segment);
  }
  return segment;
}

bool AbTestUtils::IsTestUser() { return QVPreferences::GetInt(TestUserKey, 0) == 1; }
void AbTestUtils::SetTestUser() { QVPreferences::SetInt(TestUserKey, 1); }
int AbTestUtils::GetInstallDay() { return QVFAppInfo::GetLoginDaysAbsolute(); }
std::string AbTestUtils::GetDeviceBrandForAbTest() { return QVFAppInfo::GetDeviceBrand(); }

Value::Object AbTestUtils::GetDeviceProperty() {
  Value::Object device;
  // Leaves out a member whose value is empty or unknown; those set directly are present in every
  // request.
  const auto addIfKnown = [&](const char* name, const std::string& value) {
    if (!value.empty() && value != QVFAppInfo::UNKNOWN) device.Set(name, value);
  };
  device.Set("UF", QVFAppInfo::GetUUid());
  device.Set("AFId", QVFAppInfo::GetCustomerUserId());
  addIfKnown("Idfv", QVIDs::GetIDFV());
  addIfKnown("AdvertisingId", QVIDs::GetGAID());
  device.Set("appsflyer_id", AppsFlyerInfo::flyerId());
  addIfKnown("DeviceType", QVFAppInfo::GetDeviceType());
  addIfKnown("DeviceBrand", GetDeviceBrandForAbTest());
  addIfKnown("DeviceModel", QVFAppInfo::GetDeviceModel());
  addIfKnown("DeviceCountry", QVFAppInfo::GetCountryCodeFromSettings());
  addIfKnown("DialCountry", QVFAppInfo::GetCountryCodeFromSim());
  device.Set("OSLanguage", QVFAppInfo::GetSystemLanguageInTwoLetterCode());
  addIfKnown("OSVersion", QVFAppInfo::GetOSVersion());
  // In the default rounding mode a half goes to the even neighbour: 5.5 becomes 6 and 4.5 becomes
  // 4.
  device.Set("TimeZone", static_cast<int64_t>(std::nearbyint(QVFAppInfo::GetTimeZoneOffset())));
  device.Set("OriginInstalledVersion", QVFAppInfo::GetFirstLoginAppVersion());
  const DeviceProfile profile = DeviceProfile::Current();
  // ToPoints divides by the density, so a profile without one must not get there; both sizes are
  // then left out.
  if (profile.ScreenDpi > 0 && profile.ScreenWidth >= 1 && profile.ScreenHeight >= 1) {
    device.Set("DeviceLand", ToPoints(profile.ScreenWidth, profile.ScreenDpi));
    device.Set("DevicePortrait", ToPoints(profile.ScreenHeight, profile.ScreenDpi));
  }
  return device;
}

Value::Object AbTestUtils::GetAppProperty() {
  return {{"AppName", QVFAppInfo::GetAppIdentifier()},
          {"AppPlatform", QVFAppInfo::GetSystemPlatform() == "ios" ? "iOS" : "Android"},
          {"AppVersion", QVFAppInfo::GetAppVersion()}};
}

// 1080 pixels at 480 dpi are 1080 / 3 = 360 points. The density must be above zero and the result
// must fit into 16 bits.
int16_t AbTestUtils::ToPoints(int pixels, float dpi) {
  return static_cast<int16_t>(std::nearbyint(pixels / (dpi / 160)));
}

}  // namespace Remote
