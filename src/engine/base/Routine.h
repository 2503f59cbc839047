#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Delegate.h"

namespace Engine {

class Routine;

// What a routine waits for. Made by the functions below, as in `co_await Seconds(0.3f)`.
struct Wait {
  enum class Kind { Frame, Time, RealTime, EndOfFrame, Condition, Call };
  struct Answer;  // whether the call has come, and who waits for it

  Kind For = Kind::Frame;
  double Until = 0;
  std::function<bool()> Condition = nullptr;
  std::shared_ptr<Answer> Call = nullptr;
};

Wait NextFrame();
Wait Seconds(double seconds);      // of scaled time; 0 or less: the next frame
Wait RealSeconds(double seconds);  // of real time
Wait EndOfFrame();                 // after drawing
// Asked once a frame, from the next one on. A condition that owns something (a Ref, a text) gets a name first: GCC 12
// destroys temporaries of a co_await twice.
Wait Until(std::function<bool()> condition);

// A wait, and the action that ends it.
std::pair<Wait, Action> CallToCome();
// Waits until `begin` or somebody later has called the action that it is given, and goes on within that call:
//   co_await Told([&](Action closed) { popups.Push<QuitLevelPopup>(param, closed); });
// `begin` owns nothing and takes what it needs by reference: GCC 12 would destroy it twice, too.
template <std::invocable<Action> Begin>
requires std::is_trivially_destructible_v<Begin> Wait Told(Begin begin) {
  auto [wait, told] = CallToCome();
  begin(std::move(told));
  return std::move(wait);
}

// A flow over several frames: `Routine Blink() { ...; co_await Seconds(1); ... }`. Its first stretch runs inside
// the call that starts it. A routine may await another: that one begins at once, and its end resumes the first
// in the same frame. Arguments that must live as long as the routine are taken by value.
class Routine {
 public:
  struct promise_type {
    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { Failure = std::current_exception(); }

    std::suspend_always await_transform(Wait wait) {
      Pending = std::move(wait);
      return {};
    }
    std::suspend_always await_transform(Routine child);

    Wait Pending;
    std::coroutine_handle<promise_type> Child;  // owned by the runner once it has seen it
    std::exception_ptr Failure;
  };
  using Frame = std::coroutine_handle<promise_type>;

  Routine() = default;
  explicit Routine(Frame frame) : _frame(frame) {}
  Routine(Routine&& other) noexcept : _frame(std::exchange(other._frame, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(_frame, other._frame);
    return *this;
  }
  ~Routine() {
    if (_frame) _frame.destroy();
  }

  Frame Release() { return std::exchange(_frame, nullptr); }

  // Tells routines apart; stays the same after the start.
  const void* Id() const { return _frame.address(); }

 private:
  Frame _frame;
};

// A started routine. Copies mean the same one; stopping is safe from inside it and after its end.
class RoutineHandle {
 public:
  struct Run;
  RoutineHandle() = default;
  explicit RoutineHandle(std::shared_ptr<Run> run) : _run(std::move(run)) {}

  bool IsRunning() const;
  void Stop() const;

  bool operator==(const RoutineHandle&) const = default;

 private:
  std::shared_ptr<Run> _run;
};

// Steps the started routines, once a frame, in the order in which they were started.
class RoutineRunner {
 public:
  static RoutineRunner& Shared();

  // Told which routine failed: the started one or one that it awaits.
  using FailureHandler = std::function<void(const void* routineId, const std::exception_ptr& failure)>;

  // name: how a failure is logged, unless a handler takes it.
  RoutineHandle Start(Routine routine, std::string name = "routine", FailureHandler onFailure = nullptr);

 private:
  RoutineRunner();
  void StepFrame();
  void StepEndOfFrame();
  void Step(bool isEndOfFrame);

  std::vector<std::shared_ptr<RoutineHandle::Run>> _runs;
};

}  // namespace Engine
