/*
 * The parts of a prop button ask the prop service for the state of the prop at each update and
 * show or hide themselves by it. For one prop, lock, count and plus exclude each other: locked
 * gives the lock, unlocked with some left the count, unlocked with none the plus. PropTimeView
 * alone keeps state, an end time and an action, and is called by the UI tick timer until it is
 * stopped.
 */
#include "game/view/widgets/bottom/PropParts.h"

#include "engine/scene/Node.h"
#include "foundation/timer/GrandTickTimer.h"
#include "game/core/GameManager.h"
#include "game/core/service/IPropViewService.h"
#include "kit/assets/LoadAssetPath.h"
#include "player/TimeHelper.h"
#include "player/reward/AssetHelper.h"

namespace GameView {

using Player::AssetEnum;

namespace {
GameCore::IPropViewService& Props() { return GameCore::GameManager::GetViewService<GameCore::IPropViewService>(); }
}  // namespace

void PropIconView::UpdateIcon(AssetEnum prop) {
  // A locked prop is made transparent, not inactive, so its sprite is still set.
  _icon->SetColor(Props().IsUnlock(prop) ? Engine::Color{1, 1, 1, 1} : Engine::Color{0, 0, 0, 0});
  UpdateIconSprite(prop);
}

void PropIconView::UpdateIconSprite(AssetEnum prop) {
  _icon->SetSprite("Common/" + App::LoadAssetPath::GetAssetMainSpriteName(prop));
}

void PropIconView::Describe(Engine::TypeBuilder<PropIconView>& type) { type.Members<&PropIconView::_icon>(); }

void PropLockView::UpdateLock(AssetEnum prop) { Owner()->SetActive(!Props().IsUnlock(prop)); }

void PropCountView::UpdateCount(AssetEnum prop) {
  const int left = Props().GetPropLeftCount(prop);
  Owner()->SetActive(Props().IsUnlock(prop) && left > 0);
  _count->SetText(std::to_string(left));
}

void PropCountView::Describe(Engine::TypeBuilder<PropCountView>& type) { type.Members<&PropCountView::_count>(); }

void PropAddView::UpdateCount(AssetEnum prop) {
  Owner()->SetActive(Props().IsUnlock(prop) && Props().GetPropLeftCount(prop) <= 0);
}

void PropTimeView::ResetTimeViewTimer(AssetEnum unlimitedProp, Engine::Action onTimerStop) {
  const bool isRunning =
      Props().IsUnlock(unlimitedProp) && Player::AssetHelper::GetUnlimitedAssetRemainingTime(int(unlimitedProp)) > 0;
  Owner()->SetActive(isRunning);
  if (!isRunning) return;
  _time = Player::AssetHelper::GetUnlimitedAssetCutOffTime(int(unlimitedProp));
  _onStop = std::move(onTimerStop);
  // Takes out the registration of an earlier call, so that a reset while the time runs does not
  // add a second one.
  StopTimer();
  // Fills the text at once instead of waiting for the first tick.
  TimerTick();
  Foundation::GrandTickTimer::Instance().AddCallback(Foundation::TimerCallbackType::UI,
                                                     Engine::Bind(this, &PropTimeView::TimerTick));
}

void PropTimeView::TimerTick() {
  const int left = Player::TimeHelper::SecondsUntil(_time);
  // Whole minutes, rounded down: 125 seconds give 2, and 59 give 0. Exactly 0 seconds still counts
  // as running; the end comes with a negative value.
  if (left >= 0) return _timeText->SetText(Player::TimeHelper::GetAssetTimeByMin(left / 60));
  // Must come before the action: PropView binds OnUpdateNum to it, which may start the timer
  // again, and a later stop would remove that new registration.
  StopTimer();
  _onStop();
}

void PropTimeView::StopTimer() {
  Foundation::GrandTickTimer::Instance().RemoveCallback(Foundation::TimerCallbackType::UI,
                                                        Engine::Bind(this, &PropTimeView::TimerTick));
}

void PropTimeView::Describe(Engine::TypeBuilder<PropTimeView>& type) { type.Members<&PropTimeView::_timeText>(); }

}  // namespace GameView
