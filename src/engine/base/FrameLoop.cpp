/*
 * Moves the clock, runs posted actions and then calls the phases in enum order, so callbacks
 * already see the new frame's time.
 */
#include "engine/base/FrameLoop.h"

#include <algorithm>

#include "engine/base/GameTime.h"
#include "engine/base/MainThread.h"

namespace Engine {

FrameLoop& FrameLoop::Instance() {
  static FrameLoop loop;
  return loop;
}

void FrameLoop::Step(double seconds) {
  GameTime::Advance(seconds);
  MainThread::RunPosted();
  for (Event<>& phase : _phases) phase.CallGuarded("frame");
}

void FrameLoop::StepFor(double seconds, double frame) {
  // Repeated subtraction can leave a tiny remainder, which would otherwise run as one more frame.
  constexpr double Rounding = 1e-9;
  for (double left = seconds; left > Rounding; left -= frame) Step(std::min(left, frame));
}

}  // namespace Engine
