#include "app/start/PlainHome.h"

#include "app/kit/scenes/SceneActions.h"
#include "engine/base/Invariant.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/tips/TipsManager.h"
#include "game/core/level/LevelManager.h"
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

// How long lives are unlimited, or until the next one.
std::string TimeOfLives(const Player::LifeAttr& life) {
  if (life.state == Player::LifeState::Unlimited) {
    return Player::TimeHelper::GetTimerStrForActivity(life.unlimited_end_timestamp - Player::TimeHelper::Now());
  }
  if (life.fullfill_waiting_second <= 0) return Remote::LanguageManager::Instance().GetTextWithId(FullText, "Full");
  const int waiting = life.next_autorefill_waiting_second;
  char time[16];
  std::snprintf(time, sizeof time, "%02d:%02d", waiting / 60, waiting % 60);
  return time;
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
  Refresh();
}

void PlainHome::OnDisabled() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &PlainHome::OnTick));
}

void PlainHome::OnTick(Foundation::DateTime) { Refresh(); }

void PlainHome::Refresh() {
  Player::Ferrule::DoAction("life_sync");
  const auto& player = Player::Ferrule::RootAttr();
  _coins->SetText(std::to_string(player.currency.current_coin.Get()));
  const bool isUnlimited = player.life.state == Player::LifeState::Unlimited;
  _lives->SetText(isUnlimited ? "∞" : std::to_string(player.life.current_life.Get()));
  _timeToFullLives->SetText(TimeOfLives(player.life));
  const std::string level = std::to_string(GameCore::LevelManager::Instance().GetCurrentLevelIndex());
  const std::string format = Remote::LanguageManager::Instance().GetTextWithId(LevelText, "Level {0}");
  _level->SetText(Engine::Invariant::Replace(format, "{0}", level));
}

void PlainHome::OnPlayClicked() {
  Player::Ferrule::DoAction("life_sync");
  const auto& life = Player::Ferrule::RootAttr().life;
  if (life.state != Player::LifeState::Unlimited && life.current_life <= 0) {
    const std::string text = Remote::LanguageManager::Instance().GetTextWithId(NoLivesText, "No More Lives!");
    return Framework::TipsManager::Instance()->ShowTips(text, SecondsOfTip);
  }
  if (const auto level = GameCore::LevelManager::Instance().GetCurrentLevelId()) SceneActions::GotoGameScene(*level);
}

}  // namespace App
