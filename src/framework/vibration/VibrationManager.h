#pragma once

#include <memory>
#include <string>

#include "engine/base/Tracked.h"
#include "foundation/pattern/Singleton.h"
#include "framework/vibration/HapticExecutor.h"

namespace Foundation {
struct EventParam;
}

namespace Framework {

// Plays haptic feedback while the player has it switched on.
class VibrationManager : public Foundation::Singleton<VibrationManager>, public Engine::Tracked {
 public:
  VibrationManager();

  // vibrationKey: the name of the switch that it follows.
  void Init(bool vibrationSwitch, std::string vibrationKey, VibrationPresetType weakType,
            VibrationPresetType strongType);

  // delay in seconds. What is asked for while it is on still plays when it is switched off before the delay ends.
  void PlayVibration(VibrationPresetType presetType, float delay = 0);
  bool IsVibrationOn() const { return _isVibrationOn; }

 private:
  void OnApplicationSwitchStateChanged(const Foundation::EventParam* param);

  bool _isVibrationOn = false;
  std::string _vibrationKey;
  std::unique_ptr<IVibrationExecutor> _vibrationExecutor;
};

}  // namespace Framework
