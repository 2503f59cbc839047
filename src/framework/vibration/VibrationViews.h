#pragma once

#include "engine/scene/Component.h"
#include "framework/vibration/VibrationPresetType.h"

namespace Framework {

// Templates bind CallHaptic to events: the strong feedback, at once.
class UiVibration : public Engine::Component {
 public:
  void CallHaptic(VibrationPresetType presetType);  // whatever type it is given
  static void Describe(Engine::TypeBuilder<UiVibration>& type);

 private:
  void CallHapticNow() { CallHaptic(VibrationPresetType::None); }
};

// The strong feedback when the particles of its node are gone.
class UiVibrationParticle : public Engine::Component {
 public:
  VibrationPresetType VibrationType = VibrationPresetType::None;  // kept with the template; the strong one plays

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<UiVibrationParticle>& type);

 private:
  void OnParticleSystemStopped();
};

// Templates bind CallHapticWithDelay to events.
class UiVibrationWithDelay : public Engine::Component {
 public:
  VibrationPresetType PresetType = VibrationPresetType::None;  // kept with the template; the strong one plays
  float Delay = 0;                                             // seconds

  void CallHapticWithDelay();
  static void Describe(Engine::TypeBuilder<UiVibrationWithDelay>& type);
};

}  // namespace Framework
