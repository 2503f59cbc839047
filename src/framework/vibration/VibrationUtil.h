#pragma once

#include "framework/vibration/VibrationPresetType.h"

namespace Framework {

// The two presets in use: the weak one for buttons, the strong one for effects.
class VibrationUtil {
 public:
  static constexpr const char* KeyWeakVibrationType = "KeyWeakVibrationType";
  static constexpr const char* KeyStrongVibrationType = "KeyStrongVibrationType";

  // Gives one short pulse, whatever the player has switched off.
  static void SetDefaultPresetType(VibrationPresetType weakType, VibrationPresetType strongType);
  static VibrationPresetType GetWeakType() { return _weakPresetType; }
  static VibrationPresetType GetStrongType() { return _strongPresetType; }

  // For debug panels: stored only, the presets in use stay.
  static void SetWeakPresetType(VibrationPresetType type);
  static void SetStrongPresetType(VibrationPresetType type);

 private:
  static inline VibrationPresetType _weakPresetType = VibrationPresetType::None;
  static inline VibrationPresetType _strongPresetType = VibrationPresetType::None;
};

}  // namespace Framework
