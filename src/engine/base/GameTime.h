#pragma once

#include <cstdint>

namespace Engine {

// The time of the frame that runs now. Scaled time drives timers, waits, tweens and clips; with scale 0 it
// stands still while frames go on.
class GameTime {
 public:
  static double Now() { return _now; }          // scaled seconds since the start
  static float Delta() { return _delta; }       // scaled seconds since the last frame; may be 0
  static double RealNow() { return _realNow; }  // unscaled seconds, summed over the frames
  static float RealDelta() { return _realDelta; }
  static int64_t Frame() { return _frame; }
  static float Scale() { return _scale; }
  static void SetScale(float scale) { _scale = scale < 0 ? 0 : scale; }

 private:
  friend class FrameLoop;
  static void Advance(double seconds);

  static inline double _now = 0;
  static inline double _realNow = 0;
  static inline float _delta = 0;
  static inline float _realDelta = 0;
  static inline float _scale = 1;
  static inline int64_t _frame = 0;
};

}  // namespace Engine
