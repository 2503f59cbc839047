/*
 * Shows either a countdown or a state text and calls back when the countdown ends. Init registers
 * Tick with the shared timer; Tick rewrites the text until the time is up, then releases itself
 * and reports the end.
 */
#include "events/entrance/ActivityTimerView.h"

#include "engine/scene/Node.h"
#include "foundation/timer/GrandTickTimer.h"
#include "player/Request.h"
#include "player/TimeHelper.h"

namespace Events {

using Foundation::DateTime;
using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

void ActivityTimerView::Init(Player::ActivityType type, Engine::Action finished) {
  // Init runs again whenever its icon updates; without this, callbacks would pile up.
  Release();
  _info = Player::Request::GetInfo<Player::IInfo>(type);
  _finished = std::move(finished);
  const DateTime now = DateTime::Now();
  ShowTimer(HasTimer(now));
  // An event already over only gets its state text. Its finished action is not called, so an icon
  // that passes its own update here does not go round in circles.
  if (!HasTimer(now)) return;
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Bind(this, &ActivityTimerView::Tick));
  // Fills in the text now instead of at the next tick.
  Tick(now);
}

void ActivityTimerView::Release() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &ActivityTimerView::Tick));
}

bool ActivityTimerView::HasTimer(const DateTime& now) const {
  return _info && _info->GetState() != Player::ActivityState::Expired && now < _info->GetActivityEndTime();
}

void ActivityTimerView::Tick(DateTime now) {
  // While hidden it stays registered, so an end that passes meanwhile is reported at the first
  // tick after it shows again.
  if (!Owner()->ActiveInTree()) return;
  if (HasTimer(now)) {
    const auto left = static_cast<int>((_info->GetActivityEndTime() - now).TotalSeconds());
    _timerText->SetText(Player::TimeHelper::GetTimerStrForActivity(left));
    return;
  }
  // Before _finished, which may call Init: releasing afterwards would remove the new registration.
  Release();
  ShowTimer(false);
  _finished();
}

void ActivityTimerView::ShowTimer(bool isRunning) {
  _timerText->Owner()->SetActive(isRunning);
  _stateText->Owner()->SetActive(!isRunning);
}

void ActivityTimerView::Describe(Engine::TypeBuilder<ActivityTimerView>& type) {
  type.Members<&ActivityTimerView::_timerText, &ActivityTimerView::_stateText>();
}

}  // namespace Events
