/*
 * Helpers for the level bot: some read the running level through GameManager, others translate
 * between actions, props and ids or log under the bot's module. They keep no state, so an answer
 * holds for the moment of the call.
 */
#include "tools/bot/LevelBotUtils.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace Tools {

using Foundation::FatalLevel;
using Foundation::LogManager;
using GameCore::GameManager;
using Player::AssetEnum;

void LevelBotUtils::LogFatal(const std::string& message) {
  LogManager::LogFatal("LevelBot Fatal Error: " + message + " ", nullptr, LogModule, FatalLevel::P1);
}

AssetEnum LevelBotUtils::GetPropTypeFromUserActionType(GameCore::UserActionType action) {
  // The first pair with this action decides.
  for (const auto& [itsAction, prop] : GameCore::PropsOfUserActions) {
    if (itsAction == action) return prop;
  }
  return AssetEnum::none;
}

std::string LevelBotUtils::GetLevelDupIdFromLevelPlayData(const GameCore::LevelPlayData& board) {
  return board.TemplateId + "_" + board.ReportInfo.DupPara;
}

const GameCore::LevelPlayData& LevelBotUtils::RunningBoard() {
  return GameManager::Instance().GetDataServices().Tile.GetLevelPlayData();
}

bool LevelBotUtils::IsLevelFinished() {
  const GameManager& game = GameManager::Instance();
  // Success alone is not enough: after the first of two parts HasNextPart still holds and the
  // answer is false.
  return game.GetPartStatus() == GameCore::PartStatus::Success && !game.HasNextPart();
}

GameCore::TileList LevelBotUtils::FindTiles(const std::vector<int>& tileNums) {
  const GameCore::PartServices& part = GameManager::Instance().GetDataServices();
  // A copy, so that the tiles of the stage and the bar can be appended without changing the
  // board's own list.
  GameCore::TileList tiles = part.Tile.GetLevelPlayData().TileDatas;
  for (const GameCore::TileList& column : part.Stage.GetStagingTiles()) Append(tiles, column);
  Append(tiles, part.Bag.GetBagTiles());
  GameCore::TileList found;
  // The result follows the order of tileNums. For 5, 9, 7 with 9 missing it holds the tiles 5 and
  // 7, so positions need not match those of tileNums.
  for (const int tileNum : tileNums) {
    const auto tile = std::ranges::find(tiles, tileNum, &GameCore::TileData::TileNum);
    if (tile != tiles.end()) {
      found.push_back(*tile);
    } else {
      LogManager::LogFatal("TileData missing: tileNum: " + std::to_string(tileNum), nullptr, LogModule, FatalLevel::P0);
    }
  }
  return found;
}

}  // namespace Tools
