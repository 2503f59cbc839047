#pragma once

#include <string>

#include "engine/base/OrderedMap.h"
#include "engine/device/SystemLanguage.h"

namespace Engine {

template <class T>
class TypeBuilder;

// What connects the device. Automatic: found out at each question.
enum class NetworkKind { CarrierData = 0, LocalNetwork = 1, None = 2, Automatic = 3 };
const OrderedMap<std::string, NetworkKind>& NamesOf(NetworkKind);

// The phone that the game believes to run on. Starts from what the desktop tells; the file "device.json" in the
// folder of the saves may set any member by its name: {"Language": "German", "SafeAreaTop": 132}
struct DeviceProfile {
  SystemLanguage Language = SystemLanguage::English;
  std::string Region = "US";              // two capital letters
  std::string RegionName;                 // in English
  std::string SimCountry;                 // of the telephone network; empty without one
  std::string SettingsCountry;            // as set on the device
  std::string StoreCountry;               // of the shop account
  std::string Model = "Velmora Desktop";  // maker, blank, model
  std::string OperatingSystem;
  std::string EngineVersion = "1.0.0";  // of what the game runs on
  int ApiLevel = 34;                    // of the phone's system
  int FontSize = 16;                    // of the system's own font
  int MemoryMegabytes = 0;
  int ProcessorCount = 0;
  int ProcessorMegahertz = 0;
  int ScreenWidth = 1170;  // pixels, upright
  int ScreenHeight = 2532;
  float ScreenDpi = 460;
  int SafeAreaTop = 0;  // pixels that rounded corners and cameras take from the screen
  int SafeAreaBottom = 0;
  int SafeAreaLeft = 0;
  int SafeAreaRight = 0;
  std::string AdvertisingId;  // empty: withheld
  NetworkKind Network = NetworkKind::Automatic;
  std::string AppIdentifier = "com.velmora.tiles";
  std::string AppVersion = "1.0.0";
  int AppVersionCode = 1;

  static void Describe(TypeBuilder<DeviceProfile>& type);

  // Read at the first question.
  static DeviceProfile Current();
  static void SetCurrent(DeviceProfile profile);
  // Reads it anew at the next question, as a new run of the program would. For tests.
  static void Reset();

  NetworkKind Reachability() const;  // never Automatic
};

}  // namespace Engine
