/*
 * Lets the player's data bring the lives up to date and counts down to the next one. SyncServer
 * runs the action and then restarts the countdown from the result. A changed life count, a return
 * to the foreground and the end of a countdown all lead through SyncAndRefresh, which tells the
 * listeners too.
 */
#include "home/lives/LifeRecoverMananger.h"

#include "foundation/data/DateTimeUtils.h"
#include "foundation/system/QVLifecycleManager.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

using Foundation::QVLifecycleManager;
using Player::Ferrule;
using Player::Request;

namespace Home {

namespace {
constexpr const char* CurrentLife = "life.current_life";
constexpr int FullText = 102000;
}  // namespace

void LifeRecoverMananger::OnCreated() {
  // Comes before the check below, so that the check sees the life count after the sync.
  SyncServer();
  // The game ended in the middle of a level: that costs its life.
  const bool wasPlaying = Ferrule::RootAttr().level.state == Player::LevelState::Playing;
  if (wasPlaying && GetRemainLifeCount() > 0) Ferrule::DoAction("level_fail");
  // Once more, since the failed level may have changed the lives and the countdown has to follow.
  SyncServer();
  // Observes only from here on, so the changes made above do not come back through OnLifeChange.
  Ferrule::AddObserver(CurrentLife, Bind(this, &LifeRecoverMananger::OnLifeChange));
  QVLifecycleManager::Instance().AddApplicationToForegroundOnMainThreadAction(
      Bind(this, &LifeRecoverMananger::SyncAndRefresh));
  Refresh();
}

void LifeRecoverMananger::OnDestroyed() {
  Ferrule::RemoveObserver(CurrentLife, Bind(this, &LifeRecoverMananger::OnLifeChange));
}

void LifeRecoverMananger::SyncServer() {
  Ferrule::DoAction("life_sync");
  StartRecover();
}

void LifeRecoverMananger::StartRecover() {
  _countdown.Stop();
  const int seconds = Ferrule::RootAttr().life.next_autorefill_waiting_second;
  const bool canRecover = Request::GetLifeRecoverMinute() > 0 && seconds > 0;
  // Full lives, a recovery time of 0 or no waiting seconds leave the countdown stopped.
  if (GetRemainLifeCount() < MaxLife() && canRecover) _countdown.Start(seconds);
}

int LifeRecoverMananger::MaxLife() const { return Request::GetMaxLife(); }
int LifeRecoverMananger::GetRemainLifeCount() const { return Ferrule::RootAttr().life.current_life; }

std::string LifeRecoverMananger::GetLifeShowString() {
  const auto* lives = Instance();
  if (lives->IsLifeFull()) return Remote::LanguageManager::Instance().GetTextWithId(FullText, "");
  return Foundation::DateTimeUtils::SecToTime(lives->GetRemainSecondForCurrentTurn());
}

void LifeRecoverMananger::SyncAndRefresh() {
  SyncServer();
  Refresh();
}

}  // namespace Home
