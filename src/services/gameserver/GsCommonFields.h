#pragma once

#include "engine/base/Describe.h"

namespace Services {

// What requests to the game server can tell of the device and the app. They are sent in this order.
struct GsCommonFields {
  std::string AppId = "45001";
  std::string DeviceType = "android";
  std::string AppVersion;
  std::string CountryCode;
  std::string Model;
  std::string OSVersion;
  std::string Language;
  std::string Source;
  int Timezone = 0;  // whole hours from UTC, without daylight saving
  int FontSize = 0;
  std::string SIM;
  std::string Locale;  // the region's English name
  int CPUMaxFreq = 0;  // MHz
  int CPUCores = 0;
  int64_t MemSize = 0;  // MB
  std::string AppPackage;

  static GsCommonFields OfThisDevice();
  static void Describe(Engine::TypeBuilder<GsCommonFields>& type);
};

}  // namespace Services
