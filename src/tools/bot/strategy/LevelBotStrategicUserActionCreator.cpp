/*
 * Turns the tile chosen by the finder into a tap, or into a magnet if that tap would take the last
 * place in the bar without completing a set.
 */
#include "tools/bot/strategy/LevelBotStrategicUserActionCreator.h"

#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/service/IBagDataService.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using GameCore::UserActionType;

std::optional<UserActionModel> LevelBotStrategicUserActionCreator::CreateUserAction() {
  GameCore::TileData* tile = _tileFinder.TryFindTile();
  if (!tile) {
    LevelBotUtils::LogFatal("StartRun TryFindTile error");
    return {};
  }
  if (NeedHelp(*tile)) return UserActionModel{UserActionType::PropMagnet, {}};
  return UserActionModel{UserActionType::ClickTile, {tile}};
}

bool LevelBotStrategicUserActionCreator::NeedHelp(const GameCore::TileData& chosenTile) {
  const GameCore::IBagDataService& bag = GameCore::GameManager::Instance().GetDataServices().Bag;
  if (bag.GetBagTilesCount() + 1 < bag.GetBagMaxCount()) return false;
  // With 7 places and sets of 3, this is reached at 6 tiles in the bar: a tile with 2 of its kind
  // there is tapped, one with 1 or none calls for the magnet.
  return bag.GetTileCountInfo().GetOr(chosenTile.GetTileId(), 0) != bag.GetEliminateSameCount() - 1;
}

}  // namespace Tools
