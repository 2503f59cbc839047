#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/TweenComponent.h"
#include "framework/component/AnimatorCallback.h"

namespace Home {

// One coin of a CoinsFlyAnimation: it appears, waits and flies. The end of its flight is bound to OnFlyComplete.
class OneFlyCoinAnimation : public Engine::Component {
 public:
  void Play(Engine::Action finishCallback);

  static void Describe(Engine::TypeBuilder<OneFlyCoinAnimation>& type);

 private:
  Engine::Routine Appear();
  Engine::Routine Fly();
  void OnFlyComplete();

  float _willShowDelaySeconds = 0;
  float _flyAfterShownDelaySeconds = 0;
  Engine::Ref<Engine::Animator> _showAnimator;         // without it the coin is simply there
  Engine::Ref<Framework::AnimatorCallback> _callback;  // told when it has appeared
  Engine::Ref<Engine::TweenComponent> _flyTween;
  Engine::Action _finishCallback;
};

}  // namespace Home
