/*
 * Turns a quadratic Bezier curve into a few points and lets a tween carry a node along them.
 * TweenPathAnimation picks a control point and passes it to TweenPathSample, which samples the
 * curve and adds easing and the completion action.
 */
#include "kit/animation/PathFlight.h"

#include "engine/base/RandomSource.h"

namespace App {

using Engine::Vec2;

Vec2 PathFlight::Bezier2(Vec2 start, Vec2 control, Vec2 end, float t) {
  const float rest = 1 - t;
  // The three weights add up to 1: at t = 0.5 they are 0.25, 0.5 and 0.25.
  return start * (rest * rest) + control * (2 * t * rest) + end * (t * t);
}

std::vector<Vec2> PathFlight::Bezier2Path(Vec2 start, Vec2 control, Vec2 end) {
  constexpr int Points = 5;
  std::vector<Vec2> path;
  // Samples t = 0.2, 0.4, 0.6, 0.8 and 1. The start is not among them, while the last point is the
  // end itself.
  for (int i = 1; i <= Points; ++i) path.push_back(Bezier2(start, control, end, static_cast<float>(i) / Points));
  return path;
}

Engine::Tween PathFlight::TweenPathSample(Engine::Node& target, float duration, Vec2 start, Vec2 end, Vec2 control,
                                          const Engine::Easing& curve, Engine::Action completed) {
  return Engine::Tween::MoveWorldAlong(target, Bezier2Path(start, control, end), duration)
      .Ease(curve)
      .OnComplete(std::move(completed));
}

Engine::Tween PathFlight::TweenPathAnimation(Engine::Node& target, float duration, Vec2 start, Vec2 end,
                                             const Engine::Easing& curve, Engine::Action completed) {
  // Shared by all calls, so the sign alternates from one flight to the next, whichever node flies.
  static bool isBentLeft = false;
  isBentLeft = !isBentLeft;
  const float bend = (isBentLeft ? 1.0f : -1.0f) / static_cast<float>(Engine::RandomSource::Current().Between(2, 9));
  return TweenPathSample(target, duration, start, end, (end - start) * bend, curve, std::move(completed));
}

}  // namespace App
