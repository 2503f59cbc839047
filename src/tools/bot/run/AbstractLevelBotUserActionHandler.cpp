/*
 * Turns one user action into a tap on the first target tile or into the use of a prop, and leaves
 * carrying it out to the two virtual methods.
 */
#include "tools/bot/run/AbstractLevelBotUserActionHandler.h"

#include "game/core/GameManager.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using GameCore::GameManager;

bool AbstractLevelBotUserActionHandler::HandleUserAction(const UserActionModel& action) {
  if (action.UserActionType == GameCore::UserActionType::ClickTile) return ClickTile(action.TargetTiles);
  GameManager& game = GameManager::Instance();
  // A failed part is set back to ongoing before the prop is used, so OnUseProp starts from that
  // status.
  if (game.GetPartStatus() == GameCore::PartStatus::Failed) game.ForceSetGameStatusOngoing();
  OnUseProp(LevelBotUtils::GetPropTypeFromUserActionType(action.UserActionType));
  return true;
}

bool AbstractLevelBotUserActionHandler::ClickTile(const GameCore::TileList& tiles) {
  if (tiles.empty()) {
    LevelBotUtils::LogFatal("click tile null");
    return false;
  }
  OnClickTile(*tiles.front());
  return true;
}

}  // namespace Tools
