#pragma once

#include <memory>
#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Value.h"

namespace Foundation {

// Callbacks on the game clock: after a delay, once or repeatedly, with pause, cancellation and an optional life
// time. Main thread only. New code waits in a routine of its component, or takes CoroutineUtil or GrandTickTimer.
class GameTimer {
 public:
  using Callback = Engine::Action;
  using ArgCallback = Engine::Delegate<void(const Engine::Value&)>;
  using FinalCallback = Engine::Action;

  struct Event;

  // The caller's reference to one scheduled callback. Scheduling again through it cancels the earlier one.
  // The readings give 0 once the callback has ended, except IterationsTotal and Id.
  class Handle {
   public:
    bool Active() const;
    bool Paused() const;
    void SetPaused(bool isPaused);
    double TimeOfInitiation() const;
    double TimeOfFirstIteration() const;
    double TimeOfNextIteration() const;
    double TimeOfLastIteration() const;
    double Delay() const;
    double Interval() const;
    double TimeUntilNextIteration() const;
    double DurationLeft() const;
    double DurationTotal() const;
    int IterationsTotal() const { return _startIterations; }
    int IterationsLeft() const;
    int Id() const { return _id; }
    void SetId(int id);  // binds the handle to the live callback of that id; 0 cancels the bound one
    std::string MethodName() const;
    std::string MethodInfo() const;

    void Cancel();
    void Execute();  // makes it due now

   private:
    std::shared_ptr<Event> _event;
    int _id = 0;
    int _startIterations = 1;
    double _firstDueTime = 0;
  };

  struct Stats {
    int Created = 0;
    int Inactive = 0;
    int Active = 0;
  };

  static constexpr double MaxTime = 31'536'000;  // a year: the life time of callbacks that are given none
  static constexpr int MaxEventsPerFrame = 500;
  static constexpr double SameAsDelay = -1;

  // iterations 0 or less: without end. handle may be null.
  static void Schedule(double delay, Callback callback, Handle* handle = nullptr);
  static void Schedule(double delay, Callback callback, int iterations, Handle* handle = nullptr);
  static void Schedule(double delay, Callback callback, int iterations, double interval, Handle* handle = nullptr);
  static void Schedule(double delay, ArgCallback callback, Engine::Value arguments, Handle* handle = nullptr);
  static void Schedule(double delay, ArgCallback callback, Engine::Value arguments, int iterations,
                       Handle* handle = nullptr);
  static void Schedule(double delay, ArgCallback callback, Engine::Value arguments, int iterations, double interval,
                       Handle* handle = nullptr);
  // Repeats without end until the life time has run out, then calls finalCallback instead.
  static void Schedule(double delay, Callback callback, FinalCallback finalCallback, double lifeTime, double interval,
                       Handle* handle = nullptr);
  static void Schedule(Handle* handle);
  // methodName: how tools and CancelAll know the callback.
  static void Schedule(double delay, Callback callback, ArgCallback argCallback, Engine::Value arguments,
                       FinalCallback finalCallback, Handle* handle, int iterations, double interval, double lifeTime,
                       std::string methodName = "delegate");

  static void Cancel(Handle* handle);
  static bool Cancel(const Callback& callback);  // the newest with that callback
  static bool Cancel(const ArgCallback& callback);
  static void CancelAll();
  static bool CancelAll(const std::string& methodName);
  static void DestroyAll();

  static Stats EditorGetStats();
  static std::string EditorGetMethodInfo(int index);
  static int EditorGetMethodId(int index);

 private:
  static void Step();
  static void Execute(const std::shared_ptr<Event>& event);
  static void Recycle(const std::shared_ptr<Event>& event);
};

}  // namespace Foundation
