/*
 * Applies taps and props directly to the GameManager and passes the resulting actions to the
 * recorder within the same call, so a step is complete when the handler returns.
 */
#pragma once

#include "game/core/GameManager.h"
#include "tools/bot/record/LevelBotUserActionRecorder.h"
#include "tools/bot/run/AbstractLevelBotUserActionHandler.h"

namespace Tools {

// Makes the steps in the rules, and has them recorded.
class LevelBotUserActionHandlerWithoutView : public AbstractLevelBotUserActionHandler {
 public:
  explicit LevelBotUserActionHandlerWithoutView(LevelBotUserActionRecorder& recorder)
      : _levelBotUserActionRecorder(recorder) {}

 private:
  void OnClickTile(GameCore::TileData& tile) override {
    _levelBotUserActionRecorder.OnClickTileFinished(GameCore::GameManager::Instance().OnClickTile(tile).Actions);
  }
  void OnUseProp(Player::AssetEnum prop) override {
    _levelBotUserActionRecorder.OnUsePropFinished(prop, GameCore::GameManager::Instance().OnPropClick(prop).Actions);
  }

  // Shared with the owner and not copied, so the recorder has to outlive this handler.
  LevelBotUserActionRecorder& _levelBotUserActionRecorder;
};

}  // namespace Tools
