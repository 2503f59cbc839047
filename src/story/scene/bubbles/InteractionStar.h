#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"

namespace Story {

// A star on its way from the counter to the bubble that it pays. The template holds its flight.
class InteractionStar : public Engine::Component {
 public:
  void Init(Engine::Action callback);  // callback: it has landed
  void Fly(int count);                 // it stands for so many

  static void Describe(Engine::TypeBuilder<InteractionStar>& type);

 private:
  void FlyFinished();  // called at the end of the flight

  Engine::Ref<Engine::SpriteView> _image;
  Engine::Ref<Engine::TweenComponent> _moveAnimation;
  Engine::Ref<Engine::TweenComponent> _rotateAnimation;
  Engine::Ref<Engine::TweenComponent> _scaleAnimation;
  Engine::Action _callback;
};

}  // namespace Story
