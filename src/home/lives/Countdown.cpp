/*
 * Counts down to a fixed end time instead of counting ticks, so a late tick does not shift the
 * end. Start notes that time and registers for ticks; OnTick reports each one while seconds are
 * left.
 */
#include "home/lives/Countdown.h"

#include <algorithm>

#include "foundation/timer/GrandTickTimer.h"
#include "player/TimeHelper.h"

using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace Home {

Countdown::Countdown(Engine::Action ticked, Engine::Action ended)
    : _ticked(std::move(ticked)), _ended(std::move(ended)) {}

void Countdown::Start(int seconds) {
  _length = seconds;
  _end = Player::TimeHelper::Now() + seconds;
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Bind(this, &Countdown::OnTick));
}

void Countdown::Stop() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &Countdown::OnTick));
}

int Countdown::RemainSeconds() const {
  const int left = Player::TimeHelper::SecondsUntil(_end);
  // No more than the full length can be left, unless the clock went back: 75 left of 60 counts as
  // 0.
  const bool wasClockSetBack = left > _length;
  return wasClockSetBack ? 0 : std::max(0, left);
}

void Countdown::OnTick() {
  if (RemainSeconds() > 0) return _ticked();
  // Stops before the call, because the owner may start the countdown again in _ended and a later
  // Stop would cancel that.
  Stop();
  _ended();
}

}  // namespace Home
