#pragma once

#include <array>

#include "engine/base/Event.h"

namespace Engine {

// The parts of a frame, in the order in which they run.
enum class FramePhase { Input, Start, Update, Routines, Animators, Tweens, LateUpdate, Draw, End };

// Runs the frames. Whoever has work in each frame adds it to a phase; a failing callback ends only itself.
class FrameLoop {
 public:
  static FrameLoop& Instance();

  Event<>& At(FramePhase phase) { return _phases[static_cast<size_t>(phase)]; }

  // One frame, `seconds` of real time after the last one. Runs what was posted to the main thread first.
  void Step(double seconds);

  // Frames of at most `frame` seconds until `seconds` have passed.
  void StepFor(double seconds, double frame = 1.0 / 60);

 private:
  std::array<Event<>, static_cast<size_t>(FramePhase::End) + 1> _phases;
};

}  // namespace Engine
