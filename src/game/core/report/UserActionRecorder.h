#pragma once

#include <string>
#include <string_view>

#include "game/core/board/TileList.h"
#include "game/core/record/ITileActionModel.h"
#include "game/core/report/UserActionType.h"

namespace GameCore {

// Writes down every step of the player in a level, from its making on: "5#11A|12#11B|3#21B" are two taps after 5 and 18
// seconds that moved the tiles 26 and 27, and an undo after 3 more. All numbers are hexadecimal.
class UserActionRecorder {
 public:
  static constexpr const char* LevelReplay = "user_level_replay";

  UserActionRecorder();

  void OnClickTileFinished(const ActionList& actionModels);
  void OnUsePropFinished(Player::AssetEnum prop, const ActionList& actionModels);  // also after a revive
  // The tiles that a step moved, in order. A tile that was tapped for its skill comes before those.
  static TileList GetTileDatasFromResActions(const ActionList& actionModels);
  // The steps so far, with the level that runs now.
  void ReportUserRecord() const;

 private:
  int CalculateStepInterval();
  void RecordUserAction(UserActionType action, const ActionList& actionModels);

  std::string _steps;
  double _lastStepTime;
};

}  // namespace GameCore
