/*
 * Plays a level in one blocking loop, one step per round, until the level is finished or LogError
 * sets _errorExit. A run with an error skips saving, while Release and the callback follow in both
 * cases.
 */
#include "tools/bot/run/LevelBotRunnerWithoutView.h"

#include "game/core/board/LevelPlayData.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using GameCore::PartStatus;

void LevelBotRunnerWithoutView::StartRun(const Engine::Action& finished) {
  while (!_errorExit && !LevelBotUtils::IsLevelFinished()) SimulateClickTile();
  if (!_errorExit) _levelBotUserActionRecorder.SaveUserActionMeta();
  _levelBotUserActionRecorder.Release();
  if (finished) finished();
}

void LevelBotRunnerWithoutView::SimulateClickTile() {
  if (GameCore::GameManager::Instance().GetPartStatus() != PartStatus::OnGoing) return LogError("part over");
  const auto action = _userActionCreator.CreateUserAction();
  if (!action) return LogError("tile null");
  // The count rises before the comparison, so with a limit of 30 the 30th magnet passes and the
  // 31st is logged as an error.
  if (action->UserActionType == GameCore::UserActionType::PropMagnet && ++_usePropCount > MaxUsePropCount) {
    LogError("UseProp too much");
  }
  _levelBotUserActionHandler.HandleUserAction(*action);
}

void LevelBotRunnerWithoutView::LogError(const std::string& message) {
  const GameCore::LevelPlayData& board = LevelBotUtils::RunningBoard();
  LevelBotUtils::LogFatal("run error " + board.TemplateId + "-" + board.ReportInfo.DupPara + " " + message);
  _errorExit = true;
}

}  // namespace Tools
