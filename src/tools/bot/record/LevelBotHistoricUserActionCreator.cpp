/*
 * Loads the steps of one recorded run from the user database when it is constructed and then hands
 * them out one by one. The run is found by the running board's id and the repeat count from the
 * settings, so both must be in place before construction. _curStep marks the next step; only
 * CreateUserAction moves it.
 */
#include "tools/bot/record/LevelBotHistoricUserActionCreator.h"

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/QVDBUtil.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Remote::QVDBUtil;

LevelBotHistoricUserActionCreator::LevelBotHistoricUserActionCreator()
    : _levelDupId(LevelBotUtils::GetLevelDupIdFromLevelPlayData(LevelBotUtils::RunningBoard())),
      _repeatCount(Foundation::QVPreferences::GetInt(LevelBotConfig::KeyAutoRunBotReplayRepeatCount)) {
  // A count of 0 matches no run, as the recorder counts from 1; the list stays empty and
  // CreateUserAction reports it.
  if (_repeatCount == 0) return;
  LogManager::Guard("Load userActionMeta fail levelDupId: " + _levelDupId, LevelBotUtils::LogModule, FatalLevel::P1,
                    [this] { LoadUserActionMetaFromDatabase(); });
}

void LevelBotHistoricUserActionCreator::LoadUserActionMetaFromDatabase() {
  // Record numbers rise with each step, so this order is the order of play.
  _userActionMetas = QVDBUtil::GetSqLiteConnection(QVDBUtil::UserDbName)
                         ->Select<UserActionMeta>("WHERE LevelDupId = ? AND RepeatCount = ? ORDER BY RecordId",
                                                  {_levelDupId, _repeatCount});
}

std::optional<UserActionModel> LevelBotHistoricUserActionCreator::CreateUserAction() {
  if (_userActionMetas.empty()) {
    LogManager::LogFatal(
        "No play history levelId: " + _levelDupId + " savedRepeatCount: " + std::to_string(_repeatCount), nullptr,
        LevelBotUtils::LogModule, FatalLevel::P2);
  }
  // This also holds for an empty list, where both sides are 0.
  if (_curStep == _userActionMetas.size()) return {};
  const UserActionMeta& step = _userActionMetas[_curStep++];
  std::vector<int> tileNums;
  for (const std::string& piece : Engine::Invariant::Split(step.TileNums, '-')) {
    // "5-7" becomes 5 and 7. A piece that is no number is skipped, so a step that moved no tiles
    // gets an empty list.
    if (const auto number = Engine::Invariant::ToInt(piece)) tileNums.push_back(*number);
  }
  return UserActionModel{static_cast<GameCore::UserActionType>(step.ActionNum), LevelBotUtils::FindTiles(tileNums)};
}

bool LevelBotHistoricUserActionCreator::IsPropNext() const {
  // The size is checked first, because after the last step there is no element to look at.
  return _curStep < _userActionMetas.size() &&
         _userActionMetas[_curStep].ActionNum != static_cast<int>(GameCore::UserActionType::ClickTile);
}

}  // namespace Tools
