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
  _end = Player::TimeHelper::Now() + seconds;
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Bind(this, &Countdown::OnTick));
}

void Countdown::Stop() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &Countdown::OnTick));
}

int Countdown::RemainSeconds() const { return std::max(0, _end - Player::TimeHelper::Now()); }

void Countdown::OnTick() {
  if (RemainSeconds() > 0) return _ticked();
  Stop();
  _ended();
}

}  // namespace Home
