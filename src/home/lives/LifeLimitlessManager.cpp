/*
 * Keeps a countdown in step with the unlimited lives in the player's data. SyncServer runs at the
 * start, on return to the foreground and when the countdown ends: it runs the action, counts anew
 * and tells the listeners.
 */
#include "home/lives/LifeLimitlessManager.h"

#include "foundation/data/DateTimeUtils.h"
#include "foundation/system/QVLifecycleManager.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"

using Player::Ferrule;

namespace Home {

void LifeLimitlessManager::OnStart() {
  SyncServer();
  Foundation::QVLifecycleManager::Instance().AddApplicationToForegroundOnMainThreadAction(
      Bind(this, &LifeLimitlessManager::OnForeground));
}

void LifeLimitlessManager::SyncServer() {
  Ferrule::DoAction("super_life_end");
  StartRecover();
  Refresh();
}

void LifeLimitlessManager::StartRecover() {
  // Stops first, so that no old countdown runs on when the lives are no longer unlimited.
  _countdown.Stop();
  const auto& life = Ferrule::RootAttr().life;
  if (life.state != Player::LifeState::Unlimited) return;
  _countdown.Start(Player::TimeHelper::SecondsUntil(life.unlimited_end_timestamp));
}

std::string LifeLimitlessManager::GetLimitedLifeShowString() {
  return Foundation::DateTimeUtils::SecToTime(Instance()->GetRemainSecondForCurrentTurn());
}

}  // namespace Home
