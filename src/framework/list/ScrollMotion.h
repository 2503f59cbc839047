#pragma once

namespace Framework {

// How a scrolled content moves by itself, along one axis: past its ends it is drawn back as by a spring, elsewhere it
// glides on and slows down.
struct ScrollMotion {
  float Elasticity;        // seconds of the way back
  float DecelerationRate;  // of the speed that is left after a second
  float Slowest;           // slower than this it stops, in units a second

  // beyond: how far the position lies past an end.
  void Move(float& position, float& velocity, float beyond, float seconds) const;

  // Towards the target as a damped spring that never passes it.
  static float SmoothDamp(float current, float target, float& velocity, float smoothTime, float seconds);
  // How much a drag past an end falls behind the finger. softness: of the first pixels.
  static float RubberDelta(float stretch, float view, float softness);
};

}  // namespace Framework
