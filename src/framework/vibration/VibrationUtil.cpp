/*
 * Holds the weak and strong presets in static fields and writes debug choices to the stored
 * settings.
 */
#include "framework/vibration/VibrationUtil.h"

#include "engine/device/StoredSettings.h"
#include "engine/sound/Haptics.h"

namespace Framework {

void VibrationUtil::SetDefaultPresetType(VibrationPresetType weakType, VibrationPresetType strongType) {
  _weakPresetType = weakType;
  _strongPresetType = strongType;
  // Goes straight to the device with amplitude 0.85 and frequency 0.05, past VibrationManager and
  // its switch.
  Engine::Haptics::Instance().PlayEmphasis(0.85f, 0.05f);
}

void VibrationUtil::SetWeakPresetType(VibrationPresetType type) {
  Engine::StoredSettings::SetInt(KeyWeakVibrationType, static_cast<int>(type));
}

void VibrationUtil::SetStrongPresetType(VibrationPresetType type) {
  Engine::StoredSettings::SetInt(KeyStrongVibrationType, static_cast<int>(type));
}

}  // namespace Framework
