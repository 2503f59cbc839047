/*
 * Declares a component with one parameterless method for each effect, so that each can be
 * triggered by itself, while a shared helper does the work.
 */
#pragma once

#include "engine/motion/Particles.h"

namespace Story {

// Plays the effects of the finish popup at the moments that its clip names.
class SceneFinishAniControl : public Engine::Component {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<SceneFinishAniControl>& type);

 private:
  void PlayFinishFirework1Particle() { Play(_finishFirework1); }
  void PlayFinishFirework2Particle() { Play(_finishFirework2); }
  void PlayFinishFirework3Particle() { Play(_finishFirework3); }
  void PlayStoryFinishStayParticle() { Play(_storyFinishStay); }
  void PlayStoryFinishTickParticle() { Play(_storyFinishTick); }
  // Static because it needs nothing but the effect that it is given.
  static void Play(const Engine::Ref<Engine::Particles>& effect);

  // These five are filled by OnCreated, so no Play method may run before it. The node paths there
  // must match the popup's tree.
  Engine::Ref<Engine::Particles> _finishFirework1;
  Engine::Ref<Engine::Particles> _finishFirework2;
  Engine::Ref<Engine::Particles> _finishFirework3;
  Engine::Ref<Engine::Particles> _storyFinishStay;
  Engine::Ref<Engine::Particles> _storyFinishTick;
};

}  // namespace Story
