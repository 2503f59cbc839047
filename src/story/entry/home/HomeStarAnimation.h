#pragma once

#include "engine/motion/TweenComponent.h"

namespace Story {

// A star that was won in a level, on its way to the number of stars.
class HomeStarAnimation : public Engine::Component {
 public:
  // From that point of the world to the middle of the parent.
  static void Fly(Engine::Node& parent, Engine::Vec2 from, Engine::Action arrived);

  static void Describe(Engine::TypeBuilder<HomeStarAnimation>& type);

 private:
  void PlayAnimation(Engine::Vec2 position, Engine::Action animationMoveFinishedCallback);
  void MoveFinished();  // called by the end of _moveStarAnimation

  Engine::Ref<Engine::TweenComponent> _moveStarAnimation;  // its group plays along
  Engine::Action _animationMoveFinishedCallback;
};

}  // namespace Story
