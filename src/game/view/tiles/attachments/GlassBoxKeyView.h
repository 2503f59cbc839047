#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/TweenComponent.h"

namespace GameView {

// A key that flies to the middle of the screen, shows itself there and flies into a keyhole.
class GlassBoxKeyView : public Engine::Component {
 public:
  void Play(Engine::Node& keyhole, Engine::Action finished);
  void Stop();  // and lies as it lay before

  static void Describe(Engine::TypeBuilder<GlassBoxKeyView>& type);

 private:
  using Tween = Engine::Ref<Engine::TweenComponent>;

  // The tweens of a flight share a group.
  void Fly(const Tween& move, const Tween& scale, const Tween& rotation, Engine::Vec2 end);
  void FirstAnimationFinished();
  void SecondAnimationFinished();
  void ThirdAnimationFinished();

  Engine::Ref<Engine::Node> _bgView;  // the key's picture, which flies
  Engine::Ref<Engine::Animator> _animator;
  Tween _move1;
  Tween _scale1;
  Tween _rotation1;
  Tween _move2;
  Tween _scale2;
  Tween _rotation2;
  float _flySpeed = 12;  // units a second

  Engine::Ref<Engine::Node> _keyTransform;
  Engine::Action _finishedAction;
  bool _isPlaying = false;
  Engine::Vec2 _position;  // of the picture before it flew
  Engine::Vec2 _scale;
  float _rotation = 0;
};

}  // namespace GameView
