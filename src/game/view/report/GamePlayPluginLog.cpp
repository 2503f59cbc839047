/*
 * Turns the events of a level into reports for the host. The handlers collect their own fields,
 * and Log joins them with the common fields and the prop counts; some events also go out as an app
 * action with a single number. OnEnter has to come first, since it resets the play clock and the
 * dead-end counter that later events read. Pause and Resume keep time away from the game out of
 * the durations, and OnWillExit stops the clock and sends the summary.
 */
#include "game/view/report/GamePlayPluginLog.h"

#include <algorithm>

#include "engine/base/GameTime.h"
#include "game/core/DropCoinData.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/host/Host.h"
#include "game/core/report/LevelReport.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IPropViewService.h"
#include "game/core/service/IReviveViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "kit/features/IHomeFeatures.h"
#include "kit/scenes/LoadingHelper.h"

using Engine::GameTime;
using Engine::Value;
using GameCore::DropCoinData;
using GameCore::GameManager;
using GameCore::HostReports;
using GameCore::PartStatus;
using Player::AssetEnum;

namespace GameView {

namespace {

int Progress() { return GameCore::GetLevelProgress(GameManager::Instance().GetDataServices()); }

// What the player holds of the props that this level offers.
void AddPropNums(Value::Object& fields) {
  auto& props = GameManager::GetViewService<GameCore::IPropViewService>();
  const auto add = [&](const char* name, AssetEnum prop, bool isOffered) {
    // A prop that is locked or not offered is reported as 0, so the field is there in any case.
    fields.Set(name, isOffered && props.IsUnlock(prop) ? props.GetPropLeftCount(prop) : 0);
  };
  add("undo_num", AssetEnum::undo, true);
  add("magneto_num", AssetEnum::magneto, true);
  add("propeller_num", AssetEnum::propeller, true);
  add("shuffle_num", AssetEnum::shuffle, true);
  add("extra_space_num", AssetEnum::extra_space, true);
  // The booster counts only while the popup before the game is switched on.
  add("extra_space_booster_num", AssetEnum::extra_space_booster, App::IHomeFeatures::Current().IsPreGamePopupOn());
}

int PercentLeftInTowers(const GameCore::LevelPlayData& board) {
  // Avoids a division by zero on a board that began without normal tiles.
  if (board.InitialNormalTileTotalCount == 0) return 0;
  const auto left = std::count_if(board.TileDatas.begin(), board.TileDatas.end(),
                                  [](const GameCore::TileData* tile) { return tile->TowerData != nullptr; });
  // The share is of all normal tiles at the start, not of those in towers. Multiplying first keeps
  // the digits: 7 left of 60 gives 700 / 60 = 11, while 7 / 60 would already be 0.
  return static_cast<int>(left) * 100 / board.InitialNormalTileTotalCount;
}

// A status that is neither success nor one of the two failures counts as leaving early.
const char* NameOf(PartStatus status) {
  switch (status) {
    case PartStatus::Success: return "pass";
    case PartStatus::Failed:
    case PartStatus::Disaster: return "fail";
    default: return "exit";
  }
}

}  // namespace

void GamePlayPluginLog::Log(const std::string& event, const Value::Object& own) {
  // Built anew for each event, so the prop counts are those of the moment of the report.
  Value::Object fields = GameCore::LevelReport::GetCommonFields();
  AddPropNums(fields);
  for (const auto& [name, value] : own) fields.Set(name, value);
  HostReports::Current().Log(event, std::move(fields));
}

void GamePlayPluginLog::OnEnter() {
  _secondsBefore = 0;
  // Resume does nothing while the clock runs, so without this a clock left running by the level
  // before would keep its old start.
  _isRunning = false;
  Resume();
  _deadEndTimes = 0;
  const int loading = App::LoadingHelper::LoadingMilliSeconds();
  auto& home = App::IHomeFeatures::Current();
  Log("level_enter", {{"loading_time", loading},
                      {"enter_source", home.GetEnterGamePlayerSource()},
                      {"pre_prop_use_count", home.GetUsePreGamePropCount()}});
  HostReports::Current().LogAppAction("level_enter", loading);
}

void GamePlayPluginLog::OnFirstClick() {
  // Time since OnEnter without the pauses, in milliseconds.
  const int time = ElapsedMilliseconds();
  Log("level_begin", {{"first_move_time", time}});
  HostReports::Current().LogAppAction("level_begin", time);
}

void GamePlayPluginLog::OnHighPressure(bool haveSolution) {
  if (haveSolution) return;
  // Raised before the report, so the first dead end of a level is sent as 1.
  ++_deadEndTimes;
  Log("level_dead_end", {{"dead_end_times", _deadEndTimes}, {"level_progress", Progress()}});
}

void GamePlayPluginLog::OnBagFull() {
  const int progress = Progress();
  Log("level_bag_full", {{"level_progress", progress}});
  HostReports::Current().LogAppAction("level_bag_full", progress);
}

void GamePlayPluginLog::OnWillExit() {
  // Stops the clock first, so that collecting the fields below adds nothing to the duration. If it
  // is paused already, nothing changes.
  Pause();
  const GameManager& game = GameManager::Instance();
  const PartStatus status = game.GetPartStatus();
  const auto& bag = GameManager::GetViewService<GameCore::IBagViewService>();
  auto& tiles = GameManager::GetViewService<GameCore::ITileViewService>();
  const GameCore::LevelPlayData& board = tiles.GetLevelPlayData();
  const GameCore::LevelPlayReportInfo& info = board.ReportInfo;
  // Whole seconds, rounded down: 61999 ms are sent as 61.
  const int seconds = ElapsedMilliseconds() / 1000;
  const int matches = bag.GetVelmoraCount();

  Log("level_end",
      {{"level_status", NameOf(status)},
       {"level_duration", seconds},
       {"level_revive_count", GameManager::GetViewService<GameCore::IReviveViewService>().GetReviveCount()},
       {"bag_tile_change_curve", bag.GetBagHistory()},
       {"surface_normal_tile_change_curve", tiles.GetNormalTileHistory()},
       {"bag_tile_dangerous_count", bag.GetBagTileDangerousCount()},
       {"level_progress", Progress()},
       {"level_match_count", matches},
       {"prop_use_count", game.GetPropUseCount()},
       {"golden_tile_get_count", DropCoinData::GetGoldenTile()},
       {"coin_get_count", DropCoinData::GetCoinSum()},
       {"tower_easy_count", info.TowerHelpCount},
       {"tower_hard_count", info.TowerNotHelpCount},
       {"tower_easy_success_count", info.TowerHelpSuccessCount},
       {"tower_hard_success_count", info.TowerNotHelpSuccessCount},
       {"first_dead_end_level_progress", GamePlayerViewHelper::GetFirstDeadEndLevelProgress()},
       {"tower_left_percent", PercentLeftInTowers(board)}});

  HostReports::Current().LogAppAction("level_end", seconds);
  HostReports::Current().LogAppAction("level_end_matches", matches);
  // The numbers above go out for any ending. Here a failure sends level_fail, a success sends
  // level_pass after the last part alone, and leaving early sends neither.
  if (status == PartStatus::Failed || status == PartStatus::Disaster) {
    HostReports::Current().LogAppAction("level_fail", 1);
  } else if (status == PartStatus::Success && !game.HasNextPart()) {
    HostReports::Current().LogAppAction("level_pass", 1);
  }
}

int GamePlayPluginLog::ElapsedMilliseconds() const {
  // Finished stretches plus the one still running. With 12.5 s before and 2.25 s since the last
  // Resume the result is 14750.
  const double seconds = _secondsBefore + (_isRunning ? GameTime::RealNow() - _startedAt : 0);
  // Adding one half rounds to the nearest millisecond, where the cast alone would cut off.
  return static_cast<int>(seconds * 1000 + 0.5);
}

void GamePlayPluginLog::Pause() {
  // A second Pause in a row would otherwise count the last stretch twice.
  if (!_isRunning) return;
  _secondsBefore += GameTime::RealNow() - _startedAt;
  _isRunning = false;
}

void GamePlayPluginLog::Resume() {
  // A new start while running would lose the time since the old one.
  if (_isRunning) return;
  _startedAt = GameTime::RealNow();
  _isRunning = true;
}

}  // namespace GameView
