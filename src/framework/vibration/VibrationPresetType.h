#pragma once

#include "engine/base/ValueTraits.h"

namespace Framework {

// The kinds of haptic feedback. Up to SoftImpact they are the device's own presets, by number.
enum class VibrationPresetType {
  None = -1,
  Selection = 0,
  Success = 1,
  Warning = 2,
  Failure = 3,
  LightImpact = 4,
  MediumImpact = 5,
  HeavyImpact = 6,
  RigidImpact = 7,
  SoftImpact = 8,
  MidStrongAndCrisp = 9,
  WeakStrongAndCrisp = 10,
};
const Engine::EnumNames<VibrationPresetType>& NamesOf(VibrationPresetType);

// A preset with what the device is to play for it.
struct VibrationMeta {
  VibrationPresetType PresetType = VibrationPresetType::None;
  float Amplitude = 0;  // 0 to 1; with the frequency 0: the device's own preset
  float Frequency = 0;
};

}  // namespace Framework
