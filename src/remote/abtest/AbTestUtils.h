#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Value.h"

namespace Remote {

// Facts that the experiments' requests and events share.
class AbTestUtils {
 public:
  static constexpr const char* Version = "3.0.0.qv";

  // Server clock minus device clock, as the last answer told.
  static int64_t GetServerOffset();
  static void SetServerOffset(int64_t milliseconds);

  static int GetUserSegment();  // 0 to 99, drawn once
  static bool IsTestUser();
  static void SetTestUser();
  static int GetInstallDay();  // 1 on the day of the installation

  static std::string GetDeviceBrandForAbTest();

  // The members "DeviceProperty" and "AppProperty" of a request.
  static Engine::Value::Object GetDeviceProperty();
  static Engine::Value::Object GetAppProperty();

  // "phone" screens in points of 1/160 inch, to the nearest whole number.
  static int16_t ToPoints(int pixels, float dpi);
};

}  // namespace Remote
