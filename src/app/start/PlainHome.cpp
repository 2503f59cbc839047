#include "app/start/PlainHome.h"

#include "app/kit/scenes/SceneActions.h"
#include "engine/base/Invariant.h"
#include "foundation/timer/GrandTickTimer.h"
#include "game/core/level/LevelManager.h"
#include "player/Ferrule.h"
#include "remote/config/LanguageManager.h"

using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace App {

namespace {
constexpr int LevelText = 100100;
}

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
  _lives->SetText(std::to_string(player.life.current_life.Get()));
  const int waiting = player.life.next_autorefill_waiting_second;
  char time[16];
  std::snprintf(time, sizeof time, "%02d:%02d", waiting / 60, waiting % 60);
  _timeToFullLives->SetText(player.life.fullfill_waiting_second > 0 ? time : "Full");
  const std::string level = std::to_string(GameCore::LevelManager::Instance().GetCurrentLevelIndex());
  const std::string format = Remote::LanguageManager::Instance().GetTextWithId(LevelText, "Level {0}");
  _level->SetText(Engine::Invariant::Replace(format, "{0}", level));
}

void PlainHome::OnPlayClicked() {
  if (const auto level = GameCore::LevelManager::Instance().GetCurrentLevelId()) SceneActions::GotoGameScene(*level);
}

}  // namespace App
