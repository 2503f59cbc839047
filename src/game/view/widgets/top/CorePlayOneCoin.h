#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/TweenComponent.h"

namespace GameView {

// A coin on its way to the counter. Its tweens of the group "fly" say how it goes there; the end of the last one is
// bound to OnFlyComplete.
class CorePlayOneCoin : public Engine::Component {
 public:
  void Play(Engine::Action arrived);

  static void Describe(Engine::TypeBuilder<CorePlayOneCoin>& type);

 private:
  void OnFlyComplete();

  Engine::Ref<Engine::Animator> _animator;  // spins it
  Engine::Action _arrived;
};

}  // namespace GameView
