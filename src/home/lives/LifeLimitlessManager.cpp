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
  const auto& life = Ferrule::RootAttr().life;
  _countdown.Stop();
  if (life.state == Player::LifeState::Unlimited) {
    _countdown.Start(life.unlimited_end_timestamp - Player::TimeHelper::Now());
  }
  Refresh();
}

std::string LifeLimitlessManager::GetLimitedLifeShowString() {
  return Foundation::DateTimeUtils::SecToTime(Instance()->GetRemainSecondForCurrentTurn());
}

}  // namespace Home
