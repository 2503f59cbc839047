/*
 * Keeps the tweens in play and steps them in the frame's tween phase. Add lists a run once;
 * StepFrame moves the listed runs, then drops those that have ended or become part of a sequence.
 * Dropping clears IsListed, so the same run can be added again.
 */
#include "engine/motion/TweenRunner.h"

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/motion/TweenRun.h"

namespace Engine {

TweenRunner& TweenRunner::Instance() {
  static TweenRunner runner;
  return runner;
}

TweenRunner::TweenRunner() { FrameLoop::Instance().At(FramePhase::Tweens).Add(Bind(this, &TweenRunner::StepFrame)); }

void TweenRunner::Add(std::shared_ptr<TweenRun> run) {
  if (run->IsListed) return;
  run->IsListed = true;
  _runs.push_back(std::move(run));
}

void TweenRunner::KillAll(const void* target) {
  for (const auto& run : _runs) {
    // Only marks the run; StepFrame takes it off the list, so a callback may call this during the
    // loop there.
    if (!run->IsPart && run->Moves(target)) run->Kill();
  }
}

void TweenRunner::StepFrame() {
  const float delta = GameTime::Delta();
  const size_t count = _runs.size();  // those started meanwhile wait for the next frame
  for (size_t i = 0; i < count; ++i) {
    // Refers to the run, not to its place in the vector, which moves when a callback adds runs.
    TweenRun& run = *_runs[i];
    if (!run.IsPlaying() || run.IsPart) continue;
    if (!Guarded("tween", [&] { run.Step(delta); })) run.Kill();
  }
  std::erase_if(_runs, [](const auto& run) {
    if (run->IsPlaying() && !run->IsPart) return false;
    run->IsListed = false;
    return true;
  });
}

}  // namespace Engine
