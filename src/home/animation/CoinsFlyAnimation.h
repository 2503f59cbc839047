#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/text/TextView.h"

namespace Home {

// Counts from one number to another while the coins directly below its object arrive one by one.
class CoinsFlyAnimation : public Engine::Component {
 public:
  int InitCoinCount = 0;
  int TargetCoinCount = 0;

  // Then the object above it is destroyed with all of it.
  void Play(Engine::Action animationCallback);

  static void Describe(Engine::TypeBuilder<CoinsFlyAnimation>& type);

 private:
  void OnCoinArrived();
  void ShowCounter();
  void WholeAnimFinished();

  Engine::Ref<Engine::TextView> _counterText;
  Engine::Ref<Engine::TextView> _addedCoinText;
  Engine::Ref<Engine::Animator> _addedCoinNumberPop;
  Engine::Ref<Engine::Particles> _coinIconShine;
  Engine::Ref<Engine::Animator> _coinFieldShake;
  Engine::Action _animationCallback;
  int _total = 0;
  int _finished = 0;
};

}  // namespace Home
