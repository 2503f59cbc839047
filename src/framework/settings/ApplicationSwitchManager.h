#pragma once

#include "engine/base/OrderedMap.h"
#include "foundation/pattern/Singleton.h"
#include "framework/settings/ApplicationSwitch.h"

namespace Framework {

// The names of the switches, which are also their keys among the settings.
struct ApplicationSwitchConst {
  static constexpr const char* MusicKey = "setting_music_init_status";
  static constexpr const char* SoundKey = "setting_sound_init_status";
  static constexpr const char* VibrationKey = "setting_vibration_init_status";
};

// The game tells which switches there are.
class IApplicationSwitchsProvider {
 public:
  using Switches = Engine::OrderedMap<std::string, ApplicationSwitch>;
  virtual ~IApplicationSwitchsProvider() = default;
  virtual Switches ProvideSwitches() = 0;
};

// The player's switches by name. Every setting of one is told to all as the event "ApplicationSwitchChange" with the
// name and the state, also when the state stays.
class ApplicationSwitchManager : public Foundation::Singleton<ApplicationSwitchManager> {
 public:
  void Init(IApplicationSwitchsProvider& provider) { _map = provider.ProvideSwitches(); }

  bool IsSwitchOn(const std::string& name) const;    // off for an unknown name
  void SetSwitch(const std::string& name, bool on);  // nothing for an unknown name

 private:
  IApplicationSwitchsProvider::Switches _map;
};

}  // namespace Framework
