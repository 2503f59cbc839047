#include "tools/bot/run/AbstractLevelBotUserActionHandler.h"

#include "tools/bot/LevelBotUtils.h"

namespace Tools {

void AbstractLevelBotUserActionHandler::HandleUserAction(const UserActionModel& action) {
  if (action.UserActionType == GameCore::UserActionType::ClickTile) return ClickTile(action.TargetTiles);
  OnUseProp(LevelBotUtils::GetPropTypeFromUserActionType(action.UserActionType));
}

void AbstractLevelBotUserActionHandler::ClickTile(const GameCore::TileList& tiles) {
  if (tiles.empty()) return LevelBotUtils::LogFatal("click tile null");
  OnClickTile(*tiles.front());
}

}  // namespace Tools
