#pragma once

#include "engine/motion/TweenComponent.h"

namespace Framework {

// Plays and stops tweens that a template may lack.
class TweenAnimationExtension {
 public:
  // needRecreate: with the settings as they are now.
  static void Play(Engine::TweenComponent* animation, bool needRecreate = false) {
    if (animation) animation->Play(needRecreate);
  }
  static void Play(const Engine::Ref<Engine::TweenComponent>& animation, bool needRecreate = false) {
    Play(animation.Get(), needRecreate);
  }

  // needKill: discards it; otherwise it halts. Neither reports an end.
  static void Stop(Engine::TweenComponent* animation, bool needKill = false) {
    if (animation && animation->HasTween()) animation->Stop(needKill);
  }
  static void Stop(const Engine::Ref<Engine::TweenComponent>& animation, bool needKill = false) {
    Stop(animation.Get(), needKill);
  }
};

}  // namespace Framework
