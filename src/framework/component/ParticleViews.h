#pragma once

#include <vector>

#include "engine/motion/Particles.h"

namespace Framework {

// Plays particles and tells when they have ended.
class ParticleCallback : public Engine::Component {
 public:
  Engine::Ref<Engine::Particles> Ps;

  // At the end callback is called first, then stopped.
  void Play(Engine::Action stopped, Engine::Action callback);

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<ParticleCallback>& type);

 private:
  void OnParticleSystemStopped();

  Engine::Action _stopped;
  Engine::Action _callback;
};

// Plays several particles at once.
class ParticleControl : public Engine::Component {
 public:
  std::vector<Engine::Ref<Engine::Particles>> ParticleSystems;

  void Play();
  static void Describe(Engine::TypeBuilder<ParticleControl>& type);
};

// An effect that hides itself when it has ended.
class ParticleView : public Engine::Component {
 public:
  Engine::Ref<ParticleCallback> Callback;

  void Play(Engine::Action callback);
  static void Describe(Engine::TypeBuilder<ParticleView>& type);
};

// One effect for each state.
class StateParticleView : public Engine::Component {
 public:
  std::vector<Engine::Ref<ParticleCallback>> Callbacks;

  void Play(int toState, Engine::Action callback);
  static void Describe(Engine::TypeBuilder<StateParticleView>& type);
};

}  // namespace Framework
