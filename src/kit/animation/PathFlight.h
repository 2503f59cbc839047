#pragma once

#include <vector>

#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"

namespace App {

// Flights along a bent path, in straight stretches at constant speed before easing. World points.
class PathFlight {
 public:
  static Engine::Vec2 Bezier2(Engine::Vec2 start, Engine::Vec2 control, Engine::Vec2 end, float t);
  static std::vector<Engine::Vec2> Bezier2Path(Engine::Vec2 start, Engine::Vec2 control, Engine::Vec2 end);

  static Engine::Tween TweenPathSample(Engine::Node& target, float duration, Engine::Vec2 start, Engine::Vec2 end,
                                       Engine::Vec2 control, const Engine::Easing& curve, Engine::Action completed);
  // Bends by chance, to one side and the other in turn.
  static Engine::Tween TweenPathAnimation(Engine::Node& target, float duration, Engine::Vec2 start, Engine::Vec2 end,
                                          const Engine::Easing& curve, Engine::Action completed);
};

}  // namespace App
