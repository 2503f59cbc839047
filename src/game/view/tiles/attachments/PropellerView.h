#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/TweenComponent.h"

namespace GameView {

// Flies to a tile on a bent path and is gone.
class PropellerView : public Engine::Component {
 public:
  void PlayFlyAnimation(Engine::Vec2 end, Engine::Action arrived);  // end: in the world
  void PlayCreatAnimation();

  static void Describe(Engine::TypeBuilder<PropellerView>& type);

 private:
  void Arrive();

  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Engine::TweenComponent> _scaleAnimation;
  Engine::Ref<Engine::TweenComponent> _scaleResetAnimation;  // ends with the flight
  float _moveSpeed = 12;                                     // units a second
  float _minMoveDuration = 0.5f;
  Engine::Easing _moveCurve;
  Engine::Action _callback;
};

}  // namespace GameView
