#pragma once

#include <chrono>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Routine.h"
#include "foundation/data/DateTime.h"

namespace Framework {

enum class LaunchState { Waiting = 0, Ongoing = 1, Success = 2, Fail = 3 };

// One step of the start-up. Derive it, do the work in Launch and call Finish when all of it is done: at the end of
// the routine, or later from a callback.
class LaunchModule {
 public:
  using FinishCallback = std::function<void(LaunchModule& module, Foundation::TimeSpan elapsed)>;

  // uid: its name in logs and reports. Modules that do not count as running on the main thread start first, and the
  // first phase of the start-up does not wait for them; all of them run on it.
  explicit LaunchModule(std::string uid, bool runOnMainThread = true)
      : _uid(std::move(uid)), _runOnMainThread(runOnMainThread) {}
  virtual ~LaunchModule() = default;

  const std::string& Uid() const { return _uid; }
  bool RunOnMainThread() const { return _runOnMainThread; }
  LaunchState State() const { return _state; }
  void SetState(LaunchState state) { _state = state; }
  bool HasEnded() const { return _state == LaunchState::Success || _state == LaunchState::Fail; }

  // These must have ended before this one starts.
  std::vector<LaunchModule*> DependentModules;

  Engine::Routine DoLaunchCoroutine(FinishCallback callback);

 protected:
  virtual Engine::Routine Launch() = 0;
  void Finish(LaunchState end = LaunchState::Success);

 private:
  std::string _uid;
  bool _runOnMainThread;
  LaunchState _state = LaunchState::Waiting;
  FinishCallback _callback;
  std::chrono::steady_clock::time_point _start;
};

}  // namespace Framework
