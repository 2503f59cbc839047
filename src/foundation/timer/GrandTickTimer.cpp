/*
 * Keeps one repeating GameTimer callback from construction to destruction and passes each of its
 * runs on to the channels.
 */
#include "foundation/timer/GrandTickTimer.h"

#include <limits>

namespace Foundation {

GrandTickTimer::GrandTickTimer() {
  // At one run a second, this count lasts about 68 years.
  constexpr int Endless = std::numeric_limits<int>::max();
  GameTimer::Schedule(1, Engine::Bind(this, &GrandTickTimer::Tick), Endless, &_timer);
}

GrandTickTimer::~GrandTickTimer() { _timer.Cancel(); }

void GrandTickTimer::AddCallback(TimerCallbackType type, TickCallback callback) {
  Engine::Event<DateTime>& channel = _tickCallbacks[type];
  channel.Remove(callback);
  channel.Add(std::move(callback));
}

void GrandTickTimer::RemoveCallback(TimerCallbackType type, const TickCallback& callback) {
  // A type without a channel gets an empty one here, so removing from it does no harm.
  _tickCallbacks[type].Remove(callback);
}

void GrandTickTimer::Tick() {
  // Read once, so that both channels get the same time.
  const DateTime now = DateTime::Now();
  for (const TimerCallbackType type : {TimerCallbackType::Data, TimerCallbackType::UI}) {
    try {
      _tickCallbacks[type](now);
    } catch (...) {
      // A failing callback ends its channel for this tick; the next tick comes all the same.
    }
  }
}

}  // namespace Foundation
