#pragma once

#include <vector>

#include "game/core/record/ITileActionModel.h"
#include "game/core/report/UserActionType.h"
#include "remote/config/QVDBUtil.h"
#include "tools/bot/record/UserActionMeta.h"

namespace Tools {

// Writes down a run of the running level, step by step, and stores it when asked to. To make one counts as a run of the
// variant.
class LevelBotUserActionRecorder {
 public:
  LevelBotUserActionRecorder();

  void OnClickTileFinished(const GameCore::ActionList& actions);
  void OnUsePropFinished(Player::AssetEnum prop, const GameCore::ActionList& actions);

  void SaveUserActionMeta();  // all steps at once
  void Release();             // forgets them and hears of no more

 private:
  static constexpr const char* KeyRecordId = "AutoTestHelperKeyRecordId";
  static constexpr const char* KeyCurLevelMark = "AutoTestHelperKeyCurLevelMark";  // the variant of the last run

  void CheckSavedPlayCount();
  void RecordUserAction(GameCore::UserActionType action, const GameCore::ActionList& actions);

  Remote::QVDBUtil::Connection _sqlConnection;
  std::vector<UserActionMeta> _userActionMetas;
  std::string _levelDupId;
  int _recordId;  // of the last step on this device
  int _repeatCount = 0;
  bool _isReleased = false;
};

}  // namespace Tools
