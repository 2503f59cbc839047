/*
 * Drives coroutines over many frames. Start puts a routine's frame into a Run and resumes it at
 * once; a Run that still waits is kept by the runner, which asks it in two phases of each frame
 * whether its wait is due. An awaited routine becomes one more frame on the Run's stack, so only
 * the innermost is resumed. Waits for a call bypass the runner: the action from CallToCome resumes
 * the Run itself.
 */
#include "engine/base/Routine.h"

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"

namespace Engine {

Wait NextFrame() { return {}; }
// The deadline is fixed when this is called, not when the wait is awaited.
Wait Seconds(double seconds) { return {Wait::Kind::Time, GameTime::Now() + seconds}; }
Wait RealSeconds(double seconds) { return {Wait::Kind::RealTime, GameTime::RealNow() + seconds}; }
Wait EndOfFrame() { return {Wait::Kind::EndOfFrame}; }
Wait Until(std::function<bool()> condition) { return {Wait::Kind::Condition, 0, std::move(condition)}; }

// Shared by the wait and its action, which may come in either order. Waiting is weak, so an action
// that nobody calls does not keep the run alive.
struct Wait::Answer {
  bool IsThere = false;
  std::weak_ptr<RoutineHandle::Run> Waiting;
};

// Takes the frame out of `child`, whose destructor would otherwise destroy it. The awaiting
// routine suspends, and Resume finds Child and runs it.
std::suspend_always Routine::promise_type::await_transform(Routine child) {
  Child = child.Release();
  return {};
}

struct RoutineHandle::Run : std::enable_shared_from_this<Run> {
  std::string Name;
  RoutineRunner::FailureHandler OnFailure;
  std::vector<Routine::Frame> Frames;  // the routine and those it awaits, innermost last
  int64_t WaitsSince = 0;              // the frame in which the wait began
  int64_t EndsSeen = 0;                // ends of frames until then
  bool IsInside = false;               // one of the frames runs now
  bool IsStopped = false;

  ~Run() { Drop(); }

  // Innermost first, since an awaited routine may refer to locals of the one that awaits it.
  void Drop() {
    while (!Frames.empty()) {
      Frames.back().destroy();
      Frames.pop_back();
    }
  }

  void Report(const void* id, const std::exception_ptr& failure) const {
    if (OnFailure) {
      Guarded(Name, [&] { OnFailure(id, failure); });
    } else {
      Log::Exception(Name, failure);
    }
  }

  // Runs until the innermost routine waits or the outermost has ended.
  void Resume();
  bool IsDue(bool isEndOfFrame) const;
};

namespace {
int64_t EndsOfFrames = 0;
// Waiting times are sums of frame times: without this, 0.1 s would take 7 frames of 1/60 s.
constexpr double Rounding = 1e-6;
}  // namespace

// If A awaits B, the first pass resumes A and pushes B, the next runs B, and once B is done a
// further pass resumes A, all within one call.
void RoutineHandle::Run::Resume() {
  IsInside = true;
  while (!Frames.empty() && !IsStopped) {
    const Routine::Frame frame = Frames.back();
    frame.resume();
    auto& promise = frame.promise();
    if (promise.Child) {
      // Clearing Child matters: left set, it would be pushed again at the next suspension.
      Frames.push_back(std::exchange(promise.Child, nullptr));
    } else if (frame.done()) {
      // Report comes before destroy because the failure lives in the promise. A failed child
      // counts as ended, and the routine that awaits it goes on.
      if (promise.Failure) Report(frame.address(), promise.Failure);
      Frames.pop_back();
      frame.destroy();
    } else if (!promise.Pending.Call || !promise.Pending.Call->IsThere) {
      if (promise.Pending.Call) promise.Pending.Call->Waiting = weak_from_this();
      WaitsSince = GameTime::Frame();
      EndsSeen = EndsOfFrames;
      break;
    }
  }
  IsInside = false;
  // Stop from inside only sets the flag, as a running coroutine must not be destroyed. Here it is
  // suspended.
  if (IsStopped) Drop();
}

bool RoutineHandle::Run::IsDue(bool isEndOfFrame) const {
  const Wait& wait = Frames.back().promise().Pending;
  if (isEndOfFrame != (wait.For == Wait::Kind::EndOfFrame)) return false;
  // A wait begun at count 7 is due when the count is 8; one begun during that very step has seen 8
  // and needs 9.
  if (isEndOfFrame) return EndsOfFrames > EndsSeen;
  // Nothing is due in the frame in which its wait began, so even Seconds(0) lets one frame pass.
  if (GameTime::Frame() <= WaitsSince) return false;
  switch (wait.For) {
    case Wait::Kind::Call: return false;  // the call itself goes on with it
    case Wait::Kind::Time: return GameTime::Now() + Rounding >= wait.Until;
    case Wait::Kind::RealTime: return GameTime::RealNow() + Rounding >= wait.Until;
    case Wait::Kind::Condition: return wait.Condition();
    default: return true;
  }
}

std::pair<Wait, Action> CallToCome() {
  const auto answer = std::make_shared<Wait::Answer>();
  const auto come = [answer] {
    // Only the first call counts; later ones do nothing.
    if (std::exchange(answer->IsThere, true)) return;
    const auto run = answer->Waiting.lock();
    if (run && !run->IsStopped) run->Resume();
  };
  return {Wait{.For = Wait::Kind::Call, .Call = answer}, come};
}

bool RoutineHandle::IsRunning() const { return _run && !_run->IsStopped && !_run->Frames.empty(); }

void RoutineHandle::Stop() const {
  if (!_run || _run->IsStopped) return;
  const auto run = _run;  // the routine's frames may hold the last handle
  run->IsStopped = true;
  if (!run->IsInside) run->Drop();
}

RoutineRunner& RoutineRunner::Shared() {
  static RoutineRunner runner;
  return runner;
}

RoutineRunner::RoutineRunner() {
  FrameLoop::Instance().At(FramePhase::Routines).Add(Bind(this, &RoutineRunner::StepFrame));
  FrameLoop::Instance().At(FramePhase::End).Add(Bind(this, &RoutineRunner::StepEndOfFrame));
}

RoutineHandle RoutineRunner::Start(Routine routine, std::string name, FailureHandler onFailure) {
  auto run = std::make_shared<RoutineHandle::Run>();
  run->Name = std::move(name);
  run->OnFailure = std::move(onFailure);
  run->Frames.push_back(routine.Release());
  RoutineHandle handle(run);
  run->Resume();
  // A routine that ended or was stopped in its first stretch is never listed.
  if (handle.IsRunning()) _runs.push_back(std::move(run));
  return handle;
}

void RoutineRunner::StepFrame() { Step(false); }

void RoutineRunner::StepEndOfFrame() {
  // Counted before the step, or the waits of this frame would not be due yet.
  ++EndsOfFrames;
  Step(true);
}

void RoutineRunner::Step(bool isEndOfFrame) {
  std::erase_if(_runs, [](const auto& run) { return run->IsStopped || run->Frames.empty(); });
  // Stepped from a copy: a resumed routine may start others, which changes _runs. Those join at
  // the next step.
  const auto runs = _runs;
  for (const auto& run : runs) {
    // An earlier routine of this step may have stopped or ended this one.
    if (run->IsStopped || run->Frames.empty() || run->IsInside) continue;
    bool isDue = false;
    // A condition that fails would fail for ever: it ends its routine.
    if (!Guarded(run->Name, [&] { isDue = run->IsDue(isEndOfFrame); })) RoutineHandle(run).Stop();
    if (isDue) run->Resume();
  }
}

}  // namespace Engine
