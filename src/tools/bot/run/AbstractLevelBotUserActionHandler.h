#pragma once

#include "player/AssetEnum.h"
#include "tools/bot/strategy/IUserActionCreator.h"

namespace Tools {

// Makes the steps: taps on tiles, and props.
class AbstractLevelBotUserActionHandler {
 public:
  virtual ~AbstractLevelBotUserActionHandler() = default;
  // Answers whether there was anything to do. A prop after the bar was full is a revive.
  bool HandleUserAction(const UserActionModel& action);

 private:
  virtual void OnClickTile(GameCore::TileData& tile) = 0;
  virtual void OnUseProp(Player::AssetEnum prop) = 0;
  bool ClickTile(const GameCore::TileList& tiles);
};

}  // namespace Tools
