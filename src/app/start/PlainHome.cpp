/*
 * Shows coins, lives and level as plain texts and starts the current level on a click. SyncLives
 * brings the lives up to date through a Ferrule action and stores the moment of their next change
 * in _nextChange. The UI tick then just counts down to that moment through Refresh, and syncs
 * again once it is reached. The tick is registered while the component is enabled.
 */
#include "app/start/PlainHome.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/tips/TipsManager.h"
#include "game/core/level/LevelManager.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "remote/config/LanguageManager.h"

using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace App {

namespace {
constexpr int LevelText = 100100;
constexpr int FullText = 102000;
constexpr int NoLivesText = 102002;
constexpr float SecondsOfTip = 3;

// Seconds since 1970 at which the lives change by themselves; 0 when they are full.
int NextChange(const Player::LifeAttr& life) {
  if (life.state == Player::LifeState::Unlimited) return life.unlimited_end_timestamp;
  // The waiting time is relative, so the present is added: at 1000 with 600 seconds to wait the
  // result is 1600. It stays fixed while the clock runs on.
  return life.fullfill_waiting_second > 0 ? Player::TimeHelper::Now() + life.next_autorefill_waiting_second : 0;
}

// "29:59", "01:30:00", "2d 3h".
std::string TimeLeft(int seconds) {
  // A moment already past counts as 0 rather than as a negative time.
  const std::string text = Player::TimeHelper::GetTimerStrForActivity(std::max(0, seconds));
  // Below an hour the leading "00:" is cut off: 1799 seconds give "00:29:59" and then "29:59".
  // From 3600 on the text stays whole.
  return seconds < 3600 ? text.substr(3) : text;
}

}  // namespace

void PlainHome::Describe(Engine::TypeBuilder<PlainHome>& type) {
  type.Member("coins", &PlainHome::_coins);
  type.Member("lives", &PlainHome::_lives);
  type.Member("timeToFullLives", &PlainHome::_timeToFullLives);
  type.Member("level", &PlainHome::_level);
  type.Method("OnPlayClicked", &PlainHome::OnPlayClicked);
}

void PlainHome::OnEnabled() {
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Bind(this, &PlainHome::OnTick));
  // Also fills the texts at once, so they don't wait for the first tick.
  SyncLives();
}

void PlainHome::OnDisabled() {
  // Must name the same timer type, object and method as in OnEnabled to match the callback added
  // there.
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &PlainHome::OnTick));
}

void PlainHome::OnTick(Foundation::DateTime) {
  // Compares with >=, as a tick may come later than the exact second. With _nextChange at 0 there
  // is nothing to wait for.
  if (_nextChange > 0 && Player::TimeHelper::Now() >= _nextChange) SyncLives();
  Refresh();
}

// Every sync is saved: it must not run with each tick.
void PlainHome::SyncLives() {
  Player::Ferrule::DoAction("life_sync");
  _nextChange = NextChange(Player::Ferrule::RootAttr().life);
  Refresh();
}

void PlainHome::Refresh() {
  const auto& player = Player::Ferrule::RootAttr();
  _coins->SetText(std::to_string(player.currency.current_coin.Get()));
  const bool isUnlimited = player.life.state == Player::LifeState::Unlimited;
  _lives->SetText(isUnlimited ? "∞" : std::to_string(player.life.current_life.Get()));
  _timeToFullLives->SetText(_nextChange > 0 ? TimeLeft(_nextChange - Player::TimeHelper::Now())
                                            : Remote::LanguageManager::Instance().GetTextWithId(FullText, "Full"));
  const std::string level = std::to_string(GameCore::LevelManager::Instance().GetCurrentLevelIndex());
  const std::string format = Remote::LanguageManager::Instance().GetTextWithId(LevelText, "Level {0}");
  _level->SetText(Engine::Invariant::Replace(format, "{0}", level));
}

void PlainHome::OnPlayClicked() {
  // A life that came back since the last sync must count before the check below.
  SyncLives();
  const auto& life = Player::Ferrule::RootAttr().life;
  // Unlimited lives let the player in even when the counter stands at 0.
  if (life.state != Player::LifeState::Unlimited && life.current_life <= 0) {
    const std::string text = Remote::LanguageManager::Instance().GetTextWithId(NoLivesText, "No More Lives!");
    return Framework::TipsManager::Instance()->ShowTips(text, SecondsOfTip);
  }
  // When there is no current level the click does nothing.
  if (const auto level = GameCore::LevelManager::Instance().GetCurrentLevelId()) SceneActions::GotoGameScene(*level);
}

}  // namespace App
