#pragma once

#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"

namespace Story {

// The player's stars on the scene page. It follows their number by itself, also while stars fly.
class StarView : public Engine::Component {
 public:
  static StarView* Current() { return _instance.Get(); }  // the newest one; null when it is gone

  void SetStarCount(int count);
  void OnStarCountChanged(int count) { SetStarCount(count); }
  void PlayChangeAnimation();

  void OnCreated() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<StarView>& type);

 private:
  static inline Engine::Ref<StarView> _instance;

  Engine::Ref<Engine::TextView> _text;
  Engine::Ref<Engine::Animator> _animator;
};

}  // namespace Story
