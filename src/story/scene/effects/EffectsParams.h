/*
 * Holds the settings that tie a sound or a particle system to a scene event. The shared base says
 * when and how to play, the two derived structs add the target, and each Describe lists the
 * members by name, with the base's first.
 */
#pragma once

#include "engine/motion/Particles.h"
#include "engine/sound/SoundClip.h"
#include "story/scene/SceneEvent.h"

namespace Story {

// An effect and the event at which it plays.
struct EffectsParams {
  SceneEvent PlayOnEvent = SceneEvent::Start;
  bool Loop = false;
  int Times = 1;

  static void Describe(Engine::TypeBuilder<EffectsParams>& type) {
    type.Member("PlayOnEvent", &EffectsParams::PlayOnEvent);
    type.Member("Loop", &EffectsParams::Loop);
    type.Member("Times", &EffectsParams::Times);
  }
};

struct AudioParams : EffectsParams {
  Engine::SoundClip::Ptr target;
  float volumePercent = 100;

  // From percent to a factor: 100 gives 1 and 40 gives 0.4; values above 100 are not cut.
  float VolumeNormalize() const { return volumePercent / 100; }

  static void Describe(Engine::TypeBuilder<AudioParams>& type) {
    type.Base<EffectsParams>();
    type.Member("target", &AudioParams::target);
    type.Member("volumePercent", &AudioParams::volumePercent);
  }
};

struct ParticleParams : EffectsParams {
  Engine::Ref<Engine::Particles> target;

  static void Describe(Engine::TypeBuilder<ParticleParams>& type) {
    type.Base<EffectsParams>();
    type.Member("target", &ParticleParams::target);
  }
};

}  // namespace Story
