/*
 * Lays time into cycles of equal length counted from a fixed Monday, and tells the listeners when
 * a tick falls outside the cycle told last.
 */
#include "events/rules/engine/ActivityBiweeklyLoopManager.h"

#include "foundation/log/LogManager.h"

namespace Events {

using Foundation::DateTime;
using Foundation::TimeSpan;

Player::LoopInfo ActivityBiweeklyLoopManager::GetLoopInfo(const DateTime& time) {
  const DateTime firstMonday(2022, 1, 3);
  const TimeSpan cycle = TimeSpan::FromDays(LoopCycle);
  const TimeSpan elapsed = time - firstMonday;
  // Division cuts toward zero, so a time before the first Monday needs one less: one day before it
  // gives 0 - 1 = -1.
  const int64_t number = elapsed.Ticks / cycle.Ticks - (elapsed.Ticks % cycle.Ticks < 0);
  const DateTime start = firstMonday + TimeSpan{number * cycle.Ticks};
  return {static_cast<int>(number), start, start + cycle};
}

void ActivityBiweeklyLoopManager::RegenerateCurrentBiweeklyLoopInfo() {
  // Set before the callbacks run, so one that throws does not get the same cycle again at each
  // tick.
  _told = CurrentLoopInfo();
  Foundation::LogManager::Guard("biweekly loop callback exception", Foundation::LogModules::Activity,
                                Foundation::FatalLevel::P1, [this] { _changed(_told); });
}

void ActivityBiweeklyLoopManager::Tick(const DateTime& now) {
  if (!_told.IsTimeInLoop(now)) RegenerateCurrentBiweeklyLoopInfo();
}

}  // namespace Events
