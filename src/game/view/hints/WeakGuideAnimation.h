#pragma once

#include "engine/motion/TweenComponent.h"

namespace GameView {

enum class GuideParticleType { Tile = 0, Prop = 1 };

// Lies on a hinted item: two pulses with a pause in between, and sparks.
class WeakGuideAnimation : public Engine::Component {
 public:
  static constexpr float AnimationInterval = 1;
  static constexpr float ScaleMultiple = 1.0884f;

  void StartAnimation(GuideParticleType type, Engine::Node& item);
  void StopAnimation();  // the item is as it was
  static void Describe(Engine::TypeBuilder<WeakGuideAnimation>& type);

 private:
  void DoPlay();
  void AnimationCompleted();  // one pulse is over

  Engine::Ref<Engine::TweenComponent> _pulse;  // up, down, up, down
  Engine::Ref<Engine::Node> _tileObject;
  Engine::Ref<Engine::Node> _propObject;
  Engine::Ref<Engine::Node> _guideItem;
  float _scale = 1;
  int _showCount = 0;
};

}  // namespace GameView
