/*
 * Turns text fields and clicks into settings and then opens the chosen variant in the game scene.
 * The panel does not talk to the bot directly: mode, strategy, run number and remote record go
 * through LevelBotConfig and QVPreferences, where the action creators look them up. That is why
 * each handler stores its value before it calls Play. The automatic test is the exception, as it
 * acts on the level already open.
 */
#include "tools/bot/debug/LevelBotPanel.h"

#include "app/auto/ScreenPlayer.h"
#include "engine/base/Invariant.h"
#include "engine/input/TextField.h"
#include "foundation/settings/QVPreferences.h"
#include "game/view/controller/GamePlayerView.h"
#include "kit/scenes/SceneActions.h"
#include "tools/bot/batch/AutoRunBotLevelInfoHelper.h"

namespace Tools {

using Engine::Invariant::ToInt;
using Foundation::QVPreferences;

void LevelBotPanel::OnCreated() {
  const std::string strategy = QVPreferences::GetString(LevelBotConfig::KeyLevelBotStrategy);
  // Without a stored strategy the field keeps the text that it came with.
  if (!strategy.empty()) Owner()->Find("Strategy")->GetInChildren<Engine::TextField>()->SetText(strategy);
  _expandOneInBagMark->SetActive(QVPreferences::GetInt(LevelBotConfig::KeyLevelBotExpandOneInBag) == 1);
}

void LevelBotPanel::Close() {
  // Resetting the mode keeps a replay or automatic run chosen earlier from applying to levels
  // opened after the panel is closed.
  LevelBotConfig::SetLevelBotMode(LevelBotPlayerMode::None);
  Owner()->SetActive(false);
}

void LevelBotPanel::SetStrategyOrder() {
  const std::string& order = Text("Strategy");
  if (order.empty()) return;
  QVPreferences::SetString(LevelBotConfig::KeyLevelBotStrategy, order);
  Toast("Set strategy success");
}

void LevelBotPanel::OnClickReplay() {
  // Text that is no number becomes 0 and is turned away with 0 and negative numbers.
  // LevelBotHistoricUserActionCreator takes 0 to mean that there is no run to load.
  const int number = ToInt(Text("Replay")).value_or(0);
  if (number <= 0) return;
  QVPreferences::SetInt(LevelBotConfig::KeyAutoRunBotReplayRepeatCount, number);
  Play(LevelBotPlayerMode::LocalHistoryRun);
}

void LevelBotPanel::OnClickRemoteReplay() {
  const std::string& record = Text("RemoteReplay");
  if (record.empty()) return Toast("Input error");
  LevelBotConfig::SetServerHistory(record);
  Play(LevelBotPlayerMode::ServerHistoryRun);
}

void LevelBotPanel::OnClickExpandOneInBag() {
  // The mark on the screen is the state that is toggled; OnCreated has set it from the setting, so
  // both agree.
  const bool isOn = !_expandOneInBagMark->IsActive();
  _expandOneInBagMark->SetActive(isOn);
  QVPreferences::SetInt(LevelBotConfig::KeyLevelBotExpandOneInBag, isOn ? 1 : 0);
}

void LevelBotPanel::OnClickAutoTest() {
  GameView::GamePlayerView* level = App::ScreenPlayer::Level();
  // The check comes before the panel is hidden, so it stays open when there is no level.
  if (!level) return Toast("Open a level first");
  Owner()->SetActive(false);
  level->OnAutoTestClick();
}

void LevelBotPanel::Play(LevelBotPlayerMode mode) {
  LevelBotConfig::SetLevelBotMode(mode);
  const auto tileTypeCount = ToInt(Text("TileTypeCount"));
  const auto randomSeed = ToInt(Text("RandomSeed"));
  const auto towerLucky = ToInt(Text("TowerLucky"));
  const auto tileTypeCountB = ToInt(Text("TileTypeCountB"));
  // The values are dereferenced below, which is only allowed when each field held a number.
  // TemplateId is passed on as typed.
  if (!tileTypeCount || !randomSeed || !towerLucky || !tileTypeCountB) return;
  LevelBotConfig::SetIsInLevelBotMode(true);
  // Fields that are not named here, such as PlayTimes, keep their defaults. The named ones have to
  // follow the order of their declaration.
  App::SceneActions::GotoGameScene(
      AutoRunBotLevelInfoHelper::ParseAutoRunLevelInfo({.TemplateId = Text("TemplateId"),
                                                        .TileTypeCount = *tileTypeCount,
                                                        .RandomSeed = *randomSeed,
                                                        .TowerLucky = *towerLucky,
                                                        .TileTypeCountB = *tileTypeCountB}));
  Owner()->SetActive(false);
}

void LevelBotPanel::Describe(Engine::TypeBuilder<LevelBotPanel>& type) {
  using T = LevelBotPanel;
  type.Base<DebugPanel>();
  type.Members<&T::_expandOneInBagMark, &T::Close, &T::SetStrategyOrder, &T::OnClickAutoRun, &T::OnClickNormalPlay,
               &T::OnClickReplay, &T::OnClickRemoteReplay, &T::OnClickExpandOneInBag, &T::OnClickAutoTest>();
}

}  // namespace Tools
