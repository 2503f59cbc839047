#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Remote {

// The facts about app, device and install that head every batch of events.
class MockAppInfo {
 public:
  static constexpr const char* KeyUserSegment = "MockAppInfoKeyUserSegment";

  static std::string GetAppVersion();
  static Engine::Value::Object GetReportEsCommonFields();
  static std::string GetCountryCountryInLower();
  static std::string GetEsDeviceModel();
  static int GetUserSegment();  // 0 to 9999, drawn once for the install
};

}  // namespace Remote
