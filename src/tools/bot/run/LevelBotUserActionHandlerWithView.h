/*
 * Passes the bot's taps and props to the click interfaces of the game view, which are looked up
 * from the service anew at each step.
 */
#pragma once

#include "game/view/api/GameViewService.h"
#include "game/view/api/IPropClick.h"
#include "game/view/api/ITileClick.h"
#include "tools/bot/run/AbstractLevelBotUserActionHandler.h"

namespace Tools {

// Makes the steps on the screen, as the player's finger would.
class LevelBotUserActionHandlerWithView : public AbstractLevelBotUserActionHandler {
 public:
  explicit LevelBotUserActionHandlerWithView(const GameView::GameViewService& service) : _gameViewService(service) {}

 private:
  void OnClickTile(GameCore::TileData& tile) override {
    _gameViewService.GetObj<GameView::ITileClick>()->OnTileClick(tile);
  }
  void OnUseProp(Player::AssetEnum prop) override {
    _gameViewService.GetObj<GameView::IPropClick>()->OnPropClick(prop);
  }

  // Kept as a reference, so the service has to outlive this handler.
  const GameView::GameViewService& _gameViewService;
};

}  // namespace Tools
