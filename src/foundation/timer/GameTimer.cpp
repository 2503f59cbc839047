/*
 * Runs delayed and repeated callbacks off the game clock. The overloads of Schedule end in the
 * longest one, which fills an Event, new or from the pool, appends it to the active list and binds
 * the caller's handle by id. Step, hooked into the Update phase by the first accepted Schedule,
 * hands due, cancelled or outlived events to Execute, which calls back and then sets the next due
 * time or recycles. Cancelling merely marks an event; Step takes it out on a later visit.
 */
#include "foundation/timer/GameTimer.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <vector>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"

namespace Foundation {

// One scheduled callback, reused through the pool. The active list, handles and a running Step
// share ownership, so it can outlive its place in the list.
struct GameTimer::Event {
  int Id = 0;  // 0: cancelled or recycled
  Callback Function;
  ArgCallback ArgFunction;
  Engine::Value Arguments;
  FinalCallback FinalFunction;
  int Iterations = 1;  // runs left; 0: without end
  double Interval = SameAsDelay;
  double DueTime = -1;  // -1: cancelled
  double StartTime = 0;
  double WillLifeTime = 0;  // life left
  double LifeTime = 0;      // age
  bool Paused = false;
  std::string GivenName;

  std::string MethodName() const { return Function || ArgFunction ? GivenName : ""; }

  std::string MethodInfo() const {
    return MethodName().empty() ? "(function = null)" : MethodName() + "(" + ArgumentText() + ")";
  }

  std::string ArgumentText() const {
    if (!Arguments.IsList()) return Arguments.ToText();
    const auto& list = Arguments.AsList();
    std::string text;
    for (const Engine::Value& element : list) {
      text += element.ToText();
      if (std::find(list.begin(), list.end(), element) != list.end() - 1) text += ", ";
    }
    return text;
  }
};

namespace {

using EventPtr = std::shared_ptr<GameTimer::Event>;

// The next frame begins with the newest callback.
constexpr int AtNewest = std::numeric_limits<int>::max();

struct State {
  std::vector<EventPtr> Active;
  std::vector<EventPtr> Pool;
  int EventCount = 0;
  // Index in Active that Step visits next; below 0 once a pass has reached the oldest.
  int Iterator = AtNewest;
  bool IsStepping = false;  // whether frames step it
};

// Created on first use and never destroyed, so handles that outlive main can still reach it during
// static destruction.
State& Timers() {
  static auto* state = new State;
  return *state;
}

double GameNow() { return Engine::GameTime::Now(); }

// Zeroes the Id alone. The event keeps its place until Step comes to it, so a cancel from within a
// callback shifts no index under Step.
template <class Same>
bool CancelNewest(Same same) {
  auto& active = Timers().Active;
  const auto found = std::find_if(active.rbegin(), active.rend(), [&](const EventPtr& e) { return same(*e); });
  if (found == active.rend()) return false;
  (*found)->Id = 0;
  return true;
}

}  // namespace

void GameTimer::Schedule(double delay, Callback callback, Handle* handle) {
  Schedule(delay, std::move(callback), 1, SameAsDelay, handle);
}
void GameTimer::Schedule(double delay, Callback callback, int iterations, Handle* handle) {
  Schedule(delay, std::move(callback), iterations, SameAsDelay, handle);
}
void GameTimer::Schedule(double delay, Callback callback, int iterations, double interval, Handle* handle) {
  Schedule(delay, std::move(callback), nullptr, {}, nullptr, handle, iterations, interval, MaxTime);
}
void GameTimer::Schedule(double delay, ArgCallback callback, Engine::Value arguments, Handle* handle) {
  Schedule(delay, std::move(callback), std::move(arguments), 1, SameAsDelay, handle);
}
void GameTimer::Schedule(double delay, ArgCallback callback, Engine::Value arguments, int iterations, Handle* handle) {
  Schedule(delay, std::move(callback), std::move(arguments), iterations, SameAsDelay, handle);
}
void GameTimer::Schedule(double delay, ArgCallback callback, Engine::Value arguments, int iterations, double interval,
                         Handle* handle) {
  Schedule(delay, nullptr, std::move(callback), std::move(arguments), nullptr, handle, iterations, interval, MaxTime);
}
// The count of -1 becomes 0, without end. Life time runs from the scheduling, not from the first
// run: delay 1, interval 2 and life time 6 give runs at about 1, 3 and 5 seconds, then
// finalCallback soon after 6.
void GameTimer::Schedule(double delay, Callback callback, FinalCallback finalCallback, double lifeTime, double interval,
                         Handle* handle) {
  Schedule(delay, std::move(callback), nullptr, {}, std::move(finalCallback), handle, -1, interval, lifeTime);
}
void GameTimer::Schedule(Handle* handle) {
  Schedule(315'360'000, Callback([] {}), nullptr, {}, nullptr, handle, 1, SameAsDelay, 0);
}

void GameTimer::Schedule(double delay, Callback callback, ArgCallback argCallback, Engine::Value arguments,
                         FinalCallback finalCallback, Handle* handle, int iterations, double interval, double lifeTime,
                         std::string methodName) {
  if (!callback && !argCallback) {
    Engine::Log::Error("Error: (GameTimer) Aborted event because function is null.");
    return;
  }
  State& timers = Timers();
  if (!timers.IsStepping) {
    timers.IsStepping = true;
    Engine::FrameLoop::Instance().At(Engine::FramePhase::Update).Add(&GameTimer::Step);
  }
  delay = std::max(delay, 0.0);

  EventPtr event;
  if (timers.Pool.empty()) {
    event = std::make_shared<Event>();
  } else {
    event = std::move(timers.Pool.front());
    timers.Pool.erase(timers.Pool.begin());
  }
  event->Id = ++timers.EventCount;
  event->Function = std::move(callback);
  if (!event->Function) {
    event->ArgFunction = std::move(argCallback);
    event->Arguments = std::move(arguments);
  }
  event->FinalFunction = std::move(finalCallback);
  event->StartTime = GameNow();
  event->DueTime = GameNow() + delay;
  // With a delay of 2, an interval of -1 gives 2, 0.5 stays 0.5 and -3 becomes 0.
  event->Interval = std::abs(interval - SameAsDelay) < 0.01 ? delay : std::max(interval, 0.0);
  event->LifeTime = 0;
  event->WillLifeTime = lifeTime;
  event->Iterations = std::max(iterations, 0);
  event->Paused = false;
  event->GivenName = std::move(methodName);
  timers.Active.push_back(event);

  if (!handle) return;
  // Has to come before SetId, or it would cancel the new event. If the handle's old object was
  // just reused from the pool, the ids differ and Cancel leaves it alone.
  handle->Cancel();
  handle->SetId(event->Id);
}

// From the newest to the oldest, at most so many a frame; the next frame goes on where this one stopped.
void GameTimer::Step() {
  State& timers = Timers();
  const double delta = Engine::GameTime::Delta();
  // With 1200 events standing, three frames visit indexes 1199 to 700, 699 to 200 and 199 to 0;
  // the third then finds the index below 0 and resets it for the fourth.
  for (int batch = 0; batch < MaxEventsPerFrame && !timers.Active.empty(); ++batch) {
    if (timers.Iterator < 0) {
      timers.Iterator = AtNewest;
      return;
    }
    timers.Iterator = std::min(timers.Iterator, static_cast<int>(timers.Active.size()) - 1);
    // Moves on before the call: a failing callback must not hold up the older ones.
    const EventPtr event = timers.Active[timers.Iterator--];
    event->LifeTime += delta;
    event->WillLifeTime -= delta;
    // A cancel through a handle sets the due time to -1, so the first test catches it too.
    if (GameNow() >= event->DueTime || event->Id == 0 || event->WillLifeTime < 0) {
      Execute(event);
    } else if (event->Paused) {
      // Keeps the due time moving with the clock. The life time above is counted down during a
      // pause as well.
      event->DueTime += delta;
    }
  }
  if (timers.Active.empty()) timers.Iterator = AtNewest;
}

void GameTimer::Execute(const EventPtr& event) {
  const auto isCancelled = [&event] { return event->Id == 0 || event->DueTime == -1; };
  if (isCancelled()) return Recycle(event);
  if (event->FinalFunction && event->WillLifeTime < 0) {
    const FinalCallback last = event->FinalFunction;
    last();
    return Recycle(event);
  }
  if (event->Function) {
    event->Function();
  } else if (event->ArgFunction) {
    event->ArgFunction(event->Arguments);
  } else {
    Engine::Log::Error("Error: (GameTimer.Event) Aborted event because function is null.");
    return Recycle(event);
  }
  // Asked again, as the callback may have cancelled its own event, for instance by scheduling anew
  // through the same handle.
  if (isCancelled()) return Recycle(event);
  // A count of 3 goes to 2, 1 and 0 and ends after the third run; an initial 0 skips the
  // countdown.
  if (event->Iterations > 0 && --event->Iterations == 0) return Recycle(event);
  // Counted from this run, not from the time it was due: with an interval of 1, an event due at 10
  // but run at 10.02 is next due at 11.02.
  event->DueTime = GameNow() + event->Interval;
}

// The reset lets go of what the callbacks captured and zeroes the Id, which ends the handles. An
// event no longer in Active, as after DestroyAll from its own callback, is not pooled. The
// argument must be a pointer outside Active, like Step's own copy, because erasing shifts the
// list's elements.
void GameTimer::Recycle(const EventPtr& event) {
  *event = Event();
  State& timers = Timers();
  if (std::erase(timers.Active, event) > 0) timers.Pool.push_back(event);
}

void GameTimer::Cancel(Handle* handle) {
  if (handle) handle->Cancel();
}
bool GameTimer::Cancel(const Callback& callback) {
  return callback && CancelNewest([&](const Event& event) { return event.Function == callback; });
}
bool GameTimer::Cancel(const ArgCallback& callback) {
  return callback && CancelNewest([&](const Event& event) { return event.ArgFunction == callback; });
}

void GameTimer::CancelAll() {
  for (const EventPtr& event : Timers().Active) event->Id = 0;
}

// Goes by the name given to Schedule. The shorter overloads leave it at "delegate", so that name
// reaches all their callbacks at once.
bool GameTimer::CancelAll(const std::string& methodName) {
  bool isFound = false;
  for (const EventPtr& event : Timers().Active) {
    if (event->MethodName() != methodName) continue;
    event->Id = 0;
    isFound = true;
  }
  return isFound;
}

// The ids come first: handles share ownership of the events and would otherwise go on reporting
// them as active. The id counter and the hook into the frame loop stay.
void GameTimer::DestroyAll() {
  for (const EventPtr& event : Timers().Active) event->Id = 0;  // handles become inactive
  Timers().Active.clear();
  Timers().Pool.clear();
}

GameTimer::Stats GameTimer::EditorGetStats() {
  const int active = static_cast<int>(Timers().Active.size());
  const int inactive = static_cast<int>(Timers().Pool.size());
  return {active + inactive, inactive, active};
}

std::string GameTimer::EditorGetMethodInfo(int index) {
  const auto& active = Timers().Active;
  if (index < 0 || index >= static_cast<int>(active.size())) return "Argument out of range.";
  return active[index]->MethodInfo();
}

int GameTimer::EditorGetMethodId(int index) {
  const auto& active = Timers().Active;
  return index < 0 || index >= static_cast<int>(active.size()) ? 0 : active[index]->Id;
}

// The object may serve another callback by now, so the ids have to agree: a handle with id 7 is
// inactive once its event has 0 or, reused, 12. The test for 0 keeps a cleared handle from
// matching a cancelled event.
bool GameTimer::Handle::Active() const { return _event && _id != 0 && _event->Id == _id; }
bool GameTimer::Handle::Paused() const { return Active() && _event->Paused; }
void GameTimer::Handle::SetPaused(bool isPaused) {
  if (Active()) _event->Paused = isPaused;
}
double GameTimer::Handle::TimeOfInitiation() const { return Active() ? _event->StartTime : 0; }
double GameTimer::Handle::TimeOfFirstIteration() const { return Active() ? _firstDueTime : 0; }
double GameTimer::Handle::TimeOfNextIteration() const { return Active() ? _event->DueTime : 0; }
double GameTimer::Handle::TimeOfLastIteration() const { return Active() ? GameNow() + DurationLeft() : 0; }
double GameTimer::Handle::Delay() const { return std::rint((_firstDueTime - TimeOfInitiation()) * 1000) / 1000; }
double GameTimer::Handle::Interval() const { return Active() ? _event->Interval : 0; }
double GameTimer::Handle::TimeUntilNextIteration() const { return Active() ? _event->DueTime - GameNow() : 0; }
// With the next run in 2 s, an interval of 5 s and 3 runs left, the last one is 2 + 5 * 2 = 12 s
// away.
double GameTimer::Handle::DurationLeft() const {
  return Active() ? TimeUntilNextIteration() + _event->Interval * (_event->Iterations - 1) : 0;
}
double GameTimer::Handle::DurationTotal() const {
  return Delay() + (_startIterations > 1 && Active() ? _event->Interval * _startIterations : 0);
}
int GameTimer::Handle::IterationsLeft() const { return Active() ? _event->Iterations : 0; }
std::string GameTimer::Handle::MethodName() const { return Active() ? _event->MethodName() : ""; }
std::string GameTimer::Handle::MethodInfo() const { return Active() ? _event->MethodInfo() : ""; }

// For 0, the due time of -1 is the mark by which Step recycles the event. For another id the
// search starts at the newest, where Schedule has just put it.
void GameTimer::Handle::SetId(int id) {
  if (id == 0) {
    if (Active()) _event->DueTime = -1;
    _id = 0;
    return;
  }
  _id = id;
  _event = nullptr;
  const auto& active = Timers().Active;
  const auto found = std::find_if(active.rbegin(), active.rend(), [id](const EventPtr& e) { return e->Id == id; });
  if (found == active.rend()) {
    Engine::Log::Error("Error: (GameTimer.Handle) Failed to assign event with Id '" + std::to_string(id) + "'.");
    return;
  }
  _event = *found;
  _startIterations = _event->Iterations;
  _firstDueTime = _event->DueTime;
}

void GameTimer::Handle::Cancel() {
  if (Active()) SetId(0);
}

// Runs nothing itself: Step makes the call on its next visit, and later repeats count from that
// run.
void GameTimer::Handle::Execute() {
  if (Active()) _event->DueTime = GameNow();
}

}  // namespace Foundation
