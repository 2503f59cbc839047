/*
 * Collects the steps of a run in memory and writes them to the user database in one go.
 * Construction already fixes the variant's id and the number of the run, so the board must be
 * running by then. Finished taps and props both end in RecordUserAction, which adds the state of
 * bag and towers at that moment. Saving has to come before Release, which empties the list.
 */
#include "tools/bot/record/LevelBotUserActionRecorder.h"

#include "engine/base/Invariant.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/report/UserActionRecorder.h"
#include "game/core/service/IBagDataService.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using Foundation::QVPreferences;
using GameCore::ActionList;
using Remote::QVDBUtil;

namespace {

// Tiles 5 and 7 give "5-7", the form that LevelBotHistoricUserActionCreator splits again.
std::string GetTileNumsStr(const ActionList& actions) {
  std::vector<std::string> numbers;
  for (const auto* tile : GameCore::UserActionRecorder::GetTileDatasFromResActions(actions)) {
    numbers.push_back(std::to_string(tile->TileNum));
  }
  return Engine::Invariant::Join(numbers, "-");
}

}  // namespace

LevelBotUserActionRecorder::LevelBotUserActionRecorder()
    : _sqlConnection(QVDBUtil::GetSqLiteConnection(QVDBUtil::UserDbName)),
      _levelDupId(LevelBotUtils::GetLevelDupIdFromLevelPlayData(LevelBotUtils::RunningBoard())),
      _recordId(QVPreferences::GetInt(KeyRecordId)) {
  // The table has to exist before SaveUserActionMeta inserts into it.
  _sqlConnection->CreateTable<UserActionMeta>();
  CheckSavedPlayCount();
}

void LevelBotUserActionRecorder::CheckSavedPlayCount() {
  const bool isSameVariant = QVPreferences::GetString(KeyCurLevelMark) == _levelDupId;
  // The count goes on only while the same variant is played in a row: its third run gets 3, and
  // the first run of another variant gets 1.
  const int playCount = isSameVariant ? QVPreferences::GetInt(LevelBotConfig::KeyLevelBotRecorderPlayCount) : 0;
  _repeatCount = playCount + 1;
  // Held until the method ends, so it spans both settings. They belong together: a new mark beside
  // an old count would number the next run wrongly.
  const auto oneWrite = QVPreferences::Gather();
  QVPreferences::SetString(KeyCurLevelMark, _levelDupId);
  QVPreferences::SetInt(LevelBotConfig::KeyLevelBotRecorderPlayCount, _repeatCount);
}

void LevelBotUserActionRecorder::OnClickTileFinished(const ActionList& actions) {
  RecordUserAction(GameCore::UserActionType::ClickTile, actions);
}

void LevelBotUserActionRecorder::OnUsePropFinished(Player::AssetEnum prop, const ActionList& actions) {
  RecordUserAction(GameCore::GetUserActionTypeFromPropType(prop), actions);
}

void LevelBotUserActionRecorder::RecordUserAction(GameCore::UserActionType action, const ActionList& actions) {
  // Steps reported after Release would otherwise start a new list, with StepNum at 1 again.
  if (_isReleased) return;
  const GameCore::LevelPlayReportInfo& report = LevelBotUtils::RunningBoard().ReportInfo;
  UserActionMeta step;
  // _recordId is the last number used: with 40 stored, the first step gets 41. StepNum follows
  // from the length of the list and starts at 1.
  step.RecordId = ++_recordId;
  step.StepNum = static_cast<int>(_userActionMetas.size()) + 1;
  step.ActionNum = static_cast<int>(action);
  step.TileNums = GetTileNumsStr(actions);
  step.BagTilesCount = GameCore::GameManager::Instance().GetDataServices().Bag.GetBagTilesCount();
  step.TowerEasyCount = report.TowerHelpCount;
  step.TowerEasySuccessCount = report.TowerHelpSuccessCount;
  step.TowerHardCount = report.TowerNotHelpCount;
  step.TowerHardSuccessCount = report.TowerNotHelpSuccessCount;
  step.LevelDupId = _levelDupId;
  step.RepeatCount = _repeatCount;
  _userActionMetas.push_back(std::move(step));
}

void LevelBotUserActionRecorder::SaveUserActionMeta() {
  // The next recorder continues from this number. Without it, new steps would reuse a RecordId,
  // which is unique in the table, and replace older rows. Storing it before the insert means that
  // a failed insert leaves a gap instead of numbers used twice.
  QVPreferences::SetInt(KeyRecordId, _recordId);
  QVDBUtil::InsertOrReplaceList(_userActionMetas, *_sqlConnection);
}

void LevelBotUserActionRecorder::Release() {
  _userActionMetas.clear();
  _isReleased = true;
}

}  // namespace Tools
