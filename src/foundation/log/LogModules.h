#pragma once

#include <string_view>

namespace Foundation {

// How severe a fault is: P0 of start-up and event listeners, P1 malformed data, P2 failed file and background work,
// P3 reports for developers.
struct FatalLevel {
  static constexpr std::string_view P0 = "P0";
  static constexpr std::string_view P1 = "P1";
  static constexpr std::string_view P2 = "P2";
  static constexpr std::string_view P3 = "P3";
};

// Module tags of the shared libraries. Features use tags of their own besides.
struct LogModules {
  static constexpr std::string_view Launch = "Launch";
  static constexpr std::string_view Log = "Log";
  static constexpr std::string_view Drummet = "ArchDrummet";
  static constexpr std::string_view Ferrule = "Ferrule";
  static constexpr std::string_view Utils = "Utils";
  static constexpr std::string_view Att = "ATT";
  static constexpr std::string_view Auspex = "Auspex";
  static constexpr std::string_view SessionMgr = "SessionMgr";
  static constexpr std::string_view Downloader = "Downloader";
  static constexpr std::string_view UnitTest = "UnitTest";
  static constexpr std::string_view Recyclable = "Recyclable";
  static constexpr std::string_view EventBus = "EventBus";
  static constexpr std::string_view Audio = "Audio";
  static constexpr std::string_view Vibration = "VibrationModule";
  static constexpr std::string_view ServerLog = "ServerLog";
  static constexpr std::string_view MobileDialog = "MobileDialog";
  static constexpr std::string_view Activity = "Activity";
  static constexpr std::string_view GrandTickTimer = "GrandTickTimer";
  static constexpr std::string_view PageView = "PageView";
};

}  // namespace Foundation
