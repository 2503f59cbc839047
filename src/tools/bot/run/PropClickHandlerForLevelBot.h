#pragma once

#include "game/core/prop/PropClickHandler.h"
#include "tools/bot/LevelBotConfig.h"

namespace Tools {

// In the bot's levels every prop can be used and costs nothing. A replay gives props the strength that they had.
class PropClickHandlerForLevelBot : public GameCore::PropClickHandler {
 protected:
  bool CanHandle(GameCore::RuleContext&, Player::AssetEnum) override { return true; }
  void PropConsume(GameCore::RuleContext&, Player::AssetEnum) override {}
  int GetTargetCount(Player::AssetEnum prop) override {
    return LevelBotConfig::IsInServerHistoryReplay() ? LevelBotConfig::UserActionHandledTileCount()
                                                     : PropClickHandler::GetTargetCount(prop);
  }
};

}  // namespace Tools
