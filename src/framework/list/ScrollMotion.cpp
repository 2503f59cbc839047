/*
 * Advances one scroll axis by a time step; the caller keeps position and velocity between calls.
 */
#include "framework/list/ScrollMotion.h"

#include <cmath>

namespace Framework {

void ScrollMotion::Move(float& position, float& velocity, float beyond, float seconds) const {
  if (beyond != 0) {
    position = SmoothDamp(position, position - beyond, velocity, Elasticity, seconds);
    return;
  }
  // The power makes the loss depend on time and not on the frame rate.
  velocity *= std::pow(DecelerationRate, seconds);
  if (std::abs(velocity) < Slowest) velocity = 0;
  position += velocity * seconds;
}

float ScrollMotion::SmoothDamp(float current, float target, float& velocity, float smoothTime, float seconds) {
  const float omega = 2 / smoothTime;
  const float x = omega * seconds;
  const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  const float change = current - target;
  const float step = (velocity + omega * change) * seconds;
  velocity = (velocity - omega * step) * decay;
  const float reached = target + (change + step) * decay;
  // A step that would cross the target ends on it with no speed left.
  if ((target > current) != (reached > target)) return reached;
  velocity = 0;
  return target;
}

// Stays below the view's length: 10 past the end in a view of 10 at softness 0.95 gives about 4.9.
float ScrollMotion::RubberDelta(float stretch, float view, float softness) {
  const float part = std::abs(stretch) * softness / view + 1;
  return (stretch < 0 ? -1.0f : 1.0f) * view * (1 - 1 / part);
}

}  // namespace Framework
