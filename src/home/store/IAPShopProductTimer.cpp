/*
 * Follows one group's purchase window on the shared UI tick. Tick waits until the window's start
 * or end has passed, has the window renewed, tells the owner and signs up again if the new state
 * still needs it.
 */
#include "home/store/IAPShopProductTimer.h"

#include "foundation/log/LogManager.h"
#include "foundation/timer/GrandTickTimer.h"

using Foundation::DateTime;
using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;
using Player::TimerStateEnum;

namespace Home {

IAPShopProductTimer::IAPShopProductTimer(const Player::FerruleProductLimitConfig& config, Engine::Action updated)
    : _groupId(config.GroupId), _window(config.TimeSwitch), _updated(std::move(updated)) {
  InitTimerIfNeeded();
}

IAPShopProductTimer::~IAPShopProductTimer() { Stop(); }

void IAPShopProductTimer::InitTimerIfNeeded() {
  // Removing first keeps the tick from being registered twice.
  Stop();
  if (TimerState() == TimerStateEnum::None) return;
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Engine::Bind(this, &IAPShopProductTimer::Tick));
}

void IAPShopProductTimer::Stop() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Engine::Bind(this, &IAPShopProductTimer::Tick));
}

void IAPShopProductTimer::Tick(DateTime now) {
  const bool isToStart = TimerState() == TimerStateEnum::CountDownToStart;
  const DateTime& end = isToStart ? _window->CanBuyDurationStartDateTime() : _window->CanBuyDurationEndDateTime();
  if (now <= end) return;
  Foundation::LogManager::Guard("The shop's window cannot be renewed", "IAP", Foundation::FatalLevel::P2, [this] {
    _window->TryRefreshSwitch();
    _updated();
  });
  // Outside the guard, so the tick is set up anew even when the renewal has thrown.
  InitTimerIfNeeded();
}

// Counts to the end even before the window has begun, and turns negative soon after it.
double IAPShopProductTimer::GetTimerRemainTime(const DateTime& now) const {
  constexpr double Reserve = 0.1f;  // so that the last second is shown
  return (_window->CanBuyDurationEndDateTime() - now).TotalSeconds() + Reserve;
}

}  // namespace Home
