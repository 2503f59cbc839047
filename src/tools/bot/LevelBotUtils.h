#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/core/board/TileList.h"
#include "game/core/report/UserActionType.h"

namespace GameCore {
class LevelPlayData;
}

namespace Tools {

// What all parts of the level bot share.
class LevelBotUtils {
 public:
  static constexpr std::string_view LogModule = "AutoTest";

  static void LogFatal(const std::string& message);

  // none for steps that use no prop.
  static Player::AssetEnum GetPropTypeFromUserActionType(GameCore::UserActionType action);
  // The board and its variant: "1001_10|3|0|10".
  static std::string GetLevelDupIdFromLevelPlayData(const GameCore::LevelPlayData& board);

  static const GameCore::LevelPlayData& RunningBoard();  // throws when no level is running
  static bool IsLevelFinished();                         // the last part is won
  // The tiles of those numbers on the board, on the stage and in the bar. Missing ones are logged and left out.
  static GameCore::TileList FindTiles(const std::vector<int>& tileNums);
};

}  // namespace Tools
