/*
 * Components that play the strong preset on a call, when particles stop, or after a delay. They
 * share PlayStrong, which goes through VibrationManager and so respects the player's switch.
 */
#include "framework/vibration/VibrationViews.h"

#include "engine/motion/Particles.h"
#include "engine/scene/Node.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"

namespace Framework {

namespace {
// The preset is read at the call, before any delay starts. With a delay of 0 it plays at once.
void PlayStrong(float delay = 0) { VibrationManager::Instance().PlayVibration(VibrationUtil::GetStrongType(), delay); }
}  // namespace

// The argument has no effect; the strong preset is played whatever is passed.
void UiVibration::CallHaptic(VibrationPresetType /*presetType*/) { PlayStrong(); }

void UiVibration::Describe(Engine::TypeBuilder<UiVibration>& type) {
  type.Method("CallHaptic", &UiVibration::CallHapticNow);
}

void UiVibrationParticle::OnStart() {
  // Without particles on the same node nothing is bound, and this component stays silent.
  if (auto* particles = Owner()->Get<Engine::Particles>()) {
    particles->Stopped.Add(Engine::Bind(this, &UiVibrationParticle::OnParticleSystemStopped));
  }
}

void UiVibrationParticle::OnParticleSystemStopped() { PlayStrong(); }

void UiVibrationParticle::Describe(Engine::TypeBuilder<UiVibrationParticle>& type) {
  type.Members<&UiVibrationParticle::VibrationType>();
}

void UiVibrationWithDelay::CallHapticWithDelay() { PlayStrong(Delay); }

void UiVibrationWithDelay::Describe(Engine::TypeBuilder<UiVibrationWithDelay>& type) {
  using T = UiVibrationWithDelay;
  type.Members<&T::PresetType, &T::Delay, &T::CallHapticWithDelay>();
}

}  // namespace Framework
